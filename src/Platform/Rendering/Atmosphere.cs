using Murvel.Platform.Objects;

namespace Murvel.Platform.Rendering;

/// <summary>Light, air and sky of a scene, taken on when the object wakes. What is left out stays as it was.</summary>
public sealed class Atmosphere : Component
{
    /// <summary>The light from above.</summary>
    public Color? SkyLight { get; set; }

    /// <summary>The light that the ground throws back.</summary>
    public Color? GroundLight { get; set; }

    /// <summary>Also the colour of the horizon.</summary>
    public Color? FogColor { get; set; }

    /// <summary>Metres.</summary>
    public float? FogFrom { get; set; }

    public float? FogTo { get; set; }

    /// <summary>The colour straight above.</summary>
    public Color? SkyColor { get; set; }

    public Color? CloudColor { get; set; }

    /// <summary>0 for a clear sky, 1 for none to be seen.</summary>
    public float? CloudCover { get; set; }

    /// <summary>Takes over what is set here now.</summary>
    public void Apply()
    {
        var world = Stage.Rendering;
        world.Ambient = (SkyLight ?? world.Ambient.Sky, GroundLight ?? world.Ambient.Ground);
        world.Fog = new Fog(FogColor ?? world.Fog.Color, FogFrom ?? world.Fog.From, FogTo ?? world.Fog.To);
        if (SkyColor is { } sky)
            world.Globals.Set("_SkyColor", sky);
        if (CloudColor is { } clouds)
            world.Globals.Set("_CloudColor", clouds);
        if (CloudCover is { } cover)
            world.Globals.Set("_CloudCover", cover);
    }

    protected override void OnEnable() => Apply();
}
