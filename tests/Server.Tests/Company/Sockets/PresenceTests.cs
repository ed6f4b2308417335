/*
 * Checks the presence socket, through which players in one location see each other come, move,
 * speak and leave. Most tests bring players in with Enter, which logs in, waits for the answer and
 * asks for a spawn, then set handlers on one client and watch what another's actions cause there.
 * Until runs the waiting client, along with any others passed to it, until a condition holds.
 * Names and keys follow one pattern, "key of " plus the name, and a test that wants a refusal
 * departs from it or breaks a limit.
 */
using System.Diagnostics;
using System.Net.WebSockets;
using Murvel.Shared.Network;
using Murvel.Shared.Network.Presence;

namespace Murvel.Server.Tests.Company;

public sealed class PresenceTests : IAsyncLifetime
{
    /// <summary>
    /// Two tests dispose this server and put one with other options in its place, which
    /// DisposeAsync then ends.
    /// </summary>
    private TestServer _server = null!;

    public async ValueTask InitializeAsync() => _server = await TestServer.StartAsync();

    public ValueTask DisposeAsync() => _server.DisposeAsync();

    [Fact]
    public void PlayersOfOneLocationSeeEachOther()
    {
        var (ann, annId) = Enter("ann", "forest");
        var (_, strangerId) = Enter("eve", "desert");
        var spawned = new List<ComAnswerSpawn>();
        ann.SetCommandHandler<ComAnswerSpawn>(spawned.Add);
        var (bob, bobId) = Enter("bob", "forest");
        ann.Until(() => spawned.Count == 1);
        // The 3 is the X that Enter sends with each spawn.
        Assert.Equal(("bob", bobId, 3f), (spawned[0].Name, spawned[0].UidHash, spawned[0].Position!.X));
        Assert.Equal((null, 0, false), (spawned[0].Clan, spawned[0].ClanDivision, spawned[0].IsVip)); // Bob claims all three.

        ComMove? move = null;
        ann.SetCommandHandler<ComMove>(message => move = message);
        bob.SendCommand(new ComMove { Position = new V3 { Y = 5 }, UidHash = annId }); // Claims to be Ann.
        ann.Until(() => move is not null, bob);
        // The server puts the sender's own id in place of the one claimed, so Ann sees Bob move
        // and not herself.
        Assert.Equal((bobId, 5f), (move!.UidHash, move.Position!.Y));

        ComAnswerDisconnect? left = null;
        ann.SetCommandHandler<ComAnswerDisconnect>(message => left = message);
        bob.Disconnect();
        ann.Until(() => left is not null, bob);
        Assert.Equal(bobId, left!.UidHash);
        Assert.NotEqual(strangerId, bobId);
    }

    [Fact]
    public void NobodyEntersWithAnothersKey()
    {
        Enter("ann", "forest");
        var thief = Connect();
        WsClient.ResponseFailed? failure = null;
        // The name is Ann's, but the key isn't the one she entered with. A login that succeeds
        // fails the test.
        thief.SendRequest<ComRequestLogin, ComAnswerLogin>(new() { Uid = "ann", Auth = "guess" }, _ => Assert.Fail(), reason => failure = reason);
        thief.Until(() => failure is not null);
        Assert.Equal(ResponseCode.ClientNotAuthorized, failure!.ErrorCode);
    }

    /// <summary>Whoever lost the line stands there only once, and the connection that was lost is not waited for.</summary>
    [Fact]
    public void ALoginEndsTheAccountsEarlierOne()
    {
        var (ann, _) = Enter("ann", "forest");
        var (left, spawned) = (new List<int>(), new List<int>());
        ann.SetCommandHandler<ComAnswerDisconnect>(message => left.Add(message.UidHash));
        ann.SetCommandHandler<ComAnswerSpawn>(message => spawned.Add(message.UidHash));
        var (lost, lostId) = Enter("bob", "forest");
        ann.Until(() => spawned.Count == 1);

        var (_, newId) = Enter("bob", "forest");
        // The earlier client never disconnects by itself, so its count rises only because the
        // server ended it. It is passed along so that it can notice.
        ann.Until(() => spawned.Count == 2 && lost.Disconnects == 1, lost);
        // Ann is told of one departure, that of the earlier login, and of two arrivals in the
        // order of the logins.
        Assert.Equal([lostId], left);
        Assert.Equal([lostId, newId], spawned);
    }

    /// <summary>Each would show everybody there somebody who goes and comes.</summary>
    [Fact]
    public void OneAccountCannotComeAgainAndAgain()
    {
        var (ann, _) = Enter("ann", "forest");
        var (spawned, refused) = (0, 0);
        ann.SetCommandHandler<ComAnswerSpawn>(_ => spawned++);
        // Each login of Eve's ends the one before it, so Ann also gets departures, which don't
        // count here.
        ann.SetCommandHandler<ComAnswerDisconnect>(_ => { });
        var watch = Stopwatch.StartNew();
        // 200 is only a ceiling. The loop stops at the first refusal, and without one the check
        // for exactly one refusal fails.
        for (var i = 0; i < 200; i++)
        {
            var (eve, isAnswered) = (Connect(), false);
            eve.SendRequest<ComRequestLogin, ComAnswerLogin>(
                new() { Uid = "eve", Auth = "key of eve", LocationId = "forest" }, _ => isAnswered = true, _ => refused++);
            eve.SendCommand(new ComRequestSpawn { Position = new V3() });
            eve.Until(() => isAnswered || refused > 0, ann);
            if (refused > 0)
                break;
        }

        Assert.Equal(1, refused);
        // A few logins in a row must be let through, at least 5. The upper bound grows by one for
        // every three seconds that pass: 25 at once, 35 after half a minute.
        Assert.InRange(spawned, 5, 25 + (watch.Elapsed.TotalSeconds / 3)); // A slow computer leaves time for some more.
        // Eve's refusal must not touch another account, even one that comes from the same address.
        Enter("bob", "forest");
    }

    [Fact]
    public async Task AFullRoomAndAnothersClanGroundsAreClosed()
    {
        // Options are given at the start, so the server from InitializeAsync has to make way for
        // one whose rooms hold a single player.
        await _server.DisposeAsync();
        _server = await TestServer.StartAsync(options => options with { RoomSize = 1 });
        Enter("ann", "forest");
        Assert.Equal(ResponseCode.ClientDenied, Refuse("forest"));
        // This room is closed to Bob for whose it is and not for being full, which the different
        // code tells.
        Assert.Equal(ResponseCode.AccessDenied, Refuse("grounds,clan_of_ann"));
        // Bob was refused the rooms, not the server: with the same name and key he gets into an
        // empty one.
        Enter("bob", "desert");

        ResponseCode? Refuse(string room)
        {
            WsClient.ResponseFailed? failure = null;
            var client = Connect();
            client.SendRequest<ComRequestLogin, ComAnswerLogin>(
                new() { Uid = "bob", Auth = "key of bob", LocationId = room }, _ => Assert.Fail(), reason => failure = reason);
            client.Until(() => failure is not null);
            return failure?.ErrorCode;
        }
    }

    [Theory]
    [InlineData(float.NaN)]
    [InlineData(float.NegativeInfinity)]
    [InlineData(1e30f)]
    public void NobodyIsToldOfAPlaceThatIsNone(float x)
    {
        var (ann, _) = Enter("ann", "forest");
        var (eve, _) = Enter("eve", "forest");
        var hasLeft = false;
        ann.SetCommandHandler<ComMove>(_ => Assert.Fail());
        ann.SetCommandHandler<ComAnswerDisconnect>(_ => hasLeft = true);
        // The last of the three values is finite, so a check for NaN and infinity alone would let
        // it through. The move must reach nobody, and its sender is dropped.
        eve.SendCommand(new ComMove { Position = new V3 { X = x } });
        ann.Until(() => hasLeft, eve);
    }

    /// <summary>A code that nobody has, a message cut short, one nested far deeper than any real one, and a huge one.</summary>
    [Theory]
    [InlineData(new byte[] { 1, 255, 255, 0x90 }, 0)]
    [InlineData(new byte[] { 2, 0 }, 0)]
    [InlineData(new byte[] { 2, 0, 0, 0, 0, 0, 0, 0x9B, 0xC0, 0xC0, 0xC0, 0xC0, 0xC2, 0xC0, 0xC0, 0, 0xC0 }, 8000)]
    [InlineData(new byte[] { 0 }, 900_000)]
    public async Task AMessageWithoutSenseEndsItsOwnConnectionOnly(byte[] message, int nested)
    {
        using var socket = new ClientWebSocket();
        await socket.ConnectAsync(new Uri($"ws://{_server.Address.Authority}/presence"), TestContext.Current.CancellationToken);
        // The second parameter is the number of bytes 0x91 put after the message: 8000 in one
        // case, 900,000 in the huge one.
        byte[] frame = [.. message, .. Enumerable.Repeat((byte)0x91, nested)];
        // Only the huge frame may end in an exception. For the others the server has to close
        // properly and give the reason.
        try
        {
            await socket.SendAsync(frame, WebSocketMessageType.Binary, true, TestContext.Current.CancellationToken);
            await socket.ReceiveAsync(new byte[10], TestContext.Current.CancellationToken);
            Assert.Equal(WebSocketCloseStatus.InvalidPayloadData, socket.CloseStatus);
        }
        catch (WebSocketException) when (nested > 100_000)
        {
            // The server may hang up before all of it is sent.
        }

        Enter("ann", "forest");
    }

    /// <summary>
    /// The first case is one speech that is too long, the second 2000 shorter ones that are too
    /// many together.
    /// </summary>
    [Theory]
    [InlineData(600, 1)]
    [InlineData(500, 2000)]
    public void WhoeverSaysTooMuchIsDroppedAndNotThoseWhoListen(int length, int times)
    {
        var (ann, _) = Enter("ann", "forest");
        var (eve, _) = Enter("eve", "forest");
        var (heard, hasLeft) = (0, false);
        ann.SetCommandHandler<ComSpeak>(speech => heard += speech.Replica!.Length);
        ann.SetCommandHandler<ComAnswerDisconnect>(_ => hasLeft = true);

        // Eve may be dropped midway, and then there is no use in sending the rest.
        for (var i = 0; i < times && eve.IsConnected; i++)
        {
            eve.SendCommand(new ComSpeak { Replica = new string('a', length) });
            eve.Update();
        }

        ann.Until(() => hasLeft, eve);
        Assert.Equal(0, ann.Disconnects);
        // At most half may arrive. For the single speech that is 300 of 600 characters, so it
        // can't have been passed on whole.
        Assert.InRange(heard, 0, length * times / 2);
    }

    [Fact]
    public async Task ConnectionsThatDoNotLogInAreFewAndSoonClosed()
    {
        await _server.DisposeAsync();
        _server = await TestServer.StartAsync(options => options with { WaitingSockets = 1, LoginTime = TimeSpan.FromSeconds(5) });
        // Ann has logged in and no longer counts as waiting, so the silent connection can take the
        // only place and the next one is refused.
        var (ann, _) = Enter("ann", "forest");
        var silent = Connect();

        using var refused = new ClientWebSocket();
        await Assert.ThrowsAsync<WebSocketException>(() => refused.ConnectAsync(new Uri($"ws://{_server.Address.Authority}/presence"), default));
        // The silent connection never logs in and is closed when its five seconds are over. Ann,
        // connected for longer, must stay.
        silent.Until(() => silent.Disconnects > 0, ann);

        Assert.True(ann.IsConnected);
    }

    [Fact]
    public async Task TheServerStopsAtOnceAlthoughPlayersAreConnected()
    {
        Enter("ann", "forest");
        // Starting from the largest value makes the test fail if the step between stop and start
        // never runs.
        var (watch, stopped) = (Stopwatch.StartNew(), TimeSpan.MaxValue);
        // The step runs after the stop and before the new start, so only the stopping is timed.
        await _server.RestartAsync(whileDown: () => stopped = watch.Elapsed);
        Assert.InRange(stopped, TimeSpan.Zero, 8 * GameServer.StopTime); // A host that isn't told otherwise waits for half a minute.
    }

    private (TestClient Client, int Id) Enter(string name, string location)
    {
        var client = Connect();
        ComAnswerLogin? answer = null;
        // The clan, its division and the VIP flag are claimed falsely for every player, so that a
        // test can check that others aren't told of them.
        client.SendRequest<ComRequestLogin, ComAnswerLogin>(
            new() { Uid = name, Auth = "key of " + name, Name = name, LocationId = location, Clan = "A clan of others", ClanDivision = 5, IsVip = true }, reply => answer = reply, _ => Assert.Fail());
        client.Until(() => answer is not null);
        client.SendCommand(new ComRequestSpawn { Position = new V3 { X = 3 }, UidHash = answer!.UidHash });
        // Runs the client once after the spawn request. Enter doesn't wait for others to see the
        // player, so tests that need that wait themselves.
        client.Update();
        return (client, answer.UidHash);
    }

    private TestClient Connect() =>
        TestClient.Create(new MultiplayerCommandsRegistry(), $"ws://{_server.Address.Authority}/presence").Connect();
}
