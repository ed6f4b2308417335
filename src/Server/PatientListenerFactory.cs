/*
 * Wraps the socket transport so that a connection needs two permits: one of a total that all
 * listeners share, and one of its caller's network. The first is awaited before the socket
 * accepts, the second is tried afterwards, when the address is known. Both return when the
 * connection's ConnectionClosed fires.
 */
using System.Net;
using System.Threading.RateLimiting;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Server.Kestrel.Transport.Sockets;

namespace Murvel.Server;

/// <summary>
/// Takes a connection only while there is a file for it; the others wait in the system's queue. A limit that refuses connections has to
/// take them first, and a flood comes faster than they are closed. One caller holds only a share of them.
/// </summary>
/// <param name="mostOfCaller">Connections of one address.</param>
/// <param name="proxy">Brings the connections of many.</param>
internal sealed class PatientListenerFactory(SocketTransportFactory sockets, int mostConnections, int mostOfCaller, IPAddress? proxy)
    : IConnectionListenerFactory
{
    /// <summary>
    /// Belongs to the factory, not to a listener: endpoints bound through it draw on the same
    /// total.
    /// </summary>
    private readonly SemaphoreSlim _free = new(mostConnections);

    /// <summary>
    /// The proxy's network has no limit of its own, since many players share it, but its
    /// connections still count towards the total.
    /// </summary>
    private readonly PartitionedRateLimiter<string> _callers = PartitionedRateLimiter.Create((string network) =>
        network == Callers.NetworkOf(proxy)
            ? RateLimitPartition.GetNoLimiter(network)
            : RateLimitPartition.GetConcurrencyLimiter(network, _ => new() { PermitLimit = mostOfCaller }));

    public async ValueTask<IConnectionListener> BindAsync(EndPoint endpoint, CancellationToken cancellationToken = default) =>
        new Listener(await sockets.BindAsync(endpoint, cancellationToken), _free, _callers);

    private sealed class Listener(IConnectionListener sockets, SemaphoreSlim free, PartitionedRateLimiter<string> callers)
        : IConnectionListener
    {
        private readonly CancellationTokenSource _unbound = new();

        public EndPoint EndPoint => sockets.EndPoint;

        public async ValueTask<ConnectionContext?> AcceptAsync(CancellationToken cancellationToken = default)
        {
            // A caller over its share costs only its own connection: the loop drops that and takes
            // the next. Null ends the loop and tells the server that this listener is done.
            while (await AcceptNextAsync(cancellationToken) is { } connection)
            {
                var place = callers.AttemptAcquire(Callers.NetworkOf((connection.RemoteEndPoint as IPEndPoint)?.Address));
                if (place.IsAcquired)
                {
                    connection.ConnectionClosed.Register(place.Dispose);
                    return connection;
                }

                connection.Abort();
                await connection.DisposeAsync();
            }

            return null;
        }

        public async ValueTask UnbindAsync(CancellationToken cancellationToken = default)
        {
            // Wakes an accept that is waiting for a free permit; closing the socket alone wouldn't
            // reach it, as it isn't listening there yet.
            await _unbound.CancelAsync();
            await sockets.UnbindAsync(cancellationToken);
        }

        public ValueTask DisposeAsync() => sockets.DisposeAsync();

        private async ValueTask<ConnectionContext?> AcceptNextAsync(CancellationToken cancellationToken)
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
                // No connection came, by null or by an exception, so nothing would ever give the
                // permit back.
                if (connection is null)
                    free.Release();
            }

            // From here the connection owns the permit, also when AcceptAsync turns it away. With
            // a total of 2 and two open, the third accept waits until one closes.
            connection?.ConnectionClosed.Register(() => free.Release());
            return connection;
        }
    }
}
