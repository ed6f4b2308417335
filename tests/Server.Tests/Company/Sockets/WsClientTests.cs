/*
 * Tests the client side of the message connection against scripted or silent servers. A test gives
 * ScriptedServer a script for its connections, which often writes the raw bytes of the messages,
 * and drives a TestClient until the outcome shows. Script and test run at the same time and share
 * local variables. Two kinds of time are in play: the clock set through Now, and real time for the
 * response timeouts.
 */
using System.Net;
using System.Net.Sockets;
using System.Net.WebSockets;
using Murvel.Shared.Network;

namespace Murvel.Server.Tests.Company;

public class WsClientTests
{
    private readonly UshortBasedCommandRegistry _registry = new();

    public WsClientTests()
    {
        // The raw messages below carry these codes, while DictDto and code 7 stay unregistered,
        // which two tests rely on.
        _registry.Register<PlainObject>(1);
        _registry.Register<MyTestObject>(2);
    }

    [Fact]
    public async Task PairsRequestsWithTheirReplies()
    {
        var requests = new List<byte[]>();
        await using var server = await ScriptedServer.StartAsync(async socket =>
        {
            requests.Add(await ScriptedServer.ReceiveAsync(socket));
            requests.Add(await ScriptedServer.ReceiveAsync(socket));
            await ScriptedServer.SendAsync(socket, [2, 99, 0, 0, 0, 0x90]); // Nobody asked that.
            // The replies come in reverse order: this failure names request 1, and the answer
            // after it request 0. Pairing by order of arrival would run the callbacks that call
            // Assert.Fail.
            await ScriptedServer.SendAsync(socket, [4, 1, 0, 0, 0, 4, .. "full"u8, (byte)ResponseCode.ClanIsFull]);
            await ScriptedServer.SendAsync(socket, [2, 0, 0, 0, 0, 0x92, 0xA1, (byte)'a', 7]);
            await ScriptedServer.WaitForEndAsync(socket);
        });
        var client = TestClient.Create(_registry, server.Url).Connect();
        PlainObject? answer = null;
        WsClient.ResponseFailed? failure = null;
        client.SendRequest<MyTestObject, PlainObject>(new(), reply => answer = reply, _ => Assert.Fail());
        client.SendRequest<MyTestObject, PlainObject>(new(), _ => Assert.Fail(), reason => failure = reason);

        client.Until(() => answer is not null && failure is not null);
        // After the leading 2 come four bytes with the request number, 0 for the first and 1 for
        // the second, then the code of MyTestObject in two bytes, low byte first, and the body.
        Assert.Equal([2, 0, 0, 0, 0, 2, 0, 0x92, 0xC0, 0xC0], requests[0]);
        Assert.Equal([2, 1, 0, 0, 0], requests[1][..5]);
        Assert.Equal(("a", 7), (answer!.Value, answer.IntValue));
        Assert.Equal(new WsClient.ResponseFailed(ResponseCode.ClanIsFull, "full"), failure);
        Assert.Empty(client.Log);
        client.Disconnect();
        client.Until(() => !client.IsConnected);
    }

    [Fact]
    public async Task HandlesAllThatHasComeInOneUpdate()
    {
        var isSent = false;
        await using var server = await ScriptedServer.StartAsync(async socket =>
        {
            for (var i = 0; i < 100; i++)
                await ScriptedServer.SendAsync(socket, [1, 1, 0, 0x92, 0xA1, (byte)'a', 7]);
            Volatile.Write(ref isSent, true);
            await ScriptedServer.WaitForEndAsync(socket);
        });
        var (client, handled) = (TestClient.Create(_registry, server.Url), 0);
        // Set before Connect, because the server sends at once and the updates within Connect may
        // handle some messages already.
        client.SetCommandHandler<PlainObject>(_ => handled++);
        client.Connect();
        while (!Volatile.Read(ref isSent))
            await Task.Delay(10);

        var updates = 0;
        // The left side is true at each check and only counts. The first check comes before any
        // Update of this wait, so 20 checks mean at most 19 updates for messages that have piled
        // up.
        client.Until(() => updates++ >= 0 && handled == 100);
        Assert.InRange(updates, 1, 20);
    }

    [Fact]
    public void AServerThatTakesTheConnectionAndNeverAnswersIsGivenUp()
    {
        // The system completes the TCP connection for a listening socket though nobody accepts it,
        // but the WebSocket handshake gets no reply, so only a timeout can end the attempt.
        using var silent = new TcpListener(IPAddress.Loopback, 0);
        silent.Start();
        var client = TestClient.Create(_registry, $"ws://{silent.LocalEndpoint}/", responseSeconds: 0.5);
        bool? isConnected = null;
        client.OnConnectHandler = result => isConnected = result;
        client.StartConnection();
        client.Until(() => isConnected is not null);
        Assert.False(isConnected);
    }

    /// <summary>The pings alone keep a line to a silent server.</summary>
    [Fact]
    public async Task AConnectionThatNobodyDrivesIsLeft()
    {
        await using var server = await ScriptedServer.StartAsync(ScriptedServer.WaitForEndAsync);
        var client = TestClient.Create(_registry, server.Url).Connect();
        // Sixty steps of one second, each with an Update, keep the connection. The jump from 60 to
        // 76 leaves 16 seconds without one, and that ends it.
        for (var now = 1; now <= 60; now++)
        {
            client.Now = now;
            client.Update();
        }

        Assert.Equal(0, client.Disconnects);
        client.Now = 76;
        client.Until(() => client.Disconnects == 1);
    }

    [Fact]
    public async Task FailsTimedOutRequestsOneByOne()
    {
        await using var server = await ScriptedServer.StartAsync(ScriptedServer.WaitForEndAsync);
        var client = TestClient.Create(_registry, server.Url, responseSeconds: 4).Connect();
        var failures = new List<string>();
        for (var i = 0; i < 3; i++)
            client.SendRequest<PlainObject, PlainObject>(new(), _ => Assert.Fail(), failure => failures.Add(failure.Message));

        // Now stays at 0 here, so the 4 seconds run in real time. No Update is made meanwhile, and
        // all three requests are overdue when the driving starts.
        await Task.Delay(4500);
        // The check makes an Update of its own to measure what a single one does: at most one
        // failure. Until makes another between two checks, which isn't measured, so the count can
        // go from 1 to 3.
        client.Until(() =>
        {
            var before = failures.Count;
            client.Update();
            Assert.InRange(failures.Count - before, 0, 1);
            return failures.Count == 3;
        });
        Assert.Equal("Request timeout (was waiting for PlainObject)", failures[0]);
    }

    [Fact]
    public async Task ReceivesMessagesOfAnySizeAndSurvivesBadOnes()
    {
        var text = new string('x', 50_000);
        await using var server = await ScriptedServer.StartAsync(async socket =>
        {
            // Seven odd messages go ahead of the good one, but the log below has six lines, so one
            // of them is taken without a word.
            await socket.SendAsync("text"u8.ToArray(), WebSocketMessageType.Text, true, CancellationToken.None);
            await ScriptedServer.SendAsync(socket);
            await ScriptedServer.SendAsync(socket, 0);
            await ScriptedServer.SendAsync(socket, 1, 2);
            await ScriptedServer.SendAsync(socket, 1, 7, 0);
            await ScriptedServer.SendAsync(socket, 3);
            // Code 1 is registered, so this gets as far as the body, and no MessagePack value
            // starts with 0xC1.
            await ScriptedServer.SendAsync(socket, 1, 1, 0, 0xC1);
            var body = new MemoryStream([1, 1, 0, .. MessagePack.MessagePackSerializer.Serialize(new PlainObject { Value = text })]);
            var part = new byte[3000];
            // About 50,008 bytes go out in parts of 3000, which makes 17 frames. Only the last is
            // marked as the end, so the client has to join them into one message.
            while (await body.ReadAsync(part) is > 0 and var size)
                await socket.SendAsync(part.AsMemory(0, size), WebSocketMessageType.Binary, body.Position == body.Length, CancellationToken.None);
            await ScriptedServer.WaitForEndAsync(socket);
        });
        var client = TestClient.Create(_registry, server.Url).Connect();
        PlainObject? pushed = null;
        client.SetCommandHandler<PlainObject>(message => pushed = message);
        client.Until(() => pushed is not null);
        Assert.Equal(text, pushed!.Value);
        Assert.Collection(
            client.Log,
            line => Assert.Equal("Unsupported message type: Text", line),
            line => Assert.Equal("Message too small", line),
            line => Assert.Equal("Message too small", line),
            line => Assert.Equal("Unknown message code received: 7", line),
            line => Assert.Equal("Unknown control code 3", line),
            line => Assert.StartsWith("Error handling command Murvel.Shared.Network.PlainObject: ", line));
    }

    [Theory]
    [InlineData(false)] // Not registered.
    [InlineData(true)] // Larger than the send buffer.
    public async Task AMessageThatCannotBeSentEndsTheConnection(bool registered)
    {
        await using var server = await ScriptedServer.StartAsync(ScriptedServer.WaitForEndAsync);
        var client = TestClient.Create(_registry, server.Url).Connect();
        // 2000 characters exceed the send buffer of 1000 that TestClient asks for.
        client.SendCommand(registered ? new PlainObject { Value = new string('x', 2000) } : new DictDto());
        client.Until(() => client.Disconnects > 0);
        Assert.False(client.IsConnected);
        Assert.StartsWith($"Failed to send command {(registered ? "PlainObject" : "DictDto")}\n", client.Log[0]);
    }

    [Fact]
    public async Task WhatIsSentDuringItsOwnCloseIsNoError()
    {
        await using var server = await ScriptedServer.StartAsync(async socket =>
        {
            // The server doesn't look at the close for 200 ms, while the checks below go on
            // sending at each turn.
            await Task.Delay(200);
            await ScriptedServer.WaitForEndAsync(socket);
        });
        var client = TestClient.Create(_registry, server.Url).Connect();
        client.Disconnect();
        client.Until(() =>
        {
            client.SendCommand(new PlainObject());
            return client.Disconnects == 1;
        });
        Assert.Empty(client.Log);
    }

    [Fact]
    public async Task TellsOnceOfAConnectionThatEndsAndConnectsAgain()
    {
        var connections = 0;
        await using var server = await ScriptedServer.StartAsync(async socket =>
        {
            // The first connection is closed in good order, the second is dropped without a
            // closing handshake after one message, and the third is kept.
            if (++connections == 1)
                await socket.CloseAsync(WebSocketCloseStatus.NormalClosure, null, CancellationToken.None);
            else if (connections == 2)
            {
                await ScriptedServer.SendAsync(socket, 0);
                await Task.Delay(100);
                socket.Abort();
            }
            else
                await ScriptedServer.WaitForEndAsync(socket);
        });
        var client = TestClient.Create(_registry, server.Url);
        for (var ended = 1; ended <= 2; ended++)
        {
            client.StartConnection(); // It may end within the update that finds it connected.
            client.Until(() => client.Disconnects == ended);
            Assert.False(client.IsConnected);
        }

        client.Connect();
        client.Now = 5.1f;
        client.Until(() => connections == 3);
        client.Now = 30; // The owner didn't drive it for a while.
        client.Until(() => !client.IsConnected);
        Assert.Equal(3, client.Disconnects);
    }

    [Fact]
    public void TellsOfAFailedConnectAndOfADisconnectWithoutAConnection()
    {
        var client = TestClient.Create(_registry, "ws://127.0.0.1:1");
        bool? connected = null;
        client.OnConnectHandler = outcome => connected = outcome;
        client.StartConnection();
        client.Until(() => connected is not null);
        Assert.False(connected);
        Assert.StartsWith("Connection to ws://127.0.0.1:1 failed", client.Log[0]);

        client.Disconnect();
        // The failed attempt and this call together raise the event once, and no Update is needed
        // after the call.
        Assert.Equal(1, client.Disconnects);
    }
}
