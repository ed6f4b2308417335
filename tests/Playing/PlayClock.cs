namespace Murvel.Playing;

/// <summary>The server's time. It follows the game's frames, however fast those run.</summary>
internal sealed class PlayClock(double start) : TimeProvider
{
    private double _now = start;

    /// <summary>Seconds since the Unix epoch; never runs back.</summary>
    public double Now
    {
        get => Volatile.Read(ref _now);
        set => Volatile.Write(ref _now, Math.Max(Now, value));
    }

    public override DateTimeOffset GetUtcNow() => DateTimeOffset.UnixEpoch.AddSeconds(Now);
}
