/*
 * Carries messages both ways over one WebSocket. RunAsync reads frames and passes them through
 * Process to the handler, one after another, while SendQueueAsync alone writes to the socket from
 * the queue. Push, Answer and Fail only build a frame and queue it, so they return without waiting
 * for the client. Both loops share one cancellation, and RunAsync returns only when both have
 * ended.
 */
using System.Net.WebSockets;
using System.Threading.Channels;
using Murvel.Shared.Network;

namespace Murvel.Server.Sockets;

/// <summary>
/// The server's end of a framed message connection. Frames are queued, so that a client that reads slowly holds nobody else up;
/// one that falls too far behind is dropped.
/// </summary>
public sealed class MessageSocket(WebSocket socket, UshortBasedCommandRegistry registry)
{
    private const int LongestQueue = 1024;
    private const int LargestMessage = 1024 * 1024;
    private const int NonceSize = sizeof(uint);

    /// <summary>
    /// TryWrite returns false once 1024 frames wait here, and Enqueue takes that as the sign to
    /// abort the socket.
    /// </summary>
    private readonly Channel<byte[]> _outgoing = Channel.CreateBounded<byte[]>(LongestQueue);

    /// <summary>Hands every message to the handler, with the nonce if it awaits a reply, until either side closes.</summary>
    public async Task RunAsync(Action<object, uint?> handle, CancellationToken stop)
    {
        using var ended = CancellationTokenSource.CreateLinkedTokenSource(stop);
        var sending = SendQueueAsync(ended.Token);
        try
        {
            // Null means a close, a message that isn't binary, or one that is too large; each ends
            // the loop and leads to the closing handshake.
            while (await ReceiveAsync(ended.Token) is { } frame)
                Process(frame, handle);
            await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, CancellationToken.None);
        }
        catch (Exception e) when (e is WebSocketException or OperationCanceledException)
        {
            // The client is gone, or the server stops.
        }
        finally
        {
            // The queue is never completed, so only this ends a sender that waits for the next
            // frame. Awaiting it afterwards keeps the caller from disposing the socket under a
            // running send.
            await ended.CancelAsync();
            await sending;
        }
    }

    public void Push(object message) => Enqueue(WsHandlerControlCodes.Payload, writer =>
    {
        registry.WriteCode(writer.BaseStream, registry.GetCode(message.GetType()));
        registry.Serialize(message, writer.BaseStream);
    });

    public void Answer(uint nonce, object message) => Enqueue(WsHandlerControlCodes.Pair, writer =>
    {
        writer.Write(nonce);
        // The message goes to the stream beneath the writer, so the nonce has to be there first.
        writer.Flush();
        registry.Serialize(message, writer.BaseStream);
    });

    public void Fail(uint nonce, ResponseCode code, string text) => Enqueue(WsHandlerControlCodes.PairError, writer =>
    {
        writer.Write(nonce);
        writer.Write(text);
        writer.Write((byte)code);
    });

    private void Enqueue(byte control, Action<BinaryWriter> write)
    {
        var frame = new MemoryStream();
        using (var writer = new BinaryWriter(frame))
        {
            frame.WriteByte(control);
            write(writer);
        }

        // ToArray still works on a MemoryStream that the writer has closed.
        if (!_outgoing.Writer.TryWrite(frame.ToArray()))
            socket.Abort();
    }

    private void Process(ReadOnlyMemory<byte> frame, Action<object, uint?> handle)
    {
        uint? nonce = null;
        // ReceiveAsync returns no empty frame, so the first byte exists.
        switch (frame.Span[0])
        {
            case WsHandlerControlCodes.Ping:
                Enqueue(WsHandlerControlCodes.Ping, _ => { });
                return;
            case WsHandlerControlCodes.Payload:
                frame = frame[1..];
                break;
            case WsHandlerControlCodes.Pair:
                nonce = BitConverter.ToUInt32(frame.Span[1..]);
                // Cuts the control byte and four bytes of nonce, so that the command code is at
                // the front in both cases. Of a 20-byte frame, 15 remain: 2 of code and 13 of
                // body.
                frame = frame[(1 + NonceSize)..];
                break;
            default:
                return;
        }

        if (registry.Deserialize(registry.ReadCode(frame.Span), frame[sizeof(ushort)..]) is { } message)
            handle(message, nonce);
    }

    private async Task<ReadOnlyMemory<byte>?> ReceiveAsync(CancellationToken stop)
    {
        var message = new MemoryStream();
        var buffer = new byte[4096];
        while (true)
        {
            var part = await socket.ReceiveAsync(buffer.AsMemory(), stop);
            // Checked before the part is stored, so memory stays bounded: exactly 1,048,576 bytes
            // pass, one more ends the connection.
            if (part.MessageType != WebSocketMessageType.Binary || message.Length + part.Count > LargestMessage)
                return null;

            message.Write(buffer, 0, part.Count);
            if (part.EndOfMessage && message.Length > 0)
                return message.ToArray();
        }
    }

    private async Task SendQueueAsync(CancellationToken stop)
    {
        try
        {
            await foreach (var frame in _outgoing.Reader.ReadAllAsync(stop))
                await socket.SendAsync(frame, WebSocketMessageType.Binary, endOfMessage: true, stop);
        }
        catch (Exception e) when (e is WebSocketException or OperationCanceledException or ObjectDisposedException)
        {
            // The receiving side ends the connection.
        }
    }
}
