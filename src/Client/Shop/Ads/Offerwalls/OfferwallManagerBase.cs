/*
 * Frames a visit to an offerwall. Show puts up the waiting mark, keeps the callback and hands over
 * to ShowOffer, or fails at once if nothing is available. A derived class has to end its visit
 * with OfferwallSuccessResult or OfferwallFailedResult, since these take the mark away again.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;

namespace Murvel.Client.Shop;

/// <summary>The road of one visit: the player waits until it has ended, and learns if nothing could be shown.</summary>
public abstract class OfferwallManagerBase(GameManager manager) : IOfferwallManager
{
    private Action? _onSuccessCallback;

    protected GameManager Manager => manager;

    private IngameMaintenance Waiting => manager.IngameMaintenance;

    public abstract bool IsAvailable();

    public void Show(string placementId, Action onSuccess)
    {
        Waiting.AddActionInProgress(Waiting.UseCases.Offerwall, delay: 0);
        _onSuccessCallback = onSuccess;
        if (IsAvailable())
            ShowOffer(placementId);
        else
            OfferwallFailedResult();
    }

    public virtual void Dispose() => _onSuccessCallback = null;

    protected abstract void ShowOffer(string placementId);

    protected bool HasCallback() => _onSuccessCallback is not null;

    protected void OfferwallSuccessResult(bool hasReward)
    {
        var onSuccess = _onSuccessCallback;
        // Forgotten before it is called, so a visit that the callback opens keeps its own.
        _onSuccessCallback = null;
        Waiting.RemoveActionInProgress(Waiting.UseCases.Offerwall);
        // Without a reward the visit ends quietly: no callback and no dialog.
        if (hasReward)
            onSuccess?.Invoke();
    }

    protected void OfferwallFailedResult()
    {
        _onSuccessCallback = null;
        Waiting.RemoveActionInProgress(Waiting.UseCases.Offerwall);
        manager.DialogsManager.Get<NoAdsDialog>()?.Show();
    }
}

/// <summary>For a build without an offerwall.</summary>
public sealed class UnavailableOfferwallManager(GameManager manager) : OfferwallManagerBase(manager)
{
    public override bool IsAvailable() => false;

    protected override void ShowOffer(string placementId)
    {
    }
}
