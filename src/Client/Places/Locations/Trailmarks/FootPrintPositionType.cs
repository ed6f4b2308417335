namespace Murvel.Client.Places;

/// <summary>How a trail's footprints come to lie on the ground.</summary>
public enum FootPrintPositionType
{
    Terrain,

    /// <summary>Also on bridges.</summary>
    Navmesh,

    /// <summary>As the path lies, to one side of it.</summary>
    GeneratedPath,
}
