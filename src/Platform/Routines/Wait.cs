namespace Murvel.Platform.Routines;

/// <summary>
/// What a step of a routine can wait for: null (the next frame), one of these, another <see cref="Routine"/>, an
/// <see cref="IOperation"/>, or further steps, which then run first.
/// </summary>
public abstract class Wait
{
    private const int StepsPerSecond = 100;
    private const int CachedSteps = 60 * StepsPerSecond;

    // Routines wait the same round times over and over. A wait holds no state, so all of them can share one.
    private static readonly Time?[] GameTimes = new Time?[CachedSteps + 1];
    private static readonly Time?[] RealTimes = new Time?[CachedSteps + 1];

    private Wait()
    {
    }

    /// <summary>After this frame was drawn.</summary>
    public static Wait FrameEnd { get; } = new EndOfFrame();

    /// <summary>Seconds of game time.</summary>
    public static Wait Seconds(float seconds) => Of(seconds, real: false);

    /// <summary>Seconds by the clock on the wall.</summary>
    public static Wait RealSeconds(float seconds) => Of(seconds, real: true);

    /// <summary>Whole hundredths up to a minute are allocated once; any other time is kept exact and gets a wait of its own.</summary>
    private static Time Of(float seconds, bool real)
    {
        var steps = MathF.Round(seconds * StepsPerSecond);
        return steps is >= 0 and <= CachedSteps && steps / StepsPerSecond == seconds
            ? (real ? RealTimes : GameTimes)[(int)steps] ??= new Time(seconds, real)
            : new Time(seconds, real);
    }

    internal sealed class EndOfFrame : Wait;

    internal sealed class Time(float seconds, bool Real) : Wait
    {
        public float Length => seconds;

        public bool IsReal => Real;
    }
}
