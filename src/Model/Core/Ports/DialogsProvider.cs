using Murvel.Model.Places;
using Murvel.Model.Shop;

namespace Murvel.Model.Core;

/// <summary>The port to windows. Without a client, whatever waits for one goes on at once.</summary>
public abstract class DialogsProvider
{
    public virtual string? CraftDialogId => null;

    public virtual string? PetFeederPanelId => null;

    public virtual string? RecycleWorkbenchDialogId => null;

    public virtual string? RepairWorkbenchDialogId => null;

    public virtual string? ElectricityGeneratorWorkbenchDialogId => null;

    public virtual string? IncubatorDialogId => null;

    /// <summary>Offers energy for a run, and answers with what was bought beyond the maximum.</summary>
    public virtual void ResetEnergyDialogShow(
        string term, int energy, int energyNeeded, GlobalMapLocationDescription? target, Action<int>? onEnergyBought) =>
        onEnergyBought?.Invoke(0);

    /// <param name="adsCallback">For a pack in place of an advert: hears whether it counts as watched.</param>
    public virtual void ShowPackDialog(ShopV2PackModel pack, string via, string subVia, Action<bool>? adsCallback = null) { }

    public virtual void ShopV2ResultDialogControllerShow(string headerTerm, string descriptionTerm, bool isInbox) { }

    public virtual void TryShowReview(string reviewId) { }

    public virtual void CallWhenNoDialogsOnScreen(Action? callback) => callback?.Invoke();

    /// <summary>Drops the call that waits for a screen without windows.</summary>
    public virtual void ResetWhenNothingOnScreen() { }
}

public sealed class DummyDialogsProvider : DialogsProvider;
