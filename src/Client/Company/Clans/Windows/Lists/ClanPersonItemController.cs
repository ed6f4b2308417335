/*
 * Draws a row that is either a caption or a person, by switching between two roots. The base class
 * calls OnModelSet for each model, and the list has a visible row drawn again when a member's
 * online state or a request's mark changes, so both are read afresh here.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Company;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Company;

/// <summary>A person of a list, or the caption above a group of them.</summary>
public sealed class ClanPersonItemController : AbstractClanListItemController<ClanPersonScrollModel>
{
    [Authored] private SceneObject _separatorRoot;
    [Authored] private SceneObject _personRoot;
    [Authored] private ClanPersonAvatarController _avatarController;
    [Authored] private Text _nameLabel;
    [Authored] private Text _kindLabel;
    [Authored] private Text _levelLabel;
    [Authored] private Text _separatorLabel;

    /// <summary>The keys go past a caption.</summary>
    [Authored] private Selectable _selectable;

    protected override bool IsOwn => Manager.ClanManager.MyClan?.IsPlayer(Model?.PersonModel) == true;

    protected override void OnModelSet(ClanPersonScrollModel model)
    {
        _separatorRoot.SetActive(model.IsSeparator);
        _personRoot.SetActive(!model.IsSeparator);
        _selectable.Enabled = !model.IsSeparator;
        _separatorLabel.SetTerm(model.SeparatorId);
        // Under a caption the avatar and the person's labels keep their former content, hidden
        // with _personRoot.
        if (model.PersonModel is not { } person)
            return;

        _avatarController.SetEnableOnlineStatus(person is ClanMemberModel);
        _avatarController.SetOnlineStatus(person is ClanMemberModel { IsOnline: true });
        // Marks a candidate whose request isn't yet recorded with the running player; a member
        // gets false, which clears a mark left by the row's former person.
        _avatarController.SetNotification(
            person is ClanCandidateModel candidate && !Manager.RunningPlayer.Clan.HasCandidateRequest(candidate.RequestId));
        _nameLabel.SetLocalizedText(Manager.ShowWritten(person.Name));
        _kindLabel.SetTerm(person.GetRoleTerm());
        _levelLabel.SetLocalizedText("ui_clan_player_lvl".ToLocalized(person.Level));
    }
}
