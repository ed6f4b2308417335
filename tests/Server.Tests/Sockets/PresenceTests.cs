/*
 * Runs the presence socket of a live test server with several clients at once and checks what one
 * player is told of another. xUnit makes a new instance for each test, so InitializeAsync gives
 * each its own server. Connect opens a socket, and Enter goes on to log in and spawn a player on
 * it. A test sets a handler or callback that fills a local variable, then calls Until with a
 * condition on that variable before it asserts.
 */
using Murvel.Shared.Network;
using Murvel.Shared.Network.Presence;

namespace Murvel.Server.Tests.Sockets;

public sealed class PresenceTests : IAsyncLifetime
{
    private TestServer _server = null!;

    public async ValueTask InitializeAsync() => _server = await TestServer.StartAsync();

    public ValueTask DisposeAsync() => _server.DisposeAsync();

    [Fact]
    public void PlayersOfOneLocationSeeEachOther()
    {
        var (ann, annId) = Enter("ann", "forest");
        var (_, strangerId) = Enter("eve", "desert");
        var spawned = new List<ComAnswerSpawn>();
        // The handler must be set before Bob enters, since his spawn is the message that the test
        // counts.
        ann.SetCommandHandler<ComAnswerSpawn>(spawned.Add);
        var (bob, bobId) = Enter("bob", "forest");
        ann.Until(() => spawned.Count == 1);
        // Enter spawns players at X = 3, so this value has travelled from Bob's request through
        // the server to Ann.
        Assert.Equal(("bob", bobId, 3f), (spawned[0].Name, spawned[0].UidHash, spawned[0].Position!.X));

        ComMove? move = null;
        ann.SetCommandHandler<ComMove>(message => move = message);
        bob.SendCommand(new ComMove { Position = new V3 { Y = 5 }, UidHash = annId }); // Claims to be Ann.
        ann.Until(() => move is not null, bob);
        // The command carried Ann's id but arrives with Bob's, so the id comes from the sender's
        // connection and not from the message.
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
        // This login ties the name to the key "key of ann", which makes "guess" a wrong key below.
        Enter("ann", "forest");
        var thief = Connect();
        WsClient.ResponseFailed? failure = null;
        thief.SendRequest<ComRequestLogin, ComAnswerLogin>(new() { Uid = "ann", Auth = "guess" }, _ => Assert.Fail(), reason => failure = reason);
        thief.Until(() => failure is not null);
        Assert.Equal(ResponseCode.ClientNotAuthorized, failure!.ErrorCode);
    }

    private (TestClient Client, int Id) Enter(string name, string location)
    {
        var client = Connect();
        ComAnswerLogin? answer = null;
        client.SendRequest<ComRequestLogin, ComAnswerLogin>(
            new() { Uid = name, Auth = "key of " + name, Name = name, LocationId = location }, reply => answer = reply, _ => Assert.Fail());
        client.Until(() => answer is not null);
        // The spawn request needs the id from the login answer, so the answer has to be awaited
        // first.
        client.SendCommand(new ComRequestSpawn { Position = new V3 { X = 3 }, UidHash = answer!.UidHash });
        client.Update();
        return (client, answer.UidHash);
    }

    private TestClient Connect() =>
        TestClient.Create(new MultiplayerCommandsRegistry(), $"ws://{_server.Address.Authority}/presence").Connect();
}
