namespace Murvel.Platform.Audio;

/// <summary>How loud something is over time.</summary>
internal static class Envelope
{
    /// <summary>Rises in a moment and falls to half again and again.</summary>
    public static Func<float, float> Strike(float volume, float rise, float half, float from = 0) => time =>
    {
        time -= from;
        if (time < 0)
            return 0;
        return time < rise ? volume * time / rise : volume * MathF.Pow(0.5f, (time - rise) / half);
    };

    /// <summary>Rises and falls like a hill.</summary>
    public static Func<float, float> Swell(float volume, float from, float until) => time =>
    {
        var share = (time - from) / (until - from);
        return share is <= 0 or >= 1 ? 0 : volume * MathF.Pow(MathF.Sin(MathF.PI * share), 2);
    };
}
