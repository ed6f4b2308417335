/*
 * Adds a trap's id to the common building settings; the trap itself isn't looked up here.
 */
namespace Murvel.Model.Buildings.Kinds;

/// <summary>A building that harms attackers.</summary>
[TypeKey<BuildingDescription>("trap")]
public sealed class TrapBuildingDescription(string id, RawNode node, References references)
    : BuildingDescription(id, node, references)
{
    public string TrapId { get; } = node.GetId<TrapDescription>("trap_id");
}
