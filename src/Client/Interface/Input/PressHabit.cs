namespace Murvel.Client.Interface;

/// <summary>Whoever presses a key again and again, to page through a talk or to take things, presses it once too often out of habit.</summary>
public static class PressHabit
{
    /// <summary>Seconds between two presses of which the second is meant for something new.</summary>
    public const float Time = 0.6f;

    /// <summary>Seconds to see what the key does now.</summary>
    public const float ReadingTime = 1f;
}
