/*
 * Offers entry to the location where the player stands, through a nested enter button, or a way to
 * cancel. The panel drives the nested button's Init, Setup and Dispose along with its own.
 */
using Murvel.Client.Core;
using Murvel.Model.Company;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>The player is here and can go in.</summary>
public sealed class EnterPanelController : GoToPanelController
{
    [Authored] private Button _cancelButton;
    [Authored] private EnterButtonController _goInButton;

    public override GoToPanelType Type => GoToPanelType.Enter;

    public override void Init(GameManager manager)
    {
        base.Init(manager);
        Listen(_cancelButton, nameof(Button.Clicked), () => CallConfirm(GoToDialogResult.Cancel));
        _goInButton.Init(manager);
    }

    public override void Dispose()
    {
        // The dialog disposes panels only, so the nested button's listener has to be ended here.
        _goInButton.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// The clan's own location also needs clan permission and a clan system in the Ok state; other
    /// places skip both.
    /// </summary>
    public override bool CheckActive() => IsLocationAvailable && !IsMoving && IsCurrent
        && (!IsClanLocation || (!World.Player.Clan.ClanPermissionDenied && World.Clans.SystemState == ClanSystemState.Ok));

    public override void Show()
    {
        base.Show();
        // Cancel shows only when the place can't be entered.
        _cancelButton.Owner.SetActive(!CanEnterLocation);
        _goInButton.Setup();
    }
}
