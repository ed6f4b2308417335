using System.Collections.Concurrent;

namespace Murvel.Platform.Routines;

/// <summary>
/// What a step of a routine can wait for: null (the next frame), one of these, another <see cref="Routine"/>, an
/// <see cref="IOperation"/>, or further steps, which then run first.
/// </summary>
public abstract class Wait
{
    // Routines wait the same times over and over. A wait holds no state, so all of them can share one.
    private static readonly ConcurrentDictionary<float, Time> GameTimes = [];
    private static readonly ConcurrentDictionary<float, Time> RealTimes = [];

    private Wait()
    {
    }

    /// <summary>After this frame was drawn.</summary>
    public static Wait FrameEnd { get; } = new EndOfFrame();

    /// <summary>Seconds of game time, rounded to hundredths.</summary>
    public static Wait Seconds(float seconds) => GameTimes.GetOrAdd(Rounded(seconds), static time => new Time(time, Real: false));

    /// <summary>Seconds by the clock on the wall, rounded to hundredths.</summary>
    public static Wait RealSeconds(float seconds) => RealTimes.GetOrAdd(Rounded(seconds), static time => new Time(time, Real: true));

    private static float Rounded(float seconds) => MathF.Round(seconds * 100) / 100;

    internal sealed class EndOfFrame : Wait;

    internal sealed class Time(float seconds, bool Real) : Wait
    {
        public float Length => seconds;

        public bool IsReal => Real;
    }
}
