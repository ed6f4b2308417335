/*
 * Shows the details of one person from the clan window's list and lets the player edit their own
 * message. Init must come first, because the drawing methods read the manager; SetModel then
 * stores the person and fills the labels, the avatar, the message and the property lines. A
 * ClanMemberModel gets the full view, while another kind of person gets name, level, avatar and
 * role. Text written in the field goes through SendMessage to ClanManager, whose callbacks redraw
 * the message from the stored model.
 */
using System.Globalization;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Company;

/// <summary>The member or candidate that is chosen in the list. The player writes the own message here.</summary>
public sealed class ClanPersonDescriptionPanelController : ControllerBase
{
    private const string GlobalMapLocationId = "global_map";
    private const string GlobalMapLocationTerm = "tips_globalmap_caption";
    private const string UnknownLocationTerm = "ui_clan_location_unknown";

    [Authored] private ClanPersonAvatarController _avatarController;
    [Authored] private Text _nameLabel;
    [Authored] private Text _lvlLabel;
    [Authored] private SceneObject _onlineAndLocationRoot;
    [Authored] private Text _onlineStatusLabel;
    [Authored] private Text _locationLabel;
    [Authored] private Color _onlineColor;
    [Authored] private Color _offlineColor;
    [Authored] private ClanPropertyDrawer _propertyDrawer;
    [Authored] private SceneObject _messageRoot;
    [Authored] private MessageField _message;

    private GameManager _manager = null!;
    private ClanPersonModel? _model;

    /// <summary>The player has ended the writing of the message by a key.</summary>
    public event Action? MessageLeft;

    public void Init(GameManager manager)
    {
        _manager = manager;
        _propertyDrawer.Init(manager);
        _message.Init(manager);
        Listen(_message, nameof(_message.Written), SendMessage);
        Listen(_message, nameof(_message.Left), () => MessageLeft?.Invoke());
    }

    public void SetModel(ClanPersonModel person)
    {
        _model = person;
        _avatarController.SetNotification(false);
        _nameLabel.SetLocalizedText(_manager.ShowWritten(person.Name));
        _lvlLabel.SetLocalizedText("ui_clan_player_lvl".ToLocalized(person.Level));
        _avatarController.SetEnableOnlineStatus(person is ClanMemberModel);
        // Location and online state are read from ClanMemberModel, so for a candidate the block is
        // hidden and its old texts are left as they were.
        _onlineAndLocationRoot.SetActive(person is ClanMemberModel);
        if (person is ClanMemberModel member)
        {
            SetLocation(member.CurrentLocationId);
            SetOnlineStatus(member.IsOnline);
        }

        SetPersonalMessage();
        DrawModelProperties();
    }

    public void SetOnlineStatus(bool isOnline)
    {
        _avatarController.SetOnlineStatus(isOnline);
        _onlineStatusLabel.Term = isOnline ? "ui_clan_online_status" : "ui_clan_offline_status";
        _onlineStatusLabel.Color = isOnline ? _onlineColor : _offlineColor;
    }

    public void SetLocation(string locationId) => _locationLabel.SetTerm(GetLocationTermId(locationId));

    /// <summary>
    /// Works from _model at the time of the call, so an answer that comes after another person was
    /// selected draws that person and not the earlier one.
    /// </summary>
    public void SetPersonalMessage()
    {
        var member = _model as ClanMemberModel;
        var isOwn = member is not null && _manager.ClanManager.MyClan?.IsPlayer(member) == true;
        _messageRoot.SetActive(member is not null);
        _message.Show(member?.PersonalMessage ?? "", isOwn);
    }

    public void DrawModelProperties()
    {
        if (_model is null)
            return;

        // Lines from the previous drawing are released first, or the new ones would be added to
        // them.
        _propertyDrawer.ReleaseProperties();
        _propertyDrawer.AddProperty(_model.GetRoleTerm(), "");
        if (_model is not ClanMemberModel member)
            return;

        _propertyDrawer.AddProperty("ui_clan_person_commitment", member.Commitment.ToStringLookup());
        _propertyDrawer.AddProperty("ui_clan_person_commitment_for_last_week", member.CommitmentForLastWeek.ToStringLookup());
        var joined = member.JoinTs.AsDateTime();
        _propertyDrawer.AddProperty("ui_clan_person_join_from", joined.ToString("d", CultureInfo.CurrentCulture));
    }

    /// <summary>
    /// The global map has its own fixed term and is checked before the table. An id that the table
    /// lacks, or an entry with a null name, falls back to the unknown term.
    /// </summary>
    private string GetLocationTermId(string locationId) =>
        locationId == GlobalMapLocationId ? GlobalMapLocationTerm
        : _manager.RunningWorld.References.GlobalMapLocations.GetValueOrDefault(locationId)?.Name ?? UnknownLocationTerm;

    /// <summary>
    /// The same redraw is given for both callbacks, so whichever runs, the field shows the model's
    /// message again rather than the typed text.
    /// </summary>
    private void SendMessage(string text) => _manager.ClanManager.UpdatePersonalMessage(text, SetPersonalMessage, SetPersonalMessage);
}
