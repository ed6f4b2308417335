using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>The scaffold between two tiers.</summary>
[TypeKey<BuildingDescription>("construction")]
public sealed class ConstructionBuildingDescription(string id, RawNode node, References references)
    : BuildingDescription(id, node, references)
{
    /// <summary>It waits for the player when it is done, instead of becoming the next tier by itself.</summary>
    public bool ManualUpgrade { get; } = node.GetBool("manual_upgrade");
}
