using System.Threading.RateLimiting;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.AspNetCore.Server.Kestrel.Core.Features;

namespace Murvel.Server.Core;

/// <summary>
/// Keeps down how many replies of megabytes are in memory: one of each account, some of each network, and so many in all. The others
/// wait, and whoever doesn't read is cut off.
/// </summary>
internal sealed class LargeReplies : IDisposable
{
    private const int AtOnce = 32;
    private const int OfNetwork = AtOnce / 2;
    private const int LongestQueue = 1000;

    /// <summary>Bytes a second.</summary>
    private static readonly MinDataRate SlowestReader = new(32 * 1024, gracePeriod: TimeSpan.FromSeconds(5));

    private readonly PartitionedRateLimiter<(string Uid, string Network)> _places = PartitionedRateLimiter.CreateChained(
        Limit(static caller => caller.Uid, 1), Limit(static caller => caller.Network, OfNetwork), Limit(static _ => "", AtOnce));

    /// <summary>The place is free again when the reply has been sent.</summary>
    /// <exception cref="CommandException">Too many wait already.</exception>
    public async Task AwaitTurnAsync(string uid, HttpContext http, CancellationToken late)
    {
        var place = await _places.AcquireAsync((uid, Callers.NetworkOf(http.Connection.RemoteIpAddress)), cancellationToken: late);
        http.Response.RegisterForDispose(place);
        if (!place.IsAcquired)
            throw new CommandException("busy");
        http.Features.Get<IHttpMinResponseDataRateFeature>()?.MinDataRate = SlowestReader;
    }

    public void Dispose() => _places.Dispose();

    private static PartitionedRateLimiter<(string Uid, string Network)> Limit(Func<(string Uid, string Network), string> keyOf, int places) =>
        PartitionedRateLimiter.Create(((string Uid, string Network) caller) => RateLimitPartition.GetConcurrencyLimiter(
            keyOf(caller), _ => new ConcurrencyLimiterOptions { PermitLimit = places, QueueLimit = LongestQueue }));
}
