namespace Murvel.Platform.Ui;

/// <summary>How a movement spreads over its time.</summary>
public enum Ease
{
    /// <summary>Fast at first.</summary>
    Out,
    In,
    InOut,
    Linear,

    /// <summary>Goes a little too far and comes back.</summary>
    Back,
}

internal static class Eases
{
    public static float At(this Ease ease, float t) => ease switch
    {
        Ease.In => t * t * t,
        Ease.Out => 1 - MathF.Pow(1 - t, 3),
        Ease.InOut => t * t * (3 - 2 * t),
        Ease.Back => 1 + 2.7f * MathF.Pow(t - 1, 3) + 1.7f * MathF.Pow(t - 1, 2),
        _ => t,
    };
}
