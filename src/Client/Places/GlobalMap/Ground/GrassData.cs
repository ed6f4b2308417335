using System.Numerics;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>One kind of grass of the world map.</summary>
[Authored]
public sealed class GrassData
{
    public int Amount { get; set; } = 1000;

    public NoiseParam GrassGrowthNoise { get; set; } = new();

    /// <summary>Thickest where the first kind is thin.</summary>
    public bool FillsGaps { get; set; }

    /// <summary>Its part of the texture: left, right, lower and upper edge.</summary>
    public Vector4 UVPos { get; set; }

    /// <summary>Metres.</summary>
    public Vector2 Size { get; set; } = Vector2.One;

    public Vector2 ScaleMinMax { get; set; } = Vector2.One;

    public Material? Material { get; set; }
}
