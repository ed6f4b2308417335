using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Layered noise that is bent by a curve.</summary>
[Authored]
public sealed class NoiseParam
{
    /// <summary>The frequency of the first octave.</summary>
    public float Scale { get; set; } = 0.15f;

    public Vector2 Offset { get; set; }

    public int Octaves { get; set; } = 4;

    /// <summary>The strength of an octave compared to the one before.</summary>
    public float Persistance { get; set; } = 0.2f;

    /// <summary>The frequency of an octave compared to the one before.</summary>
    public float Lacunarity { get; set; } = 1;

    public Curve RemapCurve { get; set; } = new(new CurveKey(0, 0), new CurveKey(1, 1));

    /// <summary>Each scatter looks at another part of the noise.</summary>
    public bool RandomizeOffset { get; set; } = true;
}
