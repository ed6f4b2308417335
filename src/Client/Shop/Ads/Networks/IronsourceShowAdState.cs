using Murvel.Model.Shop;

namespace Murvel.Client.Shop;

/// <summary>The advert that is being shown. It is reported once, whatever the network says afterwards.</summary>
internal sealed class IronsourceShowAdState(string placementId, Action<AdShowResult> callback)
{
    private Action<AdShowResult>? _callback = callback;
    private bool _isRewarded;
    private bool _isFailed;

    public AdShowResultType FinishState =>
        _isRewarded ? AdShowResultType.Finished : _isFailed ? AdShowResultType.Failed : AdShowResultType.Skipped;

    public void SetRewarded() => _isRewarded = true;

    /// <summary>It has no reward to wait for.</summary>
    public void SetInterstitialComplete() => _isRewarded = true;

    public void SetFailed() => _isFailed = true;

    public void Finish(AdPlacementInfo? placementInfo)
    {
        var callback = _callback;
        _callback = null;
        callback?.Invoke(new AdShowResult(placementId, FinishState, placementInfo));
    }
}
