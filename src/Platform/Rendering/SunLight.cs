using Murvel.Platform.Objects;

namespace Murvel.Platform.Rendering;

/// <summary>Light from afar, along the object's forward direction. One at a time shines: the one enabled last.</summary>
public sealed class SunLight : Component
{
    public Color Color { get; set; } = new(1, 0.95f, 0.84f);

    public float Intensity { get; set; } = 1;

    public bool CastsShadows { get; set; } = true;

    /// <summary>0 for none, 1 for no sun at all within them.</summary>
    public float ShadowStrength { get; set; } = 0.8f;

    protected override void OnEnable() => Stage.Rendering.Suns.Add(this);

    protected override void OnDisable() => Stage.Rendering.Suns.Remove(this);
}
