using System.Net.WebSockets;
using MessagePack;
using Murvel.Shared.Network;

namespace Murvel.Server.Company;

/// <summary>The server's end of a framed message connection.</summary>
/// <param name="largestBacklog">Bytes that may wait for the client.</param>
public sealed class MessageSocket(WebSocket socket, UshortBasedCommandRegistry registry, int largestBacklog, SocketMemory memory)
{
    private const int LargestMessage = 32 * 1024;

    private const int NonceSize = sizeof(uint);

    private static readonly byte[] Pong = [WsHandlerControlCodes.Ping];

    private static readonly TimeSpan CloseTime = TimeSpan.FromSeconds(5);

    private readonly FrameQueue _outgoing = new(largestBacklog, memory, socket.Abort);
    private readonly TrafficAllowance _traffic = new();

    /// <summary>Hands every message to the handler, with the nonce if it awaits a reply, until either side closes.</summary>
    /// <param name="handle">Throws an <see cref="InvalidDataException"/> for a message that ends the connection.</param>
    public async Task RunAsync(Func<object, uint?, ValueTask> handle, CancellationToken stop)
    {
        using var ended = CancellationTokenSource.CreateLinkedTokenSource(stop);
        var sending = SendQueueAsync(ended.Token);
        try
        {
            var status = await ReceiveAllAsync(handle, ended.Token);

            ended.CancelAfter(CloseTime); // The client may not read any more.
            await socket.CloseOutputAsync(status, null, ended.Token);
        }
        catch (Exception e) when (e is WebSocketException or OperationCanceledException)
        {
            // The client is gone, or the server stops.
        }
        finally
        {
            await ended.CancelAsync();
            await sending;
        }
    }

    /// <summary>Ends the connection at once.</summary>
    public void Abort() => socket.Abort();

    public void Push(object message) => Enqueue(Pack(message));

    /// <summary>A message as it is sent, which is the same for all clients of a kind of connection.</summary>
    public byte[] Pack(object message) => Write(WsHandlerControlCodes.Payload, writer =>
    {
        registry.WriteCode(writer.BaseStream, registry.GetCode(message.GetType()));
        registry.Serialize(message, writer.BaseStream);
    });

    /// <param name="frame">From <see cref="Pack"/>.</param>
    public void Enqueue(byte[] frame) => _outgoing.Add(frame);

    public void Answer(uint nonce, object message) => Enqueue(Write(WsHandlerControlCodes.Pair, writer =>
    {
        writer.Write(nonce);
        writer.Flush();
        registry.Serialize(message, writer.BaseStream);
    }));

    public void Fail(uint nonce, ResponseCode code, string text) => Enqueue(Write(WsHandlerControlCodes.PairError, writer =>
    {
        writer.Write(nonce);
        writer.Write(text);
        writer.Write((byte)code);
    }));

    /// <returns>Why the connection ends.</returns>
    private async Task<WebSocketCloseStatus> ReceiveAllAsync(Func<object, uint?, ValueTask> handle, CancellationToken stop)
    {
        try
        {
            while (await ReceiveAsync(stop) is { } frame)
            {
                if (!_traffic.TrySpend(frame.Length))
                    return WebSocketCloseStatus.PolicyViolation;
                if (!TryRead(frame, out var message, out var nonce))
                    return WebSocketCloseStatus.InvalidPayloadData;
                if (message is not null)
                    await handle(message, nonce);
            }

            return WebSocketCloseStatus.NormalClosure;
        }
        catch (InvalidDataException)
        {
            return WebSocketCloseStatus.InvalidPayloadData;
        }
    }

    private static byte[] Write(byte control, Action<BinaryWriter> write)
    {
        var frame = new MemoryStream();
        using (var writer = new BinaryWriter(frame))
        {
            frame.WriteByte(control);
            write(writer);
        }

        return frame.ToArray();
    }

    /// <summary>False for a frame that makes no sense. A ping is answered here, and gives no message.</summary>
    private bool TryRead(ReadOnlyMemory<byte> frame, out object? message, out uint? nonce)
    {
        (message, nonce) = (null, null);
        try
        {
            switch (frame.Span[0])
            {
                case WsHandlerControlCodes.Ping:
                    Enqueue(Pong);
                    return true;
                case WsHandlerControlCodes.Payload:
                    frame = frame[1..];
                    break;
                case WsHandlerControlCodes.Pair:
                    nonce = BitConverter.ToUInt32(frame.Span[1..]);
                    frame = frame[(1 + NonceSize)..];
                    break;
                default:
                    return true;
            }

            message = registry.Deserialize(registry.ReadCode(frame.Span), frame[sizeof(ushort)..]);
            return true;
        }
        catch (Exception e) when (e is ArgumentException or KeyNotFoundException or MessagePackSerializationException)
        {
            return false;
        }
    }

    private async Task<ReadOnlyMemory<byte>?> ReceiveAsync(CancellationToken stop)
    {
        var message = new MemoryStream();
        var buffer = new byte[4096];
        while (true)
        {
            var part = await socket.ReceiveAsync(buffer.AsMemory(), stop);
            if (part.MessageType != WebSocketMessageType.Binary)
                return null;
            if (message.Length + part.Count > LargestMessage)
                throw new InvalidDataException("The message is too large.");

            message.Write(buffer, 0, part.Count);
            if (part.EndOfMessage && message.Length > 0)
                return message.ToArray();
        }
    }

    private async Task SendQueueAsync(CancellationToken stop)
    {
        try
        {
            await _outgoing.SendAsync(frame => socket.SendAsync(frame.AsMemory(), WebSocketMessageType.Binary, endOfMessage: true, stop), stop);
        }
        catch (Exception e) when (e is WebSocketException or OperationCanceledException or ObjectDisposedException)
        {
            // The receiving side ends the connection.
        }
    }
}
