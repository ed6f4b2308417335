/*
 * Opens the websocket, turns commands into binary frames, gathers incoming parts into whole
 * messages and closes the connection. The client's update starts the sends and receives through
 * the update context and keeps their tasks in fields; it starts a send or a receive only when the
 * one before has ended, which lets each direction reuse one buffer. A new connection first clears
 * those tasks, the send queue and the pending requests. Failures of a send lead to a disconnect,
 * while faults left in the tasks are logged by a later update.
 */
using System.Net.WebSockets;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Network;

/// <content>The socket: connecting, closing, and one frame at a time each way.</content>
public partial class WsClient
{
    private const double BufferExpandFactor = 2.0;
    private const string SubProtocol = "Tls";

    private readonly MemoryStreamNotExpandable _sendBufferStream;

    private WebSocket? _clientWebSocket;
    private CancellationTokenSource _cancellation = new();
    /// <summary>
    /// A received message is a view into this array, not a copy, so it must be handled before the
    /// next receive starts to overwrite it.
    /// </summary>
    private byte[] _receiveBuffer = new byte[4096];
    private Task<ReadOnlyMemory<byte>?>? _receiveTask;
    private Task? _sendTask;
    private Task? _connectionTask;
    private Task? _disconnectAsync;

    /// <summary>
    /// True only while the close runs, whereas HasBegunToClose stays true after it has finished.
    /// </summary>
    private bool IsClosing => _disconnectAsync is { IsCompleted: false };

    /// <summary>What ends after the close of its connection is no news.</summary>
    private bool HasBegunToClose => _disconnectAsync is not null;

    private async Task ConnectAsync()
    {
        _cancellation.Dispose();
        _cancellation = new CancellationTokenSource();
        // Runs before the first await, so commands queued before StartConnection are dropped,
        // while those queued after it returns are kept.
        ResetState();

        try
        {
            _clientWebSocket = await OpenSocketAsync(_connectionString);
            IsConnected = true;
            // Without this the time before the connection would count as inactivity: with a ping
            // interval of 5 and both fields at 0, an update at time 100 is past 0 + 3 * 5 and
            // would disconnect.
            _lastActivityTimeSeconds = _lastPingTimeSeconds = Now;
        }
        catch (Exception e)
        {
            IsConnected = false;
            _logger.LogException($"Connection to {_connectionString} failed", e);
        }

        // Reached after success and failure alike, with IsConnected already set for the handler to
        // read.
        OnConnectHandler?.Invoke(IsConnected);
    }

    /// <summary>Connects by the system's own websockets, unless a build has others.</summary>
    protected virtual async Task<WebSocket> OpenSocketAsync(string url)
    {
        var socket = new ClientWebSocket();
        // Turns off the socket's own keep-alive; PingStep queues the client's ping frames instead.
        socket.Options.KeepAliveInterval = Timeout.InfiniteTimeSpan;
        socket.Options.AddSubProtocol(SubProtocol);
        socket.Options.SetBuffer(_receiveBuffer.Length, _sendBufferStream.MemoryStream.Capacity);
        try
        {
            // A server that is just ending takes the connection and never answers.
            using var patience = new CancellationTokenSource(_pairResponseTimeout);
            await socket.ConnectAsync(new Uri(url), patience.Token);
            return socket;
        }
        catch
        {
            // The caller never gets this socket when connecting fails, so it has to be released
            // here.
            socket.Dispose();
            throw;
        }
    }

    private void ResetState()
    {
        _clientWebSocket = null;
        _receiveTask = null;
        _sendTask = null;
        _connectionTask = null;
        _disconnectAsync = null;
        _commandsSendQueue.Clear();
        ForgetRequests();
    }

    /// <summary>A close by both sides at once, or a send that fails meanwhile, is still one disconnect.</summary>
    private Task DisconnectAsync() =>
        IsClosing ? _disconnectAsync! : _disconnectAsync = CloseAsync();

    private async Task CloseAsync()
    {
        var socket = _clientWebSocket;
        try
        {
            // The closing handshake is possible only in these two states; in others the socket is
            // just disposed below.
            if (IsConnected && socket is { State: WebSocketState.Open or WebSocketState.CloseReceived })
            {
                // A peer that is gone never confirms the close.
                using var patience = new CancellationTokenSource(_pairResponseTimeout);
                await socket.CloseAsync(WebSocketCloseStatus.NormalClosure, "Explicit disconnect", patience.Token);
            }
        }
        finally
        {
            // Runs even when the handshake fails or times out. IsConnected is cleared first, so
            // that OnDisconnect sees the connection as down.
            socket?.Dispose();
            IsConnected = false;
            OnDisconnect?.Invoke();
        }
    }

    private async Task SendAsync(object command)
    {
        if (ReferenceEquals(command, _pingCommand) && !SendsPings)
            return;

        try
        {
            // The ping is recognised by reference and is already a whole one-byte frame;
            // BuildFrame would look up a message code for its array type.
            var frame = ReferenceEquals(command, _pingCommand) ? _pingCommand : BuildFrame(command);
            await _clientWebSocket!.SendAsync(frame, WebSocketMessageType.Binary, endOfMessage: true, _cancellation.Token);
        }
        catch (Exception) when (HasBegunToClose)
        {
            // It was under way when the close began.
        }
        catch (Exception e)
        {
            // A paired request is unwrapped, so that the log names the message and not the
            // wrapper.
            var what = command is Request request ? request.Command : command;
            var name = ReferenceEquals(what, _pingCommand) ? "ping" : $"command {what.GetType().Name}";
            _logger.LogException($"Failed to send {name}\n", e);
            await DisconnectAsync();
        }
    }

    /// <summary>
    /// Writes the control byte, for a request its four-byte nonce, then the two-byte code and the
    /// body. A one-way ComMove (code 4) starts with 1, 4, 0; a request with nonce 7 starts with 2,
    /// 7, 0, 0, 0 on a little-endian machine, the order in which ProcessPairReply reads the nonce.
    /// </summary>
    private ArraySegment<byte> BuildFrame(object command)
    {
        _sendBufferStream.Reset();
        var stream = _sendBufferStream.MemoryStream;
        var message = command;
        if (command is Request request)
        {
            message = request.Command;
            stream.WriteByte(WsHandlerControlCodes.Pair);
            stream.Write(BitConverter.GetBytes(request.Nonce));
        }
        else
        {
            stream.WriteByte(WsHandlerControlCodes.Payload);
        }

        _commandsRegistry.WriteCode(stream, _commandsRegistry.GetCode(message.GetType()));
        _commandsRegistry.Serialize(message, stream);
        return _sendBufferStream.AsArraySegment();
    }

    /// <summary>One whole message, or nothing when the connection ends or the message is no binary one.</summary>
    private async Task<ReadOnlyMemory<byte>?> ReceiveAsync()
    {
        try
        {
            return await ReceiveMessageAsync(_clientWebSocket!);
        }
        catch (WebSocketException e) when (e.WebSocketErrorCode == WebSocketError.ConnectionClosedPrematurely)
        {
            // The peer went away without a close frame, so the disconnect has to be started from
            // here.
            if (!HasBegunToClose)
                await DisconnectAsync();
            return null;
        }
        catch (WebSocketException e) when (e.WebSocketErrorCode == WebSocketError.InvalidState)
        {
            // The socket can't receive in its present state; null makes ReceiveStep stop for this
            // update.
            return null;
        }
        catch (WebSocketException e)
        {
            // Faults the task, for CollectFailedTasks to log with the socket's error code.
            throw new IOException($"Web socket receive failed: {e.WebSocketErrorCode}", e);
        }
    }

    private async Task<ReadOnlyMemory<byte>?> ReceiveMessageAsync(WebSocket socket)
    {
        for (var offset = 0; ;)
        {
            var part = await socket.ReceiveAsync(_receiveBuffer.AsMemory(offset), _cancellation.Token);
            switch (part.MessageType)
            {
                case WebSocketMessageType.Text:
                    _logger.LogError($"Unsupported message type: {part.MessageType}");
                    return null;
                case WebSocketMessageType.Close:
                    // Starts the close without waiting for it, so that this receive can end.
                    if (!HasBegunToClose)
                        Disconnect();
                    return null;
            }

            offset += part.Count;
            if (part.EndOfMessage)
                return _receiveBuffer.AsMemory(0, offset);

            // A full buffer would leave no room for the next part. For 5000 bytes the first 4096
            // fill it, it grows to 8192 with its content kept, and the other 904 go in from offset
            // 4096.
            if (offset == _receiveBuffer.Length)
                Array.Resize(ref _receiveBuffer, (int)(_receiveBuffer.Length * BufferExpandFactor));
        }
    }

    /// <summary>
    /// Clears each faulted task, so that it is handled once. A cancelled task isn't faulted, so a
    /// receive stopped by the cancellation isn't logged as an error.
    /// </summary>
    private void CollectFailedTasks()
    {
        Collect(ref _sendTask, "Error during sending command: ");
        Collect(ref _connectionTask, "Error during connection: ");
        if (_receiveTask is { IsFaulted: true })
        {
            _logger.LogException("Error during receiving command: ", _receiveTask.Exception!.InnerException!);
            _receiveTask = null;
        }

        if (_disconnectAsync is { IsFaulted: true })
            _disconnectAsync = null;
    }

    private void Collect(ref Task? task, string message)
    {
        if (task is not { IsFaulted: true })
            return;

        _logger.LogException(message, task.Exception!.InnerException!);
        task = null;
    }
}
