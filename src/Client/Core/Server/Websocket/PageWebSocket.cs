/*
 * Turns the page's event-driven socket into a WebSocket whose reads can be awaited. The
 * constructor creates the page's socket and registers it with the bridge, which from then on hands
 * its events to Receive. "open" completes the task that ConnectAsync waits for, and messages queue
 * in a channel that ReceiveAsync empties. Both a "close" event and Abort go through End, which
 * marks the socket closed, completes the channel and unregisters it.
 */
using System.Net.WebSockets;
using System.Threading.Channels;
using Murvel.Shared.Network;

namespace Murvel.Client.Core;

/// <summary>One websocket of the page, as the rest of the game knows them.</summary>
internal sealed class PageWebSocket : WebSocket
{
    private readonly WebglWsBridge _bridge;
    private readonly ILogger _logger;
    private readonly int _socketId;
    /// <summary>
    /// Continuations run asynchronously, as code that waits for the connection could otherwise run
    /// inside Receive, in the "close" case even before End.
    /// </summary>
    private readonly TaskCompletionSource _opened = new(TaskCreationOptions.RunContinuationsAsynchronously);
    private readonly Channel<byte[]> _received = Channel.CreateUnbounded<byte[]>();
    /// <summary>
    /// What is left of a message that was larger than the reader's buffer; while it is empty, the
    /// next read waits for a new message.
    /// </summary>
    private ReadOnlyMemory<byte> _rest;
    private WebSocketState _state = WebSocketState.Connecting;

    public PageWebSocket(WebglWsBridge bridge, string url, ILogger logger)
    {
        (_bridge, _logger, _socketId) = (bridge, logger, bridge.Page.Create(url));
        if (_socketId < 0)
        {
            logger.LogWarning("[WebglWsClient] bridge create failed");
            // Thrown before the bridge knows the socket, so there is nothing to unregister.
            throw new WebSocketException("no socket");
        }

        bridge.Add(_socketId, this);
    }

    public override WebSocketCloseStatus? CloseStatus => null;

    public override string? CloseStatusDescription => null;

    public override WebSocketState State => _state;

    public override string? SubProtocol => null;

    /// <summary>
    /// Throws a TimeoutException when patience runs out. That ends only the waiting: the page's
    /// socket stays until the caller disposes this one.
    /// </summary>
    public Task ConnectAsync(TimeSpan patience)
    {
        _bridge.Page.Connect(_socketId);
        return _opened.Task.WaitAsync(patience);
    }

    /// <summary>
    /// The page gets a copy of just the segment's bytes. The message type, endOfMessage and the
    /// token have no effect, so each call is a send of its own.
    /// </summary>
    public override Task SendAsync(ArraySegment<byte> buffer, WebSocketMessageType messageType, bool endOfMessage, CancellationToken cancellationToken)
    {
        _bridge.Page.Send(_socketId, buffer.ToArray(), buffer.Count);
        return Task.CompletedTask;
    }

    public override async Task<WebSocketReceiveResult> ReceiveAsync(ArraySegment<byte> buffer, CancellationToken cancellationToken)
    {
        if (_rest.IsEmpty)
        {
            // False only when End has completed the channel and the queue is empty, so messages
            // that came before the close are still read first.
            if (!await _received.Reader.WaitToReadAsync(cancellationToken))
                return new WebSocketReceiveResult(0, WebSocketMessageType.Close, endOfMessage: true);
            _received.Reader.TryRead(out var message);
            _rest = message;
        }

        // A message of 10 bytes read with a buffer of 4 comes as 4, 4 and 2 bytes, and only the
        // last part has endOfMessage set.
        var part = _rest[..Math.Min(_rest.Length, buffer.Count)];
        part.CopyTo(buffer);
        _rest = _rest[part.Length..];
        return new WebSocketReceiveResult(part.Length, WebSocketMessageType.Binary, endOfMessage: _rest.IsEmpty);
    }

    public override Task CloseAsync(WebSocketCloseStatus closeStatus, string? statusDescription, CancellationToken cancellationToken)
    {
        Abort();
        return Task.CompletedTask;
    }

    public override Task CloseOutputAsync(WebSocketCloseStatus closeStatus, string? statusDescription, CancellationToken cancellationToken) =>
        CloseAsync(closeStatus, statusDescription, cancellationToken);

    public override void Abort()
    {
        if (_state == WebSocketState.Closed)
            return;
        // Unregisters before the page closes its socket, so a "close" event that follows finds no
        // receiver.
        End();
        _bridge.Page.Close(_socketId);
    }

    public override void Dispose() => Abort();

    /// <summary>An error ends only an attempt to connect; a connection that is lost is closed, too.</summary>
    internal void Receive(string type, string payload)
    {
        switch (type)
        {
            case "open":
                _state = WebSocketState.Open;
                _opened.TrySetResult();
                break;
            case "close":
                _opened.TrySetException(new WebSocketException("closed"));
                End();
                break;
            // An empty or undecodable payload fails this test and isn't caught by the last case
            // either, so it is dropped.
            case "message" when Decode(payload) is { Length: > 0 } message:
                _received.Writer.TryWrite(message);
                break;
            // Also takes unknown words. After "open" the exception has no effect, as the task is
            // already complete.
            case not "message":
                _logger.LogWarning("[WebglWsClient] websocket error: " + payload);
                _opened.TrySetException(new WebSocketException(payload));
                break;
        }
    }

    private byte[] Decode(string payload)
    {
        try
        {
            return Convert.FromBase64String(payload);
        }
        catch (FormatException e)
        {
            _logger.LogException("Failed to decode websocket payload", e);
            return [];
        }
    }

    private void End()
    {
        _state = WebSocketState.Closed;
        _received.Writer.TryComplete();
        _bridge.Remove(_socketId);
    }
}
