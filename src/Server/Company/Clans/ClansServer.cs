using System.Threading.RateLimiting;
using Murvel.Server.Core;
using Murvel.Shared.Network;
using Murvel.Shared.Network.Clans;

namespace Murvel.Server.Company;

/// <summary>The connection over which players run their clans, and build with them.</summary>
public sealed class ClansServer(
    ClanStore clans, ClanDeposits deposits, ClanRequestCatalogue requests, AccountStore accounts, ServiceState state, GameServerOptions options,
    CancellationToken stopping) : IDisposable
{
    /// <summary>Every request writes to the disk, so a player who asks for more than this has to wait.</summary>
    private const int RequestsPerSecond = 10;

    private const int LargestBurst = 50;

    private readonly ClanCommandsRegistry _registry = new();
    private readonly SocketGate _gate = new("clans", options, stopping);

    private readonly PartitionedRateLimiter<string> _pace = PartitionedRateLimiter.Create((string uid) =>
        RateLimitPartition.GetTokenBucketLimiter(uid, _ => new()
        {
            TokenLimit = LargestBurst,
            TokensPerPeriod = RequestsPerSecond,
            ReplenishmentPeriod = TimeSpan.FromSeconds(1),
            QueueLimit = 1,
        }));

    public async Task AcceptAsync(HttpContext context)
    {
        ClanVisitor? visitor = null;
        await _gate.RunAsync(context, _registry, async (visit, message, nonce) =>
        {
            if (message is Authenticate login && nonce is { } awaited)
                visitor = await LoginAsync(visit, login, awaited, visitor) ?? visitor;
            else if (visitor is not null)
                await ReceiveAsync(visitor, message, nonce);
        });
        if (visitor is not null && clans.Connections.Remove(visitor))
            await clans.RunAsync(visitor.Account.Uid, SignOut);
    }

    public void Dispose()
    {
        _gate.Dispose();
        _pace.Dispose();
    }

    private static InitialClanInfo SignIn(ClanWork work)
    {
        var person = work.Person;
        if (ClanRequest.FindOf(work, work.Player.Uid) is { } request)
            return new InitialClanInfo { JoinInfo = request.Answer(), ClanInfo = work.FindClan(request.ClanId)!.Info };
        if (work.Self is not { } self)
            return new InitialClanInfo();

        work.Connections.Expect(work.MemberUid);
        work.Sql.Execute(
            $"UPDATE clan_members SET name = {person.UserName}, level = {person.Level}, is_vip = {person.IsVip} WHERE uid = {self.Uid}");
        var clan = work.FindClan(self.ClanId)!;
        clan.PushToAll(new OnlineChanged { MemberUid = work.MemberUid, IsOnline = true }, exceptMemberUid: work.MemberUid);
        return new InitialClanInfo
        {
            MyMemberUid = work.MemberUid,
            ClanInfo = clan.Info,
            Members = clan.DescribeMembers(),
            Candidates = self.IsLeader ? ClanRequest.List(work, clan.Id).ConvertAll(candidate => candidate.Describe()) : null,
            ClanBaseInfo = ClanGrounds.Open(work, clan).DescribeRevisions(),
            ClanPvPInfo = ClanRaids.Open(work, clan).Describe(),
        };
    }

    private static bool SignOut(ClanWork work)
    {
        if (work.Self is { } self && !work.Connections.IsOnline(work.MemberUid))
            work.FindClan(self.ClanId)!.PushToAll(new OnlineChanged { MemberUid = work.MemberUid });
        return true;
    }

    /// <summary>A player may log in again over the same connection, to be told everything anew.</summary>
    private async Task<ClanVisitor?> LoginAsync(SocketVisit visit, Authenticate login, uint nonce, ClanVisitor? former)
    {
        if (login.BuildNumber < state.OldestBuild)
        {
            visit.Socket.Fail(nonce, ResponseCode.ClanVersionMismatch, "update needed");
            return null;
        }

        if (await accounts.OpenAsync(login.Uid ?? string.Empty, login.Auth ?? string.Empty, visit.Caller) is not { } account
            || former is not null && former.Account.Uid != account.Uid)
        {
            visit.Socket.Fail(nonce, ResponseCode.ClientNotAuthorized, "access denied");
            return null;
        }

        visit.Admit();
        var visitor = new ClanVisitor(visit.Socket, account, ClanInput.ReadPerson(login.PersonData));
        await clans.RunAsync(account.Uid, SignIn, visitor.Person, info =>
        {
            clans.Connections.Add(visitor);
            visit.Socket.Answer(nonce, info);
        });
        await deposits.BookAsync(account.Uid);
        return visitor;
    }

    private async Task ReceiveAsync(ClanVisitor visitor, object message, uint? nonce)
    {
        using var turn = await _pace.AcquireAsync(visitor.Account.Uid, cancellationToken: stopping);
        try
        {
            var answer = await requests.PrepareAsync(visitor.Account.Uid, message);
            await clans.RunAsync(visitor.Account.Uid, answer, visitor.Person, reply =>
            {
                if (nonce is { } awaited && reply is not null)
                    visitor.Socket.Answer(awaited, reply);
            });
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            var refusal = e as ClanRefusal;
            if (refusal is null)
                options.Log($"clans: {message.GetType().Name} failed, {e.GetType().Name}\n{e.StackTrace}");
            if (nonce is { } awaited)
                visitor.Socket.Fail(awaited, refusal?.Code ?? ResponseCode.InternalError, refusal?.Message ?? "internal error");
        }
    }
}
