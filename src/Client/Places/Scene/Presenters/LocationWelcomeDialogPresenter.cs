/*
 * Shows a location's own header, text and icon on the player's first arrival, with the base class
 * opening the window. The check in CanShow also records the visit.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Places;

namespace Murvel.Client.Places;

/// <summary>Greets the player at the first visit to a location.</summary>
public sealed class LocationWelcomeDialogPresenter(GameManager manager, BattleController battle) : ModalDialogPresenter
{
    private LocationWelcomeDescription Welcome => battle.Location.Description.WelcomeDescription;

    public override bool CanShow()
    {
        var visited = battle.Player.VisitedLocations;
        if (visited.HasArrivedAt(battle.Location.Id))
            return false;

        // Asking has a lasting effect: the visit is recorded even if no welcome is available, so a
        // second call for this location returns false.
        visited.SetLocationVisited(battle.Location.Id, manager.TsNow.Now);
        return Welcome.IsAvailable;
    }

    protected override ModalDialogController? GetDialog()
    {
        var dialog = manager.DialogsManager.Get<ShowMessageWithBackgroundDialog>();
        dialog?.SetText(Welcome.Header, Welcome.Text);
        dialog?.SetIcon(Welcome.Icon);
        dialog?.SetHeaderIcon(LocationWelcomeDescription.HeaderIcon);
        return dialog;
    }
}
