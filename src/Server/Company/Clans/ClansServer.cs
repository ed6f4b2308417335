/*
 * Serves the clan socket from login to sign-out. A message travels from the gate to the handler in
 * AcceptAsync: Authenticate goes to LoginAsync, and anything else from a signed-in player goes to
 * ReceiveAsync, which has the catalogue prepare an answer and runs it as a ClanStore transaction.
 * Replies leave from the transaction's committed callback, so they keep the order of the commits.
 * Failures end in Refuse, which turns them into an error for the waiting request. The rate limiter
 * is shared by all connections and counts per account.
 */
using System.Threading.RateLimiting;
using Murvel.Server.Core;
using Murvel.Shared.Network;
using Murvel.Shared.Network.Clans;

namespace Murvel.Server.Company;

/// <summary>The connection over which players run their clans, and build with them.</summary>
public sealed class ClansServer(
    ClanStore clans, ClanDeposits deposits, ClanRequestCatalogue requests, AccountStore accounts, ServiceState state, GameServerOptions options,
    SocketMemory memory, IHostApplicationLifetime lifetime) : IDisposable
{
    /// <summary>Every request writes to the disk, so a player who asks for more than this has to wait.</summary>
    private const int RequestsPerSecond = 10;

    /// <summary>
    /// A new player's bucket is full, so 50 requests pass at once; an emptied one needs 5 seconds
    /// at 10 per second to fill again.
    /// </summary>
    private const int LargestBurst = 50;

    /// <summary>Requests of one player that wait: those of a connection that has just been replaced may still do.</summary>
    private const int LongestQueue = 4;

    private readonly ClanCommandsRegistry _registry = new();
    private readonly SocketGate _gate = new("clans", options, memory, lifetime.ApplicationStopping);

    /// <summary>
    /// The key is the account's uid, so a second connection of the same player draws on the same
    /// bucket. With no tokens left, four requests wait and a fifth is refused at once.
    /// </summary>
    private readonly PartitionedRateLimiter<string> _pace = PartitionedRateLimiter.Create((string uid) =>
        RateLimitPartition.GetTokenBucketLimiter(uid, _ => new()
        {
            TokenLimit = LargestBurst,
            TokensPerPeriod = RequestsPerSecond,
            ReplenishmentPeriod = TimeSpan.FromSeconds(1),
            QueueLimit = LongestQueue,
        }));

    public async Task AcceptAsync(HttpContext context)
    {
        // Null until a login has succeeded; until then other messages are dropped without an
        // answer. A later login that fails leaves the former visitor in place.
        ClanVisitor? visitor = null;
        await _gate.RunAsync(context, _registry, async (visit, message, nonce) =>
        {
            try
            {
                if (message is Authenticate login && nonce is { } awaited)
                {
                    visitor = await LoginAsync(visit, login, awaited, visitor);
                    await deposits.BookAsync(visitor.Account.Uid);
                }
                else if (visitor is not null)
                {
                    await ReceiveAsync(visitor, message, nonce);
                }
            }
            catch (Exception e) when (e is not OperationCanceledException)
            {
                // Only cancellation passes on to the gate. After any other failure the handler
                // returns normally, and the player can go on sending.
                Refuse(visit.Socket, message, nonce, e);
            }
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
        // The client's claim counts only together with the account's own status: true from the
        // client and false from the account gives false.
        person.IsVip &= work.Player.Vips.IsActive;
        // A player who still waits for a clan's answer gets that clan's info but neither its
        // members nor its grounds.
        if (ClanRequest.FindOf(work, work.Player.Uid) is { } request)
            return new InitialClanInfo { JoinInfo = request.Answer(), ClanInfo = work.FindClan(request.ClanId)!.Info };
        if (work.Self is not { } self)
            return new InitialClanInfo();

        // Has to be read before Expect and before the visitor is added after the commit, or this
        // login would count itself and the clan wouldn't be told.
        var wasOnline = work.Connections.IsOnline(work.MemberUid);
        work.Connections.Expect(work.MemberUid);
        // The comparison of the three values spares a write when a player comes back with nothing
        // changed.
        work.Sql.Execute($"""
            UPDATE clan_members SET name = {person.UserName}, level = {person.Level}, is_vip = {person.IsVip}
            WHERE uid = {self.Uid} AND (name, level, is_vip) <> ({person.UserName}, {person.Level}, {person.IsVip})
            """);
        var clan = work.FindClan(self.ClanId)!;
        if (!wasOnline)
            clan.PushToAll(new OnlineChanged { MemberUid = work.MemberUid, IsOnline = true }, exceptMemberUid: work.MemberUid);
        return new InitialClanInfo
        {
            MyMemberUid = work.MemberUid,
            IsBaseRestricted = work.Sql.Value<bool>($"SELECT is_off_grounds FROM accounts WHERE uid = {self.Uid}"),
            ClanInfo = clan.Info,
            Members = clan.DescribeMembers(),
            Candidates = self.IsLeader ? ClanRequest.List(work, clan.Id).ConvertAll(candidate => candidate.Describe()) : null,
            ClanBaseInfo = ClanGrounds.Find(work, clan)?.DescribeRevisions(),
            ClanPvPInfo = ClanRaids.Open(work, clan).Describe(),
        };
    }

    private static bool SignOut(ClanWork work)
    {
        // Another connection of the same player may still be open, and then the clan must not be
        // told that they left.
        if (work.Self is { } self && !work.Connections.IsOnline(work.MemberUid))
            work.FindClan(self.ClanId)!.PushToAll(new OnlineChanged { MemberUid = work.MemberUid });
        return true;
    }

    /// <summary>A player may log in again over the same connection, to be told everything anew.</summary>
    private async Task<ClanVisitor> LoginAsync(SocketVisit visit, Authenticate login, uint nonce, ClanVisitor? former)
    {
        // Checked before the credentials, so an outdated client learns that it needs an update
        // rather than that access is denied.
        if (login.BuildNumber < state.OldestBuild)
            throw new ClanRefusal(ResponseCode.ClanVersionMismatch, "update needed");

        // Refuses both a failed login and a switch of accounts: a connection that has signed in as
        // one player can't go on as another.
        if (await accounts.OpenToPlayAsync(login.Uid ?? string.Empty, login.Auth ?? string.Empty, visit.Caller) is not { } account
            || former is not null && former.Account.Uid != account.Uid)
            throw new ClanRefusal(ResponseCode.ClientNotAuthorized, "access denied");

        // A login costs a token like any request, but only once the account is confirmed, so a
        // failed attempt uses up nothing of the player's.
        await AwaitTurnAsync(account.Uid);
        visit.Admit();
        var visitor = new ClanVisitor(visit.Socket, account, ClanInput.ReadPerson(login.PersonData));
        // Adding the visitor and answering happen in the committed callback, before messages of
        // later transactions go out. The client thus has the initial state before it hears of
        // changes to it.
        await clans.RunAsync(account.Uid, SignIn, visitor.Person, info =>
        {
            clans.Connections.Add(visitor);
            visit.Socket.Answer(nonce, info);
        });
        return visitor;
    }

    private async Task ReceiveAsync(ClanVisitor visitor, object message, uint? nonce)
    {
        await AwaitTurnAsync(visitor.Account.Uid);
        // Slow reads are done here, before the transaction opens. A type that nobody registered
        // throws a ClanRefusal.
        var answer = await requests.PrepareAsync(visitor.Account.Uid, message);
        await clans.RunAsync(visitor.Account.Uid, answer, visitor.Person, reply =>
        {
            if (nonce is { } awaited && reply is not null)
                visitor.Socket.Answer(awaited, reply);
        });
    }

    /// <exception cref="ClanRefusal">The player has too many requests waiting.</exception>
    private async Task AwaitTurnAsync(string uid)
    {
        // Takes one token, waiting in the queue if there is none. Disposing the lease doesn't give
        // the token back; only time refills the bucket.
        using var turn = await _pace.AcquireAsync(uid, cancellationToken: lifetime.ApplicationStopping);
        if (!turn.IsAcquired)
            throw new ClanRefusal("too many requests");
    }

    /// <summary>
    /// A ClanRefusal keeps its code and text, and a CommandException becomes ClientNotAuthorized
    /// with its text. Anything else is logged, and the client hears only "internal error". Without
    /// a nonce nobody is answered.
    /// </summary>
    private void Refuse(MessageSocket socket, object message, uint? nonce, Exception reason)
    {
        var refusal = reason as ClanRefusal ?? (reason is CommandException ? new ClanRefusal(ResponseCode.ClientNotAuthorized, reason.Message) : null);
        if (refusal is null)
            options.Log($"clans: {message.GetType().Name} failed, {reason.GetType().Name}\n{reason.StackTrace}");
        if (nonce is { } awaited)
            socket.Fail(awaited, refusal?.Code ?? ResponseCode.InternalError, refusal?.Message ?? "internal error");
    }
}
