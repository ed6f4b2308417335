using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>The path of the sun, and of the moon: degrees over the hours of the day.</summary>
[Authored]
public sealed class SunRotationAsset
{
    public Curve RotationX { get; set; } = new();

    public Curve RotationY { get; set; } = new();

    public float RotationYOffset { get; set; }

    public Quaternion At(float hours) => Angles.FromEuler(RotationX.At(hours), RotationY.At(hours) + RotationYOffset, 0);
}
