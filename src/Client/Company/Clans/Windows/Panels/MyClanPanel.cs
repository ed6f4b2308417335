/*
 * Shows the player's clan as a list of members and join requests, with the selected person's
 * details and the actions that fit them. UpdatePanel builds the rows from Clans; a selection
 * reported by the scroll controller reaches OnPersonModelSelected, which fills the description
 * panel and sets the buttons. Joining, leaving and request events received while the panel is
 * shown rebuild the list, whereas a change within one member updates that member's row and
 * details. Button clicks hand a Clans call to Ask, and after a kick, accept or decline OnDecided
 * refreshes the list and the tab toggle.
 */
using System.Collections;
using Murvel.Client.Interface;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;
using Murvel.Shared.Network.Clans;

namespace Murvel.Client.Company;

/// <summary>The player's clan: its greeting, its members, those who ask to join, and what can be done about each.</summary>
public sealed class MyClanPanel : ClanPanelState
{
    [Authored] private ClanPersonDescriptionPanelController _personDescriptionPanel;
    [Authored] private ClanPersonScrollController _scrollController;
    [Authored] private MessageField _welcomeMessage;
    [Authored] private Button _leaveButton;
    [Authored] private Button _kickButton;
    [Authored] private Button _acceptButton;
    [Authored] private Button _declineButton;
    [Authored] private Text _timerLabel;

    private ClanPersonModel? _selectedPerson;
    private Routine? _timer;

    public override ClanPanelType StateType => ClanPanelType.MyClan;

    private ClanPlayerModel Own => Manager.RunningPlayer.Clan;

    /// <summary>Seconds until the leader may remove somebody again.</summary>
    private double KickCooldown => Own.LastKickTs + Manager.RunningWorld.References.ClanSystemDescription.KickCooldown - Manager.TsNow.Now;

    protected override void OnInit()
    {
        base.OnInit();
        _personDescriptionPanel.Init(Manager);
        _scrollController.Init(Manager);
        _welcomeMessage.Init(Manager);
        Listen(_scrollController, nameof(_scrollController.OnSelectEvent), (ClanPersonScrollModel? row) => OnPersonModelSelected(row));
        Listen(_welcomeMessage, nameof(_welcomeMessage.Written), (string text) =>
            Clans.UpdateWelcomeMessage(text, SetWelcomeMessage, SetWelcomeMessage));
        Listen(_welcomeMessage, nameof(_welcomeMessage.Left), _scrollController.Focus);
        Listen(_personDescriptionPanel, nameof(_personDescriptionPanel.MessageLeft), _scrollController.Focus);
        Listen(_leaveButton, nameof(Button.Clicked), OnLeaveClick);
        Listen(_kickButton, nameof(Button.Clicked), OnKickClick);
        Listen(_acceptButton, nameof(Button.Clicked), () => Decide(Clans.AcceptJoinRequest));
        Listen(_declineButton, nameof(Button.Clicked), () => Decide(Clans.DeclineJoinRequest));
    }

    protected override void OnShow()
    {
        base.OnShow();
        ListenWhileShown(Clans, nameof(Clans.OnCandidateRequestReceived), (ClanCandidateModel _) => UpdatePanel());
        ListenWhileShown(Clans, nameof(Clans.OnCandidateCancelRequestReceived), (ClanCandidateModel _) => UpdatePanel());
        ListenWhileShown(Clans, nameof(Clans.OnMemberJoined), (ClanMemberModel _) => UpdatePanel());
        ListenWhileShown(Clans, nameof(Clans.OnMemberLeft), (ClanMemberModel _) => UpdatePanel());
        ListenWhileShown(Clans, nameof(Clans.OnMemberLocationChanged), OnMemberChanged);
        ListenWhileShown(Clans, nameof(Clans.OnMemberOnlineStatusChanged), OnMemberChanged);
        ListenWhileShown(Clans, nameof(Clans.OnMemberCommitmentChanged), OnMemberChanged);
        ListenWhileShown(Clans, nameof(Clans.OnWelcomeMessageUpdated), SetWelcomeMessage);
        UpdatePanel();
    }

    protected override void OnHide()
    {
        base.OnHide();
        _timer?.Stop();
    }

    protected override void OnAuthHandler() => UpdatePanel();

    private void UpdatePanel()
    {
        if (Clans.MyClan is not { } clan)
            return;

        List<ClanPersonScrollModel> rows =
        [
            .. clan.GetMembers().OrderByDescending(static member => member.Role).Select(static member => new ClanPersonScrollModel(member)),
        ];
        // The separator row has no person and appears when there are candidates: 3 members and 2
        // candidates give 6 rows, 3 members alone give 3.
        if (Clans.Candidates.Count > 0)
            rows.Add(new ClanPersonScrollModel(null, "ui_clan_candidates_separator"));
        rows.AddRange(Clans.Candidates.Select(static candidate => new ClanPersonScrollModel(candidate)));
        _scrollController.SetModels(rows);
        SetWelcomeMessage();
    }

    private void SetWelcomeMessage()
    {
        if (Clans.MyClan is { } clan)
            _welcomeMessage.Show(clan.WelcomeMessage, clan.IsPlayerOwner());
    }

    private void OnPersonModelSelected(ClanPersonScrollModel? row)
    {
        _selectedPerson = row?.PersonModel;
        if (_selectedPerson is null)
            return;

        _personDescriptionPanel.SetModel(_selectedPerson);
        // A request is recorded the first time its candidate is selected, and the row's
        // notification is then refreshed. Later selections of the same request skip both.
        if (_selectedPerson is ClanCandidateModel candidate && !Own.HasCandidateRequest(candidate.RequestId))
        {
            Own.AddCandidateRequest(candidate.RequestId);
            _scrollController.SetNotificationStatus(candidate);
        }

        SetButtonsVisibility();
    }

    private void OnMemberChanged(ClanMemberModel member)
    {
        _scrollController.SetOnlineStatus(member);
        if (member == _selectedPerson)
            _personDescriptionPanel.SetModel(member);
    }

    /// <summary>
    /// Zero still counts as waiting, in step with the loop in CountDown. With a last kick at 1000,
    /// a cooldown of 3600 and the time at 4600 the result is 0 and kicking is blocked; just after
    /// that it turns negative and kicking is allowed.
    /// </summary>
    private bool IsKickAvailable() => KickCooldown < 0;

    private void SetButtonsVisibility()
    {
        if (Clans.MyClan is not { } clan)
            return;

        var (isPlayer, isCandidate) = (clan.IsPlayer(_selectedPerson), _selectedPerson is ClanCandidateModel);
        // The player's own row offers leaving, an owner sees kick on other members, and a
        // candidate's row offers accept and decline. A plain member who selects another member
        // gets none of the four.
        var canKick = clan.IsPlayerOwner() && _selectedPerson is ClanMemberModel && !isPlayer;
        _leaveButton.Owner.SetActive(isPlayer);
        _kickButton.Owner.SetActive(canKick);
        _acceptButton.Owner.SetActive(isCandidate);
        _declineButton.Owner.SetActive(isCandidate);
        _acceptButton.SetBlocked(clan.MembersCount < clan.MaxMembersCount ? null : "ui_clan_blocked_full".ToLocalized());
        // The old countdown is stopped first so that two do not run together. Stopping skips its
        // last step, so the timer text is hidden and the button enabled here before a new
        // countdown may start.
        _timer?.Stop();
        ShowKickCooldown(false);
        _timer = canKick && !IsKickAvailable() ? Run(CountDown()) : null;
    }

    private IEnumerator CountDown()
    {
        ShowKickCooldown(true);
        // The remaining time is computed anew each second from the last kick, so a late tick
        // causes no drift.
        while (KickCooldown is >= 0 and var left)
        {
            _timerLabel.SetLocalizedText("ui_clan_kick_cooldown".ToLocalized(TextHelper.ParsTime(left, isShort: false)));
            yield return Wait.Seconds(1);
        }

        ShowKickCooldown(false);
    }

    private void ShowKickCooldown(bool isRunning)
    {
        _kickButton.Interactable = !isRunning;
        _timerLabel.Owner.SetActive(isRunning);
    }

    private void OnLeaveClick()
    {
        if (Clans.MyClan is not { } clan || clan.GetMember(clan.PlayerUid) is not { } own)
            return;

        // The question depends on the role. A leader sees the name of the member that
        // GetOldestMember returns, or a separate text if it returns null; others get the plain
        // question.
        var text = own.Role != ClanRole.Leader ? "ui_clan_leave_confirm_description".ToLocalized()
            : clan.GetOldestMember(own) is { } heir ? "ui_clan_leave_confirm_description_leader".ToLocalized(Manager.ShowWritten(heir.Name))
            : "ui_clan_leave_confirm_description_leader_alone".ToLocalized();
        Manager.DialogsManager.Get<ShowMessageNotifyDialog>()?.ShowLeaveClan(
            "ui_clan_leave_confirm_header".ToLocalized(), text,
            () => Ask(Clans.LeaveClan, () => TabsController.SelectTab(ClanTabType.JoinClan)), null);
    }

    private void OnKickClick()
    {
        // The member is held from the moment of the click, so a selection that changes while the
        // dialog is open does not change who is removed.
        if (_selectedPerson is not ClanMemberModel member)
            return;

        Manager.DialogsManager.Get<ShowMessageNotifyDialog>()?.ShowLocalizedConfirmCancel(
            "ui_clan_kick_confirm_header".ToLocalized(),
            "ui_clan_kick_confirm_description".ToLocalized(Manager.ShowWritten(member.Name)),
            () => Ask((onSuccess, onFail) => Clans.KickMember(member.Uid, onSuccess, onFail), OnDecided));
    }

    /// <summary>
    /// Accept and decline share this path and differ in the Clans method that is passed in, which
    /// is called with the request id. Without a selected candidate nothing is asked.
    /// </summary>
    private void Decide(Action<string, Action?, Action?> decision)
    {
        if (_selectedPerson is ClanCandidateModel candidate)
            Ask((onSuccess, onFail) => decision(candidate.RequestId, onSuccess, onFail), OnDecided);
    }

    private void OnDecided()
    {
        UpdatePanel();
        TabsController.UpdateMyClanToggle();
    }
}
