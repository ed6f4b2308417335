using System.Buffers.Binary;
using System.Net.Sockets;
using System.Threading.Channels;

namespace Murvel.Shared.Network.Dialog;

/// <summary>
/// The client's end of a TCP connection that carries whole messages, each behind its length in four bytes, the high one first. The
/// network is awaited on other threads; its owner hears of it in <see cref="Tick"/>.
/// </summary>
public sealed class FramedTcpClient(int maxMessageSize)
{
    public const int HeaderSize = sizeof(uint);

    /// <summary>Messages that wait for the owner; after that the server waits.</summary>
    private const int Backlog = 1024;

    private Link? _link;

    public Action? OnConnected { get; set; }

    public Action<ReadOnlyMemory<byte>>? OnData { get; set; }

    /// <summary>Is told why. Also called after a connect that failed, but not after <see cref="Disconnect"/>.</summary>
    public Action<string>? OnDisconnected { get; set; }

    public bool IsConnecting => _link is not null && !IsConnected;

    /// <summary>As far as the owner has been told.</summary>
    public bool IsConnected { get; private set; }

    /// <summary>Ends an earlier connection.</summary>
    /// <param name="host">A name or an address.</param>
    public void Connect(string host, int port)
    {
        Disconnect();
        _link = new Link(maxMessageSize);
        _ = _link.RunAsync(host, port);
    }

    public void Disconnect()
    {
        _link?.Stop();
        (_link, IsConnected) = (null, false);
    }

    /// <summary>False if the message is too large, or nobody is there.</summary>
    public bool Send(ReadOnlyMemory<byte> payload) => IsConnected && payload.Length <= maxMessageSize && _link!.Send(payload);

    /// <summary>Tells of what has happened, but of no more than so many events.</summary>
    public void Tick(int maxEvents)
    {
        for (var link = _link; maxEvents > 0 && link is not null && link == _link && link.Events.TryRead(out var happening); maxEvents--)
        {
            if (happening.Payload is { } payload)
            {
                OnData?.Invoke(payload);
            }
            else if (happening.EndReason is { } reason)
            {
                Disconnect();
                OnDisconnected?.Invoke(reason);
            }
            else
            {
                IsConnected = true;
                OnConnected?.Invoke();
            }
        }
    }

    private readonly record struct Happening(ReadOnlyMemory<byte>? Payload, string? EndReason);

    /// <summary>One connection. What it still tells after its end concerns nobody.</summary>
    private sealed class Link(int maxMessageSize)
    {
        private readonly Channel<Happening> _events = Channel.CreateBounded<Happening>(Backlog);
        private readonly Channel<ReadOnlyMemory<byte>> _outgoing = Channel.CreateUnbounded<ReadOnlyMemory<byte>>();
        private readonly CancellationTokenSource _stop = new();

        public ChannelReader<Happening> Events => _events.Reader;

        public void Stop() => _stop.Cancel();

        public bool Send(ReadOnlyMemory<byte> payload) => _outgoing.Writer.TryWrite(payload);

        public async Task RunAsync(string host, int port)
        {
            var (isConnected, reason) = (false, "the server closed the connection");
            try
            {
                using var client = new TcpClient { NoDelay = true };
                await client.ConnectAsync(host, port, _stop.Token).ConfigureAwait(false);
                isConnected = true;
                await _events.Writer.WriteAsync(default, _stop.Token).ConfigureAwait(false);
                var stream = client.GetStream();
                await await Task.WhenAny(ReceiveAsync(stream), SendAsync(stream)).ConfigureAwait(false);
            }
            catch (Exception e) when (e is SocketException or IOException or InvalidDataException or OperationCanceledException)
            {
                reason = isConnected ? e.Message : $"failed to connect to {host}:{port}: {e.Message}";
            }

            if (!_stop.IsCancellationRequested)
                await _events.Writer.WriteAsync(new Happening(null, reason)).ConfigureAwait(false);
            await _stop.CancelAsync().ConfigureAwait(false);
        }

        private async Task ReceiveAsync(NetworkStream stream)
        {
            var header = new byte[HeaderSize];
            while (await stream.ReadAtLeastAsync(header, HeaderSize, throwOnEndOfStream: false, _stop.Token).ConfigureAwait(false) == HeaderSize)
            {
                var length = BinaryPrimitives.ReadUInt32BigEndian(header);
                if (length == 0 || length > maxMessageSize)
                    throw new InvalidDataException($"a message of {length} bytes can't be");

                var payload = new byte[length];
                await stream.ReadExactlyAsync(payload, _stop.Token).ConfigureAwait(false);
                await _events.Writer.WriteAsync(new Happening(payload, null), _stop.Token).ConfigureAwait(false);
            }
        }

        private async Task SendAsync(NetworkStream stream)
        {
            await foreach (var payload in _outgoing.Reader.ReadAllAsync(_stop.Token).ConfigureAwait(false))
            {
                var frame = new byte[HeaderSize + payload.Length];
                BinaryPrimitives.WriteInt32BigEndian(frame, payload.Length);
                payload.CopyTo(frame.AsMemory(HeaderSize));
                await stream.WriteAsync(frame, _stop.Token).ConfigureAwait(false);
            }
        }
    }
}
