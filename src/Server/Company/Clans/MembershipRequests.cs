/*
 * Handles how players found, find, join and leave clans. A player without a clan either founds one
 * or leaves a ClanRequest, which the leader accepts or declines and the player may withdraw.
 * Accepting turns the request into a member within one transaction, so nobody is candidate and
 * member at once. Expected outcomes, such as a taken name or a vanished request, come back as
 * results; broken rules throw a ClanRefusal, which undoes the work.
 */
using Murvel.Model.Company;
using Murvel.Server.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Network;
using Murvel.Shared.Network.Clans;
using ClanCandidateData = Murvel.Shared.Network.Clans.ClanCandidateData;

namespace Murvel.Server.Company;

/// <summary>Founding, finding, joining and leaving a clan.</summary>
public sealed class MembershipRequests : IClanRequests
{
    /// <summary>
    /// The most clans that one search returns.
    /// </summary>
    private const int LongestSearch = 50;
    /// <summary>
    /// The most candidates a clan may have waiting; with 50 open requests the next is refused.
    /// </summary>
    private const int LargestQueue = 50;

    /// <summary>Seconds for which a request to join is open.</summary>
    private const double RequestTime = 24 * 3600;

    /// <summary>Seconds by which a client's clock may be ahead.</summary>
    private const double ClockTolerance = 5;

    public void Register(ClanRequestCatalogue catalogue)
    {
        catalogue.Add<CreateClanRequest>(Create);
        catalogue.Add<SearchRequest>(Search);
        catalogue.Add<JoinClanRequest>(Join);
        catalogue.Add<WithdrawJoinRequest>(Withdraw);
        catalogue.Add<AcceptJoinRequest>(Accept);
        catalogue.Add<DeclineJoinRequest>(Decline);
        catalogue.Add<LeaveClanRequest>(Leave);
        catalogue.Add<KickMemberRequest>(Kick);
    }

    private static CreateClanResponse Create(ClanWork work, CreateClanRequest request)
    {
        if (work.Self is not null)
            throw new ClanRefusal("in a clan already");

        var rules = work.Player.References.ClanSystemDescription;
        var (name, message) = (ClanInput.ReadName(request.Name, rules), ClanInput.ReadMessage(request.WelcomeMessage));
        var (language, icon) = (ClanInput.ReadLanguage(request.Language), ClanInput.ReadIcon(request.IconData, rules.Customization));
        // All input has been read by now, so a bad icon or message is refused before the name is
        // looked up.
        if (Clan.IsTaken(work, name))
            return new CreateClanResponse { Result = ClanCreationResult.Duplicate };

        // An open request elsewhere is given up only when the founding can go ahead; otherwise the
        // founder could still be accepted by another clan.
        ClanRequest.FindOf(work, work.Player.Uid)?.Withdraw(work);
        var id = Guid.NewGuid().ToString("N");
        // The values go by position, so their order has to match the columns of the table.
        work.Sql.Execute($"""
            INSERT INTO clans VALUES ({id}, {name}, {Clan.KeyOf(name)}, {message}, {language},
              {icon.FlagId}, {icon.FlagColorId}, {icon.EmblemId}, {icon.EmblemColorId}, 0, 0, 0)
            """);
        ClanGrounds.Found(work, id);
        // The clan's row and grounds exist before its first member, the leader, is added. The clan
        // is then read back, so the reply describes what was stored.
        Clan.AddMember(work, id, work.Player.Uid, ClanRole.Leader, work.Person);
        var clan = work.FindClan(id)!;
        return new CreateClanResponse { Owner = clan.DescribeMember(work.MemberUid), ClanInfo = clan.Info };
    }

    private static SearchResponse Search(ClanWork work, SearchRequest request)
    {
        var (language, query) = (request.Language ?? string.Empty, request.Query ?? string.Empty);
        // Measured before trimming, so blanks at the ends count too.
        if (query.Length > ClanInput.LongestMessage)
            throw new ClanRefusal("search too long");

        return new SearchResponse
        {
            Clans = Clan.Search(work, language, query.Trim(), request.IncludeFullClans, LongestSearch).ConvertAll(clan => clan.Info),
        };
    }

    private static JoinClanResponse Join(ClanWork work, JoinClanRequest request)
    {
        if (work.Self is not null)
            throw new ClanRefusal("in a clan already");
        // Asking the same clan again returns the open request instead of adding a second. A player
        // can have only one, so another clan is refused until it is withdrawn or has ended.
        if (ClanRequest.FindOf(work, work.Player.Uid) is { } open)
            return open.ClanId == request.ClanId ? open.Answer() : throw new ClanRefusal("has asked another clan");

        var clan = work.FindClan(request.ClanId) ?? throw new ClanRefusal("no such clan");
        if (clan.IsFull)
            throw new ClanRefusal(ResponseCode.ClanIsFull, "full");
        if (ClanRequest.List(work, clan.Id).Count >= LargestQueue)
            throw new ClanRefusal("too many candidates");

        // Now is in seconds, so a request made at 1000 is open until 87400.
        var candidate = new ClanRequest(work.Player.Uid, Guid.NewGuid().ToString("N"), clan.Id, work.Player.Now + RequestTime, work.Person);
        candidate.Add(work);
        // Only the leader is told, since only they can accept or decline.
        work.Push(clan.Leader.MemberUid, new NewJoinClanCandidate { CandidateData = candidate.Describe() });
        return candidate.Answer();
    }

    private static WithdrawJoinResponse Withdraw(ClanWork work, WithdrawJoinRequest request)
    {
        // The leader may have accepted while the withdrawal was on its way; the client then learns
        // that it is in the clan.
        if (work.Self is not null)
            return new WithdrawJoinResponse { Result = WithdrawJoinResult.AlreadyAccepted };
        // The id has to match, so a late withdrawal can't end a newer request.
        if (ClanRequest.FindOf(work, work.Player.Uid) is not { } open || open.Id != request.RequestId)
            return new WithdrawJoinResponse { Result = WithdrawJoinResult.RequestNotFound };

        open.Withdraw(work);
        return new WithdrawJoinResponse();
    }

    private static AcceptJoinResponse Accept(ClanWork work, AcceptJoinRequest request)
    {
        var (clan, _) = work.RequireLeader();
        // A request to another clan is treated as if it didn't exist, so a leader can act only on
        // their own candidates.
        if (ClanRequest.Find(work, request.RequestId) is not { } candidate || candidate.ClanId != clan.Id)
            return new AcceptJoinResponse { Result = AcceptJoinResult.RequestNotFound };
        if (clan.IsFull)
            throw new ClanRefusal(ResponseCode.ClanIsFull, "full");

        candidate.Remove(work);
        Clan.AddMember(work, clan.Id, candidate.Uid, ClanRole.Member, candidate.Person);
        // Read again, because the clan loaded above doesn't include the new member, whom Single
        // below has to find.
        clan = work.FindClan(clan.Id)!;
        var members = clan.DescribeMembers();
        var member = members.Single(each => each.MemberUid == candidate.MemberUid);
        // The leader gets the member in the reply and the newcomer gets the whole clan in
        // JoinAccepted, so both are left out here. In a clan that now has 5 members, 3 receive
        // MemberJoined.
        foreach (var other in members.Where(other => other != member && other.MemberUid != work.MemberUid))
            work.Push(other.MemberUid!, new MemberJoined { Member = member });
        work.Push(candidate.MemberUid, new JoinAccepted { Member = member, ClanInfo = clan.Info, Members = members });
        return new AcceptJoinResponse { Member = member };
    }

    private static DeclineJoinResponse Decline(ClanWork work, DeclineJoinRequest request)
    {
        var (clan, _) = work.RequireLeader();
        // The same check as in Accept: the candidate has to belong to the leader's own clan.
        if (ClanRequest.Find(work, request.RequestId) is not { } candidate || candidate.ClanId != clan.Id)
            return new DeclineJoinResponse { Result = DeclineJoinResult.RequestNotFound };

        candidate.Decline(work);
        return new DeclineJoinResponse();
    }

    private static SuccessResponse Leave(ClanWork work, LeaveClanRequest request)
    {
        // Leaders may leave as well; RemoveMember is also what runs when an account ends or is
        // expelled.
        var (clan, self) = work.RequireMember();
        clan.RemoveMember(self, MemberLeaveReason.Voluntarily);
        return new SuccessResponse();
    }

    private static SuccessResponse Kick(ClanWork work, KickMemberRequest request)
    {
        var (clan, self) = work.RequireLeader();
        // Leaders can't kick themselves; for that there is Leave.
        var member = clan.Members.Find(member => member.MemberUid == request.MemberUid && member != self) ?? throw new ClanRefusal("no such member");
        // With a cooldown of 60 and a last kick at 1000, the next is allowed from 1055, as the
        // tolerance takes off 5 seconds.
        if (self.KickTs + work.Player.References.ClanSystemDescription.KickCooldown > work.Player.Now + ClockTolerance)
            throw new ClanRefusal("too early");

        // The time is kept in the leader's row, not the clan's. If the removal below fails, it is
        // undone too, and the cooldown doesn't start.
        work.Sql.Execute($"UPDATE clan_members SET kick_ts = {work.Player.Now} WHERE uid = {self.Uid}");
        clan.RemoveMember(member, MemberLeaveReason.Kicked);
        return new SuccessResponse();
    }
}
