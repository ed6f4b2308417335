using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;

namespace Murvel.Client.Interface;

/// <summary>Curves to try the editing of curves with.</summary>
public sealed class ThingWithAnimationCurve : Component
{
    public Curve EvilGlowingEyeAlpha { get; set; } = new();

    public Curve HairLossOverTime { get; set; } = new();

    public Curve RootMotion { get; set; } = new();
}
