using System.Numerics;
using Murvel.Shared.Extensions;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>A circle of the navigation map from which the fog lifts.</summary>
public sealed class GlobalMapLocationCoordsFogOfWarRevealingObjectsDescription(RawNode node)
{
    public Vector3 NavigationMapPosition { get; } = node.GetVector3("position");

    public Vector2 MapPos => NavigationMapPosition.AsVector2();

    public Vector3 WorldCenterPosition => WorldCoordsDescription.NavigationMapToWorld(NavigationMapPosition);

    public float Radius { get; } = node.GetFloat("radius");

    /// <summary>The width of its soft edge.</summary>
    public float RadiusFade { get; } = node.GetFloat("radius_fade");
}
