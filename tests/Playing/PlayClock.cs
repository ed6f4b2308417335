namespace Murvel.Playing;

/// <summary>The server's time. It follows the game's frames, however fast those run.</summary>
internal sealed class PlayClock(double start) : TimeProvider
{
    private double _now = start;
    private double _error;
    private bool _wasWrong;

    /// <summary>Seconds since the Unix epoch; never runs back.</summary>
    public double Now
    {
        get => Volatile.Read(ref _now);
        set => Volatile.Write(ref _now, Math.Max(Now, value));
    }

    /// <summary>Seconds by which it tells a wrong date.</summary>
    public double Error
    {
        get => Volatile.Read(ref _error);
        set
        {
            Volatile.Write(ref _error, value);
            _wasWrong = true;
        }
    }

    /// <summary>After a frame. A game that has been told a wrong date is no measure of the time any more.</summary>
    public void Follow(double gameTs) => Now = _wasWrong ? Now + PlaySession.FrameTime : gameTs;

    public override DateTimeOffset GetUtcNow() => DateTimeOffset.UnixEpoch.AddSeconds(Now + Error);
}
