using Murvel.Model.Core;

namespace Murvel.Model.Company;

/// <summary>The player's own open request to join a clan.</summary>
/// <param name="EndTs">When it expires.</param>
public sealed record ClanJoinModel(string RequestId, double EndTs)
{
    public bool IsOutdated(ITsNow clock) => EndTs <= clock.Now;

    /// <summary>Seconds until it expires.</summary>
    public double GetEstimatedTime(ITsNow clock) => Math.Max(0, EndTs - clock.Now);
}
