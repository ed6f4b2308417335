using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>What feet stir up, by the number of the kind of ground.</summary>
[Authored]
public sealed class SurfaceEffects
{
    public List<SurfaceEffect> SurfaceFxs { get; set; } = [];
}

[Authored]
public sealed class SurfaceEffect
{
    /// <summary>Of a character's full speed.</summary>
    public float MinMovementSpeedForFx { get; set; } = 0.9f;

    public float FootPrintAlpha { get; set; }

    public FxObject? SurfaceEx { get; set; }
}
