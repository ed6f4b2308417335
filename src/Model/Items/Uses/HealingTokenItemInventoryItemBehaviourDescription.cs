using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>Fully heals the pets that are with the player.</summary>
[TypeKey<InventoryItemBehaviourDescription>("healing_token")]
public sealed class HealingTokenItemInventoryItemBehaviourDescription(string id, RawNode node)
    : ActionProgressInventoryItemBehaviourDescription(id, node)
{
    /// <summary>At home it heals all the others too.</summary>
    public bool HealAllAtHome { get; } = node.GetBool("heal_all_at_home");
}
