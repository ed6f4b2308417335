using System.Threading.RateLimiting;

namespace Murvel.Server.Company;

/// <summary>How often one account may log in. A player does whenever they travel, and each time others are told.</summary>
public sealed class LoginPace : IDisposable
{
    private const int LargestBurst = 20;

    private readonly PartitionedRateLimiter<string> _logins = PartitionedRateLimiter.Create((string uid) =>
        RateLimitPartition.GetTokenBucketLimiter(uid, _ => new TokenBucketRateLimiterOptions
        {
            TokenLimit = LargestBurst,
            TokensPerPeriod = 1,
            ReplenishmentPeriod = TimeSpan.FromSeconds(3),
        }));

    public bool MayEnter(string uid)
    {
        using var permit = _logins.AttemptAcquire(uid);
        return permit.IsAcquired;
    }

    public void Dispose() => _logins.Dispose();
}
