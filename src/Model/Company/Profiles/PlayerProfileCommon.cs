/*
 * Turns the "equip" nodes of a player's or pet's profile into inventories. DeserializeEquip keeps
 * the inventories that the design data knows and has TryDeserializeStack read the item of each
 * cell. That method looks up the item's type and passes it to DeserializeInventoryStackData, which
 * picks the data class and reads augmentations through TryDeserializeStack again.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>Reads the equipment in a public profile, leaving out inventories and items that we don't know.</summary>
public static class PlayerProfileCommon
{
    public static IInventories DeserializeEquip(List<RawNode> equipNodes, World world)
    {
        List<InventoryData> inventories = [];
        foreach (var node in equipNodes.Where(node => world.References.Inventories.ContainsKey(node.GetString("id"))))
        {
            var inventory = new InventoryData { Id = node.GetString("id") };
            var cells = node.GetNode("cells");
            foreach (var cellId in cells.Keys)
            {
                // An unknown item leaves its cell without an entry; the other cells keep their own
                // ids.
                if (TryDeserializeStack(cells.GetNode(cellId).GetNode("stack"), world.References) is { } stack)
                    inventory.Cells[cellId] = new InventoryCellData { Stack = stack };
            }

            inventories.Add(inventory);
        }

        return new Inventories(inventories, world);
    }

    /// <param name="type">The "type" of the item.</param>
    public static InventoryStackData DeserializeInventoryStackData(string type, RawNode node, References references)
    {
        // The caller passes the type from the design data, not from the node. A type without a
        // case of its own gets the plain stack data.
        var stack = type switch
        {
            "limited" => new LimitedInventoryStackData { Amount = node.GetInt("amount") },
            "durability" or "use_durability" => new DurabilityInventoryStackData
            {
                InstanceId = node.GetInt("instance_id"),
                Durability = node.GetDouble("durability"),
                Corruption = node.GetDouble("corruption"),
            },
            _ => new InventoryStackData(),
        };
        (stack.Id, stack.Stats, stack.IsLoot) = (node.GetString("id"), node.GetFloatDictionary("stats"), node.GetBool("is_loot"));
        // Augmentations are stacks too, so this recurses as deep as the node nests; unknown ones
        // come back as null, which OfType drops.
        stack.Augmentations.AddRange(
            node.GetNodeList("augmentations").Select(part => TryDeserializeStack(part, references)).OfType<InventoryStackData>());
        return stack;
    }

    private static InventoryStackData? TryDeserializeStack(RawNode node, References references) =>
        references.InventoryStacks.TryGetValue(node.GetString("id"), out var item)
            ? DeserializeInventoryStackData(item.Type, node, references)
            : null;
}
