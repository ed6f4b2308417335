namespace Murvel.Platform.Stages;

/// <summary>The time of a stage, advanced by its frames: real frames in the game, made-up ones in a test.</summary>
public sealed class Clock
{
    /// <summary>Seconds of game time since the start.</summary>
    public double Now { get; private set; }

    /// <summary>Seconds since the start, whatever the time scale.</summary>
    public double RealNow { get; private set; }

    /// <summary>Game seconds since the last frame.</summary>
    public float Delta { get; private set; }

    public float RealDelta { get; private set; }

    public long FrameCount { get; private set; }

    /// <summary>Game seconds that pass in a real second.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>The longest frame that game time follows, in seconds: after a hitch the game goes on where it was.</summary>
    public float LongestDelta { get; set; } = 1f / 3;

    /// <summary>Frames a second that the window aims at.</summary>
    public int TargetRate { get; set; } = 30;

    /// <summary>
    /// Something loads step by step behind a screen: the window lets frames follow each other at once, and draws only some of them.
    /// </summary>
    public bool IsHurried { get; set; }

    internal void Advance(double realSeconds)
    {
        RealDelta = (float)realSeconds;
        RealNow += realSeconds;
        Delta = Math.Min(RealDelta, LongestDelta) * Scale;
        Now += Delta;
        FrameCount++;
    }
}
