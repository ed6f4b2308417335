namespace Murvel.Platform.Routines;

/// <summary>
/// What a step of a routine can wait for: null (the next frame), one of these, another <see cref="Routine"/>, an
/// <see cref="IOperation"/>, or further steps, which then run first.
/// </summary>
public abstract class Wait
{
    private Wait()
    {
    }

    /// <summary>After this frame was drawn.</summary>
    public static Wait FrameEnd { get; } = new EndOfFrame();

    /// <summary>Seconds of game time.</summary>
    public static Wait Seconds(float seconds) => new Time(seconds, Real: false);

    /// <summary>Seconds by the clock on the wall.</summary>
    public static Wait RealSeconds(float seconds) => new Time(seconds, Real: true);

    internal sealed class EndOfFrame : Wait;

    internal sealed class Time(float seconds, bool Real) : Wait
    {
        public float Length => seconds;

        public bool IsReal => Real;
    }
}
