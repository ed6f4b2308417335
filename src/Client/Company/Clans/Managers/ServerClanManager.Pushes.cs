/*
 * Applies news that the clan server sends on its own to the local clan, the player's clan record
 * and the list of candidates. ListenToServer registers the handlers during Init, and they run
 * while the net controller is updated each frame. A handler first looks up what the news is about
 * and drops it if that is gone, then changes the models, and raises its event after that. News
 * about the player's own membership also moves the state in Own, which must agree with MyClan.
 */
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Support;
using Murvel.Model.Company;
using Murvel.Shared.Data;
using Murvel.Shared.Network.Analytics;
using Murvel.Shared.Network.Clans;
using Murvel.Shared.Network.Clans.Building;
using ClanCommandToDataConverter = Murvel.Shared.Data.ClanCommandToDataConverter;
using ClanRole = Murvel.Shared.Data.ClanRole;
using PlayerClanState = Murvel.Shared.Data.PlayerClanState;

namespace Murvel.Client.Company;

/// <content>What the server tells without being asked. News of a clan or a member that the player no longer has are ignored.</content>
public sealed partial class ServerClanManager
{
    private void ListenToServer()
    {
        var server = NetController;
        server.AddHandler<LocationUpdated>(news => WithMember(news.MemberUid, member =>
        {
            member.ChangeLocation(news.LocationId);
            RaiseMemberLocationChanged(member);
        }));
        server.AddHandler<NewJoinClanCandidate>(OnNewCandidate);
        server.AddHandler<JoinWithdrawn>(OnJoinWithdrawn);
        server.AddHandler<MemberJoined>(OnMemberJoinedClan);
        server.AddHandler<MemberLeft>(OnMemberLeftClan);
        server.AddHandler<OnlineChanged>(news => WithMember(news.MemberUid, member =>
        {
            member.ChangeOnline(news.IsOnline);
            RaiseMemberOnlineStatusChanged(member);
        }));
        server.AddHandler<CommitmentChangedData>(news => WithMember(news.MemberUid, member =>
        {
            member.ChangeCommitment(news);
            RaiseMemberCommitmentChanged(member);
        }));
        server.AddHandler<BulkCommitmentChangedData>(OnCommitmentsChanged);
        server.AddHandler<JoinAccepted>(OnJoinAccepted);
        server.AddHandler<JoinDeclined>(OnJoinDeclined);
        server.AddHandler<PersonalMessageChanged>(news => WithMember(news.MemberUid, member =>
        {
            member.ChangePersonalMessage(news.Message);
            RaisePersonalMessageUpdated(member);
        }));
        // The text replaces the old one before the event, so listeners can read it from the clan.
        // A missing text is stored as an empty one.
        server.AddHandler<ClanWelcomeMessageChanged>(news => WithClan(clan =>
        {
            NotificationController.AddNotification(new NotificationBypass());
            clan.SetWelcomeMessage(news.Message ?? "");
            RaiseWelcomeMessageUpdated();
        }));
        server.AddHandler<RoleChanged>(OnMemberRoleChanged);
        server.AddHandler<ClanIconChanged>(news => EditClan(clan => clan.SetIcon(ClanCommandToDataConverter.GetIconData(news.Icon))));
        server.AddHandler<ClanLanguageChanged>(news => EditClan(clan => clan.SetLanguage(news.Language ?? "")));
        server.AddHandler<ClanNameChanged>(news => EditClan(clan => clan.SetName(news.Name ?? "")));
        // Goes straight to the player's record, which exists without a clan too, so there is no
        // look-up of MyClan as for the others.
        server.AddHandler<ClanPermissionChanged>(news => Own.SetClanAccessPermission(news.IsDenied));
        server.AddHandler<ClanLadderDivisionChanged>(news => WithClan(clan =>
        {
            clan.SetDivision(news.Division);
            RaiseClanDivisionChanged();
        }));
    }

    private void WithClan(Action<ClanModel> change)
    {
        if (MyClan is { } clan)
            change(clan);
    }

    /// <summary>
    /// Looks the member up anew for each piece of news, so a handler never holds on to a member of
    /// a former clan. No clan and an unknown uid end the same way: nothing changes and no event is
    /// raised.
    /// </summary>
    private void WithMember(string? memberUid, Action<ClanMemberModel> change)
    {
        if (MyClan?.GetMember(memberUid ?? "") is { } member)
            change(member);
    }

    /// <summary>
    /// For changes that the server reports, unlike the public overload, which asks for them. Name,
    /// language and icon come as separate news, so three changes raise the event three times.
    /// </summary>
    private void EditClan(Action<ClanModel> change) => WithClan(clan =>
    {
        change(clan);
        RaiseClanEdited();
    });

    private void OnNewCandidate(NewJoinClanCandidate news)
    {
        if (news.CandidateData is not { } data)
            return;

        var candidate = new ClanCandidateModel(ClanCommandToDataConverter.GetClanCandidate(data));
        Candidates.Add(candidate);
        // The notice carries the request's id, which is how OnJoinWithdrawn finds and removes it
        // if the candidate thinks better of it.
        NotificationController.AddNotification(new NotificationBypass(candidate.RequestId));
        RaiseCandidateRequestReceived(candidate);
    }

    private void OnJoinWithdrawn(JoinWithdrawn news)
    {
        // The request may already have been accepted or declined here, which takes it off the
        // list; then there is nothing left to undo.
        if (Candidates.Find(candidate => candidate.RequestId == news.RequestId) is not { } candidate)
            return;

        NotificationController.RemoveNotification(candidate.RequestId);
        Own.RemoveCandidateRequest(candidate.RequestId);
        Candidates.Remove(candidate);
        RaiseCandidateCancelRequestReceived(candidate);
    }

    private void OnMemberJoinedClan(MemberJoined news)
    {
        if (MyClan is not { } clan || news.Member is not { } data)
            return;

        var member = new ClanMemberModel(ClanCommandToDataConverter.GetClanMember(data));
        clan.AddMember(member);
        NotificationController.AddNotification(new NotificationBypass());
        RaiseMemberJoined(member);
    }

    private void OnMemberLeftClan(MemberLeft news)
    {
        if (MyClan is not { } clan || clan.GetMember(news.MemberUid ?? "") is not { } member)
            return;

        // The conditions restrict the first two cases to the player. If someone else is kicked or
        // banned, the default case applies: the clan stays and only that member is removed.
        switch (news.Reason)
        {
            case MemberLeaveReason.Kicked when clan.IsPlayer(member):
                NotificationController.AddNotification(new NotificationKickedFromClan(clan.LeaderName, clan.ClanName));
                Models.SetMyClan(null);
                // This is the step from InClan to NoClan on which RemoveItemsOnLeaveListener takes
                // away the clan's items.
                Own.Set(PlayerClanState.NoClan, "", ClanRole.Unknown);
                RaisePlayerKicked();
                break;
            case MemberLeaveReason.Banned when clan.IsPlayer(member):
                Models.SetMyClan(null);
                OnPlayerBanned?.Invoke();
                break;
            default:
                clan.RemoveMember(member);
                RaiseMemberLeft(member);
                break;
        }
    }

    private void OnCommitmentsChanged(BulkCommitmentChangedData news)
    {
        // Members are handled one by one, each with an event of its own, and an unknown uid is
        // skipped without stopping the rest.
        foreach (var (memberUid, commitment) in news.ByMemberUid ?? [])
        {
            WithMember(memberUid, member =>
            {
                member.ChangeCommitment(commitment);
                RaiseMemberCommitmentChanged(member);
            });
        }
    }

    private void OnJoinAccepted(JoinAccepted news)
    {
        if (news is not { ClanInfo: { } info, Member: { } own })
            return;

        // The list is a copy, so adding to it leaves the message untouched. The player must be in
        // it exactly once for the look-ups by PlayerUid: with members a and b and the player c it
        // becomes a, b, c, while a and c stay as they are.
        var members = (news.Members ?? []).ToList();
        if (!members.Exists(member => member.MemberUid == own.MemberUid))
            members.Add(own);
        var clan = new ClanModel(
            ClanCommandToDataConverter.GetClanInfo(info), Manager.RunningWorld, members.Select(ClanCommandToDataConverter.GetClanMember), own.MemberUid);
        Models.SetMyClan(clan);
        JoinModel = null;
        // With this the state is InClan, so the next sign-in no longer finds JoinRequested and
        // doesn't announce the entry a second time.
        Own.Set(PlayerClanState.InClan, clan.Uid, clan.GetMember(clan.PlayerUid)?.Role ?? own.Role);
        AnnounceEntry(clan.Uid);
        RaiseJoinRequestAccepted();
    }

    private void OnJoinDeclined(JoinDeclined news)
    {
        // Dropping the request here also tells a pending CancelMyJoinRequest that the matter is
        // settled.
        JoinModel = null;
        Own.Set(PlayerClanState.NoClan, "", ClanRole.Unknown);
        NotificationController.AddNotification(new NotificationJoinDeclined());
        RaiseJoinRequestDeclined();
    }

    private void OnMemberRoleChanged(RoleChanged news)
    {
        if (MyClan is not { } clan || clan.GetMember(news.MemberUid ?? "") is not { } member)
            return;

        member.ChangeRole(news.Role);
        if (clan.IsPlayer(member))
        {
            // The role is kept twice, in the member and in the player's own record, and both must
            // change together.
            Own.Set(PlayerClanState.InClan, clan.Uid, news.Role);
            // Only a leader keeps candidates, so they go when the player has any other role.
            if (news.Role != ClanRole.Leader)
                Candidates.Clear();
        }

        // A new leader raises two events, first the one about the role and then the one about the
        // owner. Both come after Own and Candidates have been updated.
        RaiseRoleChanged(member);
        if (news.Role == ClanRole.Leader)
            RaiseOwnerChanged(member);
    }
}
