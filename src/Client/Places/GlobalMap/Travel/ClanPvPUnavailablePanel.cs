/*
 * Explains why the player can't join the raid on the shown location. The panel applies when an
 * assault base is active there and either the client's version is wrong or the entry check isn't
 * Ok, and SetText turns those same two conditions into a text key. While shown, it writes the text
 * again when the raid model reports a change at this location.
 */
using Murvel.Model.Company;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Network.Clans;
using Murvel.Shared.Network.Clans.PvP;

namespace Murvel.Client.Places;

/// <summary>The clan raids the place, but the player can't take part.</summary>
public sealed class ClanPvPUnavailablePanel : GoToPanelController
{
    [Authored] private Text _text;

    public override GoToPanelType Type => GoToPanelType.ClanPvPUnavailable;

    private ClanPvPModel Raids => World.Player.ClanPvP;

    private bool IsOutdated => Manager.ClanPvPManager.MatchmakingState == ClanPvPMatchmakingState.WrongClientVersion;

    public override bool CheckActive() => Raids.IsAssaultBaseActive(LocationDescription.Id)
        && (IsOutdated || Raids.CheckEnterAssault(LocationDescription.Id) != CheckEnterAssaultState.Ok);

    public override void Show()
    {
        base.Show();
        ListenWhileShown(Raids, nameof(Raids.OnLocationChanged), (string id) =>
        {
            if (id == LocationDescription.Id)
                SetText();
        });
        // The listener reacts to later changes only, so the first text is set here.
        SetText();
    }

    private void SetText()
    {
        var rules = Raids.Description.Assault;
        // A wrong version goes before any entry state. States without a case give an empty term.
        _text.Term = IsOutdated ? "ui_clan_pvp_wrong_version" : Raids.CheckEnterAssault(LocationDescription.Id) switch
        {
            CheckEnterAssaultState.NewMember => rules.GoToDialogNewMember,
            CheckEnterAssaultState.AlreadyAttacked => rules.GoToDialogAlreadyAttacked,
            CheckEnterAssaultState.AttackInProgress => rules.GoToDialogAttackInProgress,
            _ => "",
        };
    }
}
