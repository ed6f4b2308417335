using System.Buffers.Binary;
using Microsoft.AspNetCore.Connections;
using Murvel.Shared.Network;
using Murvel.Shared.Network.Chat;
using Murvel.Shared.Network.Dialog;

namespace Murvel.Server.Company;

/// <summary>
/// The server's end of a chat connection, on which each message stands behind its length.
/// </summary>
public sealed class ChatSocket(ConnectionContext connection, SocketMemory memory)
{
    /// <summary>Bytes. A client ends its connection when a larger message comes.</summary>
    public const int LargestMessage = 16_384;

    /// <summary>Bytes that wait for a client.</summary>
    private const int LargestBacklog = 256 * 1024;

    private const int HeaderSize = sizeof(uint);

    /// <summary>A client that hears nothing for much longer looks for another connection.</summary>
    private static readonly TimeSpan PingTime = TimeSpan.FromSeconds(15);

    private static readonly ContractModel Model = new();

    private readonly FrameQueue _outgoing = new(LargestBacklog, memory, connection.Abort);
    private readonly TrafficAllowance _traffic = new();

    /// <summary>A message as it is sent, for one that goes to many.</summary>
    public static byte[] Encode(BaseMessage message)
    {
        var payload = message.Serialize(Model);
        if (payload.Count > LargestMessage)
            throw new ArgumentException($"{message.GetType().Name} has {payload.Count} bytes.");

        var frame = new byte[HeaderSize + payload.Count];
        BinaryPrimitives.WriteInt32BigEndian(frame, payload.Count);
        payload.CopyTo(frame, HeaderSize);
        return frame;
    }

    /// <summary>Hands every message to the handler, until either side ends the connection.</summary>
    /// <param name="handle">Throws an <see cref="InvalidDataException"/> for a message that ends it.</param>
    public async Task RunAsync(Func<BaseMessage, ValueTask> handle, CancellationToken stop)
    {
        using var ended = CancellationTokenSource.CreateLinkedTokenSource(stop, connection.ConnectionClosed);
        var sending = Task.WhenAll(SendQueueAsync(ended.Token), PingAsync(ended.Token));
        try
        {
            while (await ReceiveAsync(ended.Token) is { } message)
                await handle(message);
        }
        catch (Exception e) when (e is IOException or InvalidDataException or OperationCanceledException or ConnectionAbortedException)
        {
            // The client is gone or sends nonsense, or the server stops.
        }
        finally
        {
            _outgoing.Complete(); // What was said last still goes out.
            ended.CancelAfter(TimeSpan.FromSeconds(1));
            await sending;
        }
    }

    public void Send(BaseMessage message) => Send(Encode(message));

    /// <param name="frame">Made by <see cref="Encode"/>.</param>
    public void Send(byte[] frame) => _outgoing.Add(frame);

    public void Abort() => connection.Abort();

    private async Task<BaseMessage?> ReceiveAsync(CancellationToken stop)
    {
        var input = connection.Transport.Input.AsStream(leaveOpen: true);
        var header = new byte[HeaderSize];
        if (await input.ReadAtLeastAsync(header, HeaderSize, throwOnEndOfStream: false, stop) < HeaderSize)
            return null;

        var length = BinaryPrimitives.ReadUInt32BigEndian(header);
        if (length is 0 or > LargestMessage || !_traffic.TrySpend((int)length))
            throw new InvalidDataException("No client of the game sends this.");

        var payload = new byte[length];
        await input.ReadExactlyAsync(payload, stop);
        return new ReadOnlyMemory<byte>(payload).Deserialize(Model);
    }

    private async Task SendQueueAsync(CancellationToken stop)
    {
        try
        {
            await _outgoing.SendAsync(async frame => await connection.Transport.Output.WriteAsync(frame, stop), stop);
        }
        catch (Exception e) when (e is IOException or OperationCanceledException or InvalidOperationException or ConnectionAbortedException)
        {
            // The receiving side ends the connection.
        }
    }

    private async Task PingAsync(CancellationToken stop)
    {
        using var timer = new PeriodicTimer(PingTime);
        try
        {
            while (await timer.WaitForNextTickAsync(stop))
                Send(new NetworkPingMessage { Tick = Environment.TickCount64 });
        }
        catch (OperationCanceledException)
        {
            // The connection has ended.
        }
    }
}
