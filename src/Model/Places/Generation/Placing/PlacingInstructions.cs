using System.Numerics;

namespace Murvel.Model.Places;

/// <summary>
/// One step on the way to an item in placer mode; it holds exactly one record. These are classes because the live population
/// groups items by the very objects that they share.
/// </summary>
public sealed class PlacingInstructions
{
    public ObjectGridPlaceItem? ObjectGridPlaceItem { get; init; }

    public PointsGroupItem? PointsGroupItem { get; init; }

    public PointsGroupChildItem? PointsGroupChildItem { get; init; }

    public UniquePointItem? UniquePointItem { get; init; }

    public PlacerManagerItem? PlacerManagerItem { get; init; }

    public LandmarkItem? LandmarkItem { get; init; }
}

/// <summary>A footprint that is taken while the item lives.</summary>
public sealed class ObjectGridPlaceItem(Vector3 size, Vector3 pos, Quaternion rot, bool isSphere)
{
    public Vector3 Size { get; } = size;

    public Vector3 Pos { get; } = pos;

    public Quaternion Rot { get; } = rot;

    public bool IsSphere { get; } = isSphere;
}

/// <summary>One placement of a node that has a placer manager.</summary>
public sealed class PlacerManagerItem(string placerManagerId, Vector3 scale, Vector3 pos, Quaternion rot)
{
    public string PlacerManagerId { get; } = placerManagerId;

    public Vector3 Scale { get; } = scale;

    public Vector3 Pos { get; } = pos;

    public Quaternion Rot { get; } = rot;
}

/// <summary>The landmark that the item is part of.</summary>
public sealed class LandmarkItem(string landmarkId)
{
    public string LandmarkId { get; } = landmarkId;
}

/// <summary>Stands for one point, which holds one object at a time.</summary>
public sealed class UniquePointItem;

/// <summary>One placement of a points layer.</summary>
public sealed class PointsGroupItem(string pointsGroup, int maxItemsMin, int maxItemsMax)
{
    public string PointsGroup { get; } = pointsGroup;

    public int MaxItemsMin { get; } = maxItemsMin;

    public int MaxItemsMax { get; } = maxItemsMax;
}

/// <summary>One kind of a points layer's children, with the limits of its layer.</summary>
public sealed class PointsGroupChildItem(
    float weight, bool overriderRotation, float minRotation, float maxRotation,
    int rootMaxItemsMin, int rootMaxItemsMax, int rootDestinationPointCount)
{
    public float Weight { get; } = weight;

    public bool OverriderRotation { get; } = overriderRotation;

    public float MinRotation { get; } = minRotation;

    public float MaxRotation { get; } = maxRotation;

    public int MaxItemsMin { get; } = rootMaxItemsMin;

    public int MaxItemsMax { get; } = rootMaxItemsMax;

    public int DestinationPointCount { get; } = rootDestinationPointCount;
}
