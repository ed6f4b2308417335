/*
 * Passes the models' requests for windows on to the dialogs manager, the shop and the review
 * manager, and names the windows that models refer to by id. The only state is the routine of the
 * current wait for an empty screen, which CallWhenNoDialogsOnScreen sets and
 * ResetWhenNothingOnScreen clears.
 */
using Murvel.Client.Shop;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Model.Shop;
using Murvel.Platform.Routines;

namespace Murvel.Client.Core;

/// <summary>Opens the windows that models ask for.</summary>
public sealed class GameDialogsProvider(GameManager manager) : DialogsProvider
{
    private Routine? _whenNothingOnScreen;

    public override string CraftDialogId => "craft";

    public override string PetFeederPanelId => "pet_feeder";

    public override string RecycleWorkbenchDialogId => "recycle_workbench";

    public override string RepairWorkbenchDialogId => "repair_workbench";

    public override string ElectricityGeneratorWorkbenchDialogId => "electricity_generator";

    public override string IncubatorDialogId => "incubator";

    /// <summary>
    /// If the manager has no such dialog, the request ends silently and onEnergyBought isn't called
    /// from here.
    /// </summary>
    public override void ResetEnergyDialogShow(
        string term, int energy, int energyNeeded, GlobalMapLocationDescription? target, Action<int>? onEnergyBought) =>
        manager.DialogsManager.Get<ResetEnergyDialog>()?.Show(term, energy, energyNeeded, target, onEnergyBought);

    public override void ShowPackDialog(ShopV2PackModel pack, string via, string subVia, Action<bool>? adsCallback = null) =>
        ShopV2Dialog.ShowPackDialog(manager, pack, via, subVia, adsCallback);

    public override void ShopV2ResultDialogControllerShow(string headerTerm, string descriptionTerm, bool isInbox) =>
        manager.DialogsManager.Get<ShopV2ResultDialogController>()?.Show(headerTerm, descriptionTerm, isInbox);

    public override void TryShowReview(string reviewId)
    {
        // The id goes first, so that it is in place when TryShow runs.
        manager.ReviewManager.SetCustomReviewId(reviewId);
        manager.ReviewManager.TryShow();
    }

    /// <summary>There is one wait at a time. With an empty screen it is over, and reset, before it can be noted here.</summary>
    public override void CallWhenNoDialogsOnScreen(Action? callback)
    {
        // A callback that comes during an unfinished wait is dropped, not queued: if A waits and B
        // is passed, only A is called. A finished routine counts as none, so the next callback
        // starts a new wait.
        if (callback is not null && _whenNothingOnScreen is null or { IsDone: true })
            _whenNothingOnScreen = manager.WhenNoDialogsOnScreenCall(callback, manager, period: 1);
    }

    /// <summary>
    /// Only forgets the routine and doesn't stop it; the next callback may start another wait.
    /// </summary>
    public override void ResetWhenNothingOnScreen() => _whenNothingOnScreen = null;
}
