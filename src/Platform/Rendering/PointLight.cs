using Murvel.Platform.Objects;

namespace Murvel.Platform.Rendering;

/// <summary>A lamp or a fire. The nearest few light a picture.</summary>
public sealed class PointLight : Component
{
    public Color Color { get; set; } = new(1, 0.7f, 0.4f);

    public float Intensity { get; set; } = 1;

    /// <summary>Metres.</summary>
    public float Range { get; set; } = 6;

    protected override void OnEnable() => Stage.Rendering.PointLights.Add(this);

    protected override void OnDisable() => Stage.Rendering.PointLights.Remove(this);
}
