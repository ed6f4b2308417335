using System.Net;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Server.Kestrel.Transport.Sockets;

namespace Murvel.Server;

/// <summary>
/// Takes a connection only while there is a file for it; the others wait in the system's queue. A limit that refuses connections has to
/// take them first, and a flood comes faster than they are closed.
/// </summary>
internal sealed class PatientListenerFactory(SocketTransportFactory sockets, int mostConnections) : IConnectionListenerFactory
{
    private readonly SemaphoreSlim _free = new(mostConnections);

    public async ValueTask<IConnectionListener> BindAsync(EndPoint endpoint, CancellationToken cancellationToken = default) =>
        new Listener(await sockets.BindAsync(endpoint, cancellationToken), _free);

    private sealed class Listener(IConnectionListener sockets, SemaphoreSlim free) : IConnectionListener
    {
        private readonly CancellationTokenSource _unbound = new();

        public EndPoint EndPoint => sockets.EndPoint;

        public async ValueTask<ConnectionContext?> AcceptAsync(CancellationToken cancellationToken = default)
        {
            try
            {
                await free.WaitAsync(_unbound.Token);
            }
            catch (OperationCanceledException)
            {
                return null;
            }

            ConnectionContext? connection = null;
            try
            {
                connection = await sockets.AcceptAsync(cancellationToken);
            }
            finally
            {
                if (connection is null)
                    free.Release();
            }

            connection?.ConnectionClosed.Register(() => free.Release());
            return connection;
        }

        public async ValueTask UnbindAsync(CancellationToken cancellationToken = default)
        {
            await _unbound.CancelAsync();
            await sockets.UnbindAsync(cancellationToken);
        }

        public ValueTask DisposeAsync() => sockets.DisposeAsync();
    }
}
