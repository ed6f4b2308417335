using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>How bodies wade and float; metres and seconds.</summary>
[Authored]
public sealed class WaterAnimationSettings
{
    /// <summary>The depth from which a character swims.</summary>
    public float WaterLayerActivationDeep { get; set; } = 0.3f;

    /// <summary>How far below the surface a swimmer's feet are held.</summary>
    public float WaterFixedOffset { get; set; } = 0.5f;

    public float LayerLerpDuration { get; set; } = 0.7f;

    /// <summary>The shortest and the longest time in which a body rises.</summary>
    public Vector2 FloatingRaiseTime { get; set; } = new(2, 4);

    /// <summary>Rounds of the curve in a second.</summary>
    public float FloatingCurveSpeed { get; set; } = 0.3f;

    public Curve? FloatingCurve { get; set; }

    public float WaterFloatingFixedOffset { get; set; } = 0.1f;
}
