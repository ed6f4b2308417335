using Murvel.Platform.Objects;

namespace Murvel.Client.Places;

/// <summary>What a stamp does to the heights. They are applied in this order, so water cuts through hills and fords lie in water.</summary>
public enum StampRelief
{
    None,

    /// <summary>A hill that is flat on top, as high as its object's vertical scale.</summary>
    Raise,

    Lower,

    /// <summary>Fills what is deeper up to its level.</summary>
    Fill,
}

public enum StampPaint { None, Earth, Stone, Sand, Ice }

/// <summary>Shapes and paints the terrain within the footprint of the layout's piece that it stands for.</summary>
public sealed class TerrainStamp : Component
{
    public StampRelief Relief { get; set; }

    /// <summary>The height in metres to which it lowers or fills.</summary>
    public float Level { get; set; }

    /// <summary>Metres over which the ground goes from that level to what is around; half of them lie outside the footprint.</summary>
    public float Bank { get; set; } = 2;

    public StampPaint Paint { get; set; }

    /// <summary>What it adds to the tone of the grass: -2.5 makes it deep and dark, 2.5 makes it hay.</summary>
    public float Tone { get; set; }

    /// <summary>Metres by which the paint reaches beyond the footprint.</summary>
    public float PaintMargin { get; set; }

    /// <summary>Metres over which the paint thins out.</summary>
    public float PaintFade { get; set; } = 1.6f;

    /// <summary>It runs into the piece of its kind that was laid before it: roads and rivers are rows of discs.</summary>
    public bool Joins { get; set; }
}
