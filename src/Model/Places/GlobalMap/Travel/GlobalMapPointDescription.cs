using System.Numerics;
using Murvel.Model.Core;
using Murvel.Shared.Extensions;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>A spot on the global map at which an event can take place.</summary>
public sealed class GlobalMapPointDescription(string id, RawNode node) : Description(id)
{
    public Vector3 Position { get; } = node.GetVector3("position");

    public float Rotation { get; } = node.GetFloat("rotation");

    public IReadOnlyList<string> Tags { get; } = node.GetStringList("tags");

    public string Region { get; } = node.GetString("region");

    /// <summary>The id of the point in another region to which a boat goes from here, or nothing.</summary>
    public string RegionLinkId { get; } = node.GetId<GlobalMapPointDescription>("region_link_id");
}
