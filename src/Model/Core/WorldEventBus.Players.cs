using Murvel.Model.Shop;

namespace Murvel.Model.Core;

/// <content>The events about resources and ads.</content>
public sealed partial class WorldEventBus
{
    /// <summary>Gives the resource, the old amount and the new one.</summary>
    public event Action<Resource, double, double>? OnPlayerResourceChanged;

    public event Action<AdShowResult>? OnAdsManagerCompleteShow;

    public void SendPlayerResourceChanged(Resource resource, double oldValue, double newValue) =>
        OnPlayerResourceChanged?.Invoke(resource, oldValue, newValue);

    public void SendAdsManagerCompleteShow(AdShowResult result) => OnAdsManagerCompleteShow?.Invoke(result);
}
