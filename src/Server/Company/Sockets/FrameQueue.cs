using System.Threading.Channels;

namespace Murvel.Server.Company;

/// <summary>The frames that wait for one client, so that one that reads slowly holds nobody else up. Whoever falls too far behind is dropped.</summary>
/// <param name="largest">Bytes that may wait.</param>
/// <param name="drop">Ends the connection.</param>
public sealed class FrameQueue(int largest, SocketMemory memory, Action drop)
{
    /// <summary>Bytes that a frame takes beside its own, as long as it waits.</summary>
    private const int FrameOverhead = 64;

    private readonly Channel<byte[]> _frames = Channel.CreateUnbounded<byte[]>();
    private int _waiting;

    public void Add(byte[] frame)
    {
        var size = frame.Length + FrameOverhead;
        var waiting = Interlocked.Add(ref _waiting, size);
        if (!memory.Take(size, waiting) || waiting > largest)
            drop();
        else if (_frames.Writer.TryWrite(frame))
            return;
        Forget(frame);
    }

    /// <summary>Sends one after the other, until <see cref="Complete"/> or an error.</summary>
    public async Task SendAsync(Func<byte[], ValueTask> send, CancellationToken stop)
    {
        try
        {
            await foreach (var frame in _frames.Reader.ReadAllAsync(stop))
            {
                try
                {
                    await send(frame);
                }
                finally
                {
                    Forget(frame);
                }
            }
        }
        finally
        {
            Complete();
            while (_frames.Reader.TryRead(out var frame))
                Forget(frame);
        }
    }

    /// <summary>What waits still goes out.</summary>
    public void Complete() => _frames.Writer.TryComplete();

    private void Forget(byte[] frame)
    {
        Interlocked.Add(ref _waiting, -frame.Length - FrameOverhead);
        memory.GiveBack(frame.Length + FrameOverhead);
    }
}
