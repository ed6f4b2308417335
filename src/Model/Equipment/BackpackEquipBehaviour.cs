namespace Murvel.Model.Equipment;

/// <summary>Adds a second part to the player's inventories, and comes off only if the items fit without it.</summary>
[TypeKey<EquipBehaviour>("backpack")]
public sealed class BackpackEquipBehaviour(RawNode node) : StatesEquipBehaviour
{
    /// <summary>The place of the backpack's cells among the wearer's inventory parts.</summary>
    public const int PartIndex = 1;

    public string BackpackInventoryId { get; } = node.GetId<InventoryDescription>("inventory_id");

    // Awaits CharacterModel: the cells of the backpack (items has it parked).
}
