using System.Net;
using System.Threading.RateLimiting;

namespace Murvel.Server.Company;

/// <summary>How many connections there may be: so many in all, and few of one caller that haven't logged in.</summary>
public sealed class SocketPlaces(GameServerOptions options) : IDisposable
{
    private readonly ConcurrencyLimiter _sockets = new(new ConcurrencyLimiterOptions { PermitLimit = options.Sockets });

    private readonly PartitionedRateLimiter<IPAddress?> _waiting = PartitionedRateLimiter.Create((IPAddress? caller) =>
        RateLimitPartition.GetConcurrencyLimiter(Callers.NetworkOf(caller), network => new()
        {
            PermitLimit = network == Callers.NetworkOf(options.Proxy) ? options.Sockets : options.WaitingSockets, // It brings many callers.
        }));

    /// <summary>None if there are too many.</summary>
    public Place? TryTake(IPAddress? caller)
    {
        var place = new Place(_sockets.AttemptAcquire(), _waiting.AttemptAcquire(caller));
        if (place.IsTaken)
            return place;

        place.Dispose();
        return null;
    }

    public void Dispose()
    {
        _sockets.Dispose();
        _waiting.Dispose();
    }

    /// <summary>One connection's, until it is disposed.</summary>
    public sealed class Place(RateLimitLease socket, RateLimitLease waiting) : IDisposable
    {
        internal bool IsTaken => socket.IsAcquired && waiting.IsAcquired;

        /// <summary>To be called once the caller has logged in.</summary>
        public void Admit() => waiting.Dispose();

        public void Dispose()
        {
            waiting.Dispose();
            socket.Dispose();
        }
    }
}
