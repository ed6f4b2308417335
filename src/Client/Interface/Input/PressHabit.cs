namespace Murvel.Client.Interface;

/// <summary>
/// Whoever presses a key again and again, to page through a talk or to take things, presses it once too often out of habit. One rule for
/// windows and the world says which presses these are.
/// </summary>
public static class PressHabit
{
    /// <summary>Seconds between two presses of which the second is meant for something new.</summary>
    public const float Time = 0.6f;

    /// <summary>Seconds without a press after which one in the world is meant for what the key does now.</summary>
    public const float Pause = 0.4f;

    /// <summary>Seconds to see what the key does now.</summary>
    public const float ReadingTime = 1f;

    /// <summary>Seconds between two presses of somebody who pages through a talk.</summary>
    public const float Pace = 3.5f;

    /// <param name="sinceLast">Seconds since the last press, which did something else.</param>
    /// <param name="beforeThat">Seconds between that and the one before. A single press, which has opened a window, is no habit yet.</param>
    /// <param name="sinceShown">Seconds since the player can see what this one would do.</param>
    public static bool Covers(double sinceLast, double beforeThat, double sinceShown) =>
        sinceLast < Pause || (beforeThat < Pace && (sinceLast < Time || (sinceLast < Pace && sinceShown < ReadingTime)));
}
