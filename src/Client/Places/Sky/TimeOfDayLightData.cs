using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>The light of one time of the day.</summary>
[Authored]
public record struct TimeOfDayLightData()
{
    public Color LightColor { get; set; }

    public Color AmbientColor { get; set; }

    /// <summary>The part of the sun's light that a shadow keeps.</summary>
    public Color ShadowColor { get; set; }

    public Color FogColor { get; set; }

    public Color WaterEmission { get; set; } = Color.Black;

    /// <summary>The light on what faces the ground.</summary>
    public Color ShadeColor { get; set; } = Color.Black;

    public float ShadowOpacity { get; set; }

    public float SunIntensity { get; set; }

    public float PlayerLightIntensity { get; set; }

    /// <summary>How far lamps and fires are seen to shine.</summary>
    public float BloomIntensity { get; set; }

    /// <param name="blindFactor">From 0: whitens and strengthens the sun, as for eyes that come out of the dark.</param>
    public static TimeOfDayLightData Lerp(in TimeOfDayLightData from, in TimeOfDayLightData to, float percent, float blindFactor = 0)
    {
        var share = Math.Clamp(percent, 0, 1);
        return new TimeOfDayLightData
        {
            LightColor = Color.Lerp(Color.Lerp(from.LightColor, to.LightColor, share), Color.White, blindFactor),
            ShadowColor = Color.Lerp(Color.Lerp(from.ShadowColor, to.ShadowColor, share), Color.White, blindFactor),
            AmbientColor = Color.Lerp(from.AmbientColor, to.AmbientColor, share),
            FogColor = Color.Lerp(from.FogColor, to.FogColor, share),
            WaterEmission = Color.Lerp(from.WaterEmission, to.WaterEmission, share),
            ShadeColor = Color.Lerp(from.ShadeColor, to.ShadeColor, share),
            ShadowOpacity = float.Lerp(from.ShadowOpacity, to.ShadowOpacity, share),
            SunIntensity = float.Lerp(from.SunIntensity, to.SunIntensity, share) + blindFactor,
            PlayerLightIntensity = float.Lerp(from.PlayerLightIntensity, to.PlayerLightIntensity, share),
            BloomIntensity = float.Lerp(from.BloomIntensity, to.BloomIntensity, share),
        };
    }

    /// <summary>As much of it as gets into a closed room.</summary>
    public readonly TimeOfDayLightData Damped(PremisesData premises) => this with
    {
        LightColor = Scaled(LightColor, premises.DirectionalLightDamping),
        AmbientColor = Scaled(AmbientColor, premises.AmbientLightColorDamping),
        ShadowOpacity = ShadowOpacity * premises.ShadowOpacity,
    };

    private static Color Scaled(Color color, float by) => color * new Color(by, by, by, by);
}
