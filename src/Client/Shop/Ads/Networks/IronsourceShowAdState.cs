using Murvel.Model.Shop;

namespace Murvel.Client.Shop;

/// <summary>The advert that is being shown. It is reported once, whatever the network says afterwards.</summary>
internal sealed class IronsourceShowAdState(string placementId, Action<AdShowResult> callback)
{
    private Action<AdShowResult>? _callback = callback;

    public AdShowResultType FinishState { get; set; } = AdShowResultType.Skipped;

    public void Finish(AdPlacementInfo? placementInfo)
    {
        var callback = _callback;
        _callback = null;
        callback?.Invoke(new AdShowResult(placementId, FinishState, placementInfo));
    }
}
