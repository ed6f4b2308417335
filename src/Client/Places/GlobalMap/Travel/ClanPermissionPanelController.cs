/*
 * Tells the player why a clan's grounds can't be entered. CheckActive decides whether the panel
 * applies, and Show picks the text and the support button by the cause.
 */
using Murvel.Client.Core;
using Murvel.Model.Company;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>The clan's grounds are closed to the player.</summary>
public sealed class ClanPermissionPanelController : GoToPanelController
{
    [Authored] private Text _label;
    [Authored] private Button _supportButton;

    public override GoToPanelType Type => GoToPanelType.ClanPermission;

    private bool IsDenied => World.Player.Clan.ClanPermissionDenied;

    public override void Init(GameManager manager)
    {
        base.Init(manager);
        Listen(_supportButton, nameof(Button.Clicked), () => CallConfirm(GoToDialogResult.Support));
    }

    public override bool CheckActive() => IsClanLocation && (IsDenied || World.Clans.SystemState != ClanSystemState.Ok);

    public override void Show()
    {
        base.Show();
        // A denied player gets the general text even when the version is wrong too, because the
        // denial comes first. Only a denial brings up the support button.
        var isOutdated = !IsDenied && World.Clans.SystemState == ClanSystemState.WrongClientVersion;
        _label.Term = isOutdated ? "ui_clan_pvp_wrong_version" : "ui_alliance_base_disable";
        _supportButton.Owner.SetActive(IsDenied);
    }
}
