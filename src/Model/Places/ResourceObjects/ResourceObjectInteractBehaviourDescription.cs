using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>How a resource object gives what it holds. At most one way is set.</summary>
public sealed class ResourceObjectInteractBehaviourDescription(RawNode node)
{
    /// <summary>It can only be gathered with room for the yield.</summary>
    public bool CheckInventoryForStacks { get; } = node.GetBool("check_inventory_for_stacks");

    /// <summary>A hit takes 1; the last one gives everything.</summary>
    public bool CollectAll { get; } = node.GetBool("collect_all");

    /// <summary>A hit takes 1 and gives this many of every stack.</summary>
    public int CollectOnHit { get; } = node.GetInt("collect_on_hit");

    /// <summary>A hit takes the tool's damage; the last one gives everything.</summary>
    public bool CollectAllByDamage { get; } = node.GetBool("collect_all_by_damage");

    /// <summary>A hit takes the tool's damage and gives its share.</summary>
    public bool CollectByDamage { get; } = node.GetBool("collect_by_damage");

    /// <summary>A container, which goes when it is emptied.</summary>
    public bool TakeLootInventory { get; } = node.GetBool("take_loot_inventory");

    public int BehavioursCount =>
        new[] { CollectAll, CollectOnHit > 0, CollectAllByDamage, CollectByDamage, TakeLootInventory }.Count(isSet => isSet);
}
