using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>A building that hatches eggs.</summary>
[TypeKey<BuildingDescription>("incubator")]
public sealed class IncubatorBuildingDescription(string id, RawNode node, References references)
    : WorkbenchBuildingDescription(id, node, references)
{
    /// <summary>Tier 0 of its line is the building site.</summary>
    public override int DisplayTier => Tier;
}
