/*
 * Runs the websocket client over a fake page: the test class implements IPageSockets itself and
 * relays to a real ClientWebSocket. Calls from the client go down through Create, Connect and
 * Send; events come back as text of the form id|kind|payload through the receiver that SetReceiver
 * stored. The client reacts to them while client.Update is pumped, so the tests call it in their
 * wait loops. Setting _isDeaf cuts the server's messages off, which leaves requests open until a
 * test injects an event by hand.
 */
using System.Net.WebSockets;
using Murvel.Client.Core;
using Murvel.Shared.Network;
using Murvel.Shared.Network.Presence;

namespace Murvel.Client.Tests.Core;

/// <summary>The game in a web page, which lends it its websockets.</summary>
public sealed class PageSocketTests : IPageSockets
{
    private readonly ClientWebSocket _socket = new();
    private Action<string> _onWsEvent = null!;
    private string _url = "";

    /// <summary>The page hears the server, and doesn't pass it on.</summary>
    private bool _isDeaf;
    private int _sentCount;

    [Fact]
    public void MessagesGoByWayOfThePage()
    {
        using var play = PlaySession.AtHome();
        using var client = Connect(play);
        var answers = new List<string>();
        void Ask() => client.SendRequest<ComRequestLogin, ComAnswerLogin>(
            new() { Uid = "eve", Auth = "key of eve", LocationId = "fair" }, _ => answers.Add("ok"), failure => answers.Add(failure.Message));

        Ask();
        Until(() => answers.Count == 1);
        Assert.True(client.IsConnected);

        // Registers the error before the noise causes it: the payload that is no Base64 cannot be
        // decoded.
        play.ExpectError("Failed to decode websocket payload");
        (_isDeaf, _sentCount) = (true, 0);
        Ask();
        Ask();
        client.Update();
        Assert.Equal(2, _sentCount);
        // Create hands out id 1, so 7 is a foreign socket; the other texts are empty, undecodable,
        // malformed or a mere error. None of them may end the connection or answer the two open
        // requests.
        foreach (var noise in new[] { "", "7|message|AQID", "1|message|no Base64!", "one|close|", "1|close", "1|error|but it holds" })
            _onWsEvent(noise);
        play.Frames(5);
        Assert.True(client.IsConnected);
        // One close event fails both open requests, which takes answers from 1 to 3.
        _onWsEvent("1|close|");
        Until(() => answers.Count == 3);
        Assert.Equal(["ok", "Connection aborted", "Connection aborted"], answers);
        Assert.False(client.IsConnected);

        // Subscribed after the connection has ended, so a second announcement of the end would
        // show up as an extra entry behind the aborted request.
        client.OnDisconnect += () => answers.Add("told twice");
        Ask();
        client.Disconnect();
        Assert.Equal(["Connection aborted"], answers[3..]);

        void Until(Func<bool> condition) => play.UntilDone(() =>
        {
            client.Update();
            return condition();
        });
    }

    [Fact]
    public void AnAttemptThatIsGivenUpHasNoOutcome()
    {
        using var play = PlaySession.AtHome();
        using var client = Create(play);
        var told = new List<string>();
        client.OnConnectHandler += success => told.Add($"connected: {success}");
        client.OnDisconnect += () => told.Add("end");
        _isDeaf = true;
        client.StartConnection();
        // The page reports success, but Disconnect comes before the next Update, so the client
        // must not announce a connection.
        _onWsEvent("1|open|");
        client.Disconnect();
        client.Disconnect();
        for (var i = 0; i < 5; i++)
        {
            play.Frames(1);
            client.Update();
        }
        Assert.Equal(["end"], told);
        Assert.False(client.IsConnected);
    }

    void IPageSockets.SetReceiver(Action<string> onWsEvent) => _onWsEvent = onWsEvent;

    int IPageSockets.Create(string url)
    {
        _url = url;
        return 1;
    }

    /// <summary>
    /// A deaf page opens no socket at all; the test then plays the page's events itself.
    /// </summary>
    void IPageSockets.Connect(int socketId) => _ = _isDeaf ? Task.CompletedTask : ListenAsync();

    void IPageSockets.Send(int socketId, byte[] data, int length)
    {
        _sentCount++;
        // Only the first length bytes belong to the message, whatever the size of the array.
        _ = _socket.SendAsync(data.AsMemory(0, length), WebSocketMessageType.Binary, endOfMessage: true, CancellationToken.None);
    }

    void IPageSockets.Close(int socketId) => _socket.Abort();

    private IWebsocketClient Create(PlaySession play) => WebsocketClientFactory.Create(
        play.Stage, new MultiplayerCommandsRegistry(), $"ws://{play.ServerAddress.Authority}/presence", 5, 10, 1000, new WebglWsBridge(this));

    private IWebsocketClient Connect(PlaySession play)
    {
        var client = Create(play);
        var isConnected = false;
        client.OnConnectHandler += success => isConnected = success;
        client.StartConnection();
        play.UntilDone(() =>
        {
            client.Update();
            return isConnected;
        });
        return client;
    }

    private async Task ListenAsync()
    {
        _socket.Options.AddSubProtocol("Tls");
        await _socket.ConnectAsync(new Uri(_url), CancellationToken.None);
        _onWsEvent("1|open|");
        var buffer = new byte[4096];
        while (_socket.State == WebSocketState.Open)
        {
            var message = await _socket.ReceiveAsync(buffer, CancellationToken.None);
            // Messages are still received while deaf, then dropped, so they don't turn up later.
            if (!_isDeaf)
                _onWsEvent("1|message|" + Convert.ToBase64String(buffer, 0, message.Count));
        }
    }
}
