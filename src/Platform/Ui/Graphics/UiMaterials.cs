using Murvel.Platform.Assets;
using Murvel.Platform.Rendering;

namespace Murvel.Platform.Ui;

/// <summary>Other ways to draw images and texts than plainly.</summary>
public static class UiMaterials
{
    private static readonly PropertyId Grey = "_Grey";
    private static readonly PropertyId Glow = "_Glow";
    private static readonly PropertyId GlowStrength = "_GlowStrength";
    private static readonly PropertyId GlowPeriod = "_GlowPeriod";

    /// <param name="grey">How much of the colours is lost, 0 to 1: for what can't be used.</param>
    /// <param name="glow">How much brighter it shines.</param>
    [Recipe("mat/ui")]
    public static Material Interface(float grey = 0, float glow = 0)
    {
        var material = new Material("ui") { Blending = Blending.Alpha };
        material.Set(Grey, grey);
        material.Set(Glow, glow);
        return material;
    }

    /// <param name="strength">How much brighter it is at its brightest.</param>
    /// <param name="period">Seconds.</param>
    [Recipe("mat/pulse_glow")]
    public static Material PulseGlow(float strength = 0.35f, float period = 1.6f)
    {
        var material = new Material("pulse_glow") { Blending = Blending.Alpha };
        material.Set(GlowStrength, strength);
        material.Set(GlowPeriod, period);
        return material;
    }
}
