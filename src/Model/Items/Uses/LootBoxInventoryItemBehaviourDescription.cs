using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>The item is a box to be opened.</summary>
[TypeKey<InventoryItemBehaviourDescription>("lootbox")]
public sealed class LootBoxInventoryItemBehaviourDescription(string id, RawNode node) : InventoryItemBehaviourDescription(id, node)
{
    private readonly string _lootboxId = node.GetId<LootboxDescription>("lootbox_id");

    /// <summary>Null until the tables are joined, since boxes name items in turn.</summary>
    public LootboxDescription? Lootbox { get; private set; }

    public override void CacheDependencies(References references) => Lootbox = references.Lootboxes[_lootboxId];
}
