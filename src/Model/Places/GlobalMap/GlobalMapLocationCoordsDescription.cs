using System.Numerics;
using Murvel.Model.Core;
using Murvel.Shared.Extensions;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>Where a map location lies on the navigation map.</summary>
public sealed class GlobalMapLocationCoordsDescription(string id, RawNode node) : Description(id)
{
    public Vector3 NavigationMapCenterPosition { get; } = node.GetVector3("position");

    public Vector3 WorldCenterPosition => WorldCoordsDescription.NavigationMapToWorld(NavigationMapCenterPosition);

    /// <summary>The circles of fog that lift once it is reached; null if the default one does.</summary>
    public IReadOnlyList<GlobalMapLocationCoordsFogOfWarRevealingObjectsDescription>? FogOfWarRevealingObjects { get; } =
        node.ContainsKey("fog_of_war_revealing_objects")
            ? node.GetNodeList("fog_of_war_revealing_objects")
                .ConvertAll(circle => new GlobalMapLocationCoordsFogOfWarRevealingObjectsDescription(circle))
            : null;
}
