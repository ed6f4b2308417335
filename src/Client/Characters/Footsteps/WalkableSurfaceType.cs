using Murvel.Client.Interface;

namespace Murvel.Client.Characters;

/// <summary>Kinds of ground. The numbers count into <see cref="SurfaceEffects"/>, and terrain materials hold them.</summary>
public enum WalkableSurfaceType
{
    GroundDry,
    Snow,
    Stone,
    Floor,
    Water,
    GrassGreen,
    GroundWet,
    Mud,
    GrassDry,
    GrassPurple,
}

/// <summary>What follows from a kind of ground.</summary>
public static class WalkableSurfaceLayer
{
    public static bool IsGrass(WalkableSurfaceType type) =>
        type is WalkableSurfaceType.GrassGreen or WalkableSurfaceType.GrassDry or WalkableSurfaceType.GrassPurple;

    /// <summary>The key of a creature's step sounds.</summary>
    public static string SurfType2LocationType(WalkableSurfaceType type) => type switch
    {
        WalkableSurfaceType.Snow => "winter",
        WalkableSurfaceType.Stone => "cave",
        WalkableSurfaceType.Floor => "floor",
        WalkableSurfaceType.Water => "water",
        _ => "default",
    };

    public static WalkableSurfaceType LocationType2SurfType(string? locationType) => locationType switch
    {
        "winter" => WalkableSurfaceType.Snow,
        "cave" => WalkableSurfaceType.Stone,
        _ => WalkableSurfaceType.GrassGreen,
    };

    public static WalkableSurfaceType InRain(WalkableSurfaceType type) =>
        IsGrass(type) ? WalkableSurfaceType.GroundWet : type == WalkableSurfaceType.GroundDry ? WalkableSurfaceType.Mud : type;
}
