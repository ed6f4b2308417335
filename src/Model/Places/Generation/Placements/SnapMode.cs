namespace Murvel.Model.Places;

/// <summary>How the scene puts an object on the ground.</summary>
public enum SnapMode
{
    SnapToTerrain = 0,
    SnapToFloor = 1,
    NotSnap = 2,

    /// <summary>The object's y is its height above the terrain.</summary>
    SnapWithDisplacement = 3,
}
