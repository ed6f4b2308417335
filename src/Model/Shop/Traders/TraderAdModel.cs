using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <summary>Counts the lots that a trader has given for adverts in the present period.</summary>
public sealed class TraderAdModel(TraderDescription description, TraderAdData data)
{
    public double RefreshTs => data.RefreshTs;

    public bool IsAdsAvailable() => data.ShowedAdsCount < description.AdPlacementLimit;

    public void AddAdsShow() => data.ShowedAdsCount++;

    /// <summary>Begins a new period if the last one is over.</summary>
    public bool TryRefresh(double tsNow)
    {
        if (tsNow < data.RefreshTs)
            return false;

        data.ShowedAdsCount = 0;
        data.RefreshTs = tsNow + description.AdRefreshInSeconds;
        return true;
    }
}
