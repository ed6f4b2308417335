/*
 * Adds to a building description the id of the trap it works as.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>A building that harms attackers.</summary>
[TypeKey<BuildingDescription>("trap")]
public sealed class TrapBuildingDescription(string id, RawNode node, References references)
    : BuildingDescription(id, node, references)
{
    /// <summary>
    /// Only the id is kept; TrapBuildingModel resolves it.
    /// </summary>
    public string TrapId { get; } = node.GetId<TrapDescription>("trap_id");
}
