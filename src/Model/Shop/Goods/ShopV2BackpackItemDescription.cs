/*
 * Reads a stack with its own stats and flucts from a shop item's node and turns it into the data
 * that ShopV2BackpackItemModel works on.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>A backpack, which is put on at once.</summary>
[TypeKey<ShopV2ItemDescription>("backpack_item")]
public sealed class ShopV2BackpackItemDescription : ShopV2ItemDescription
{
    public ShopV2BackpackItemDescription(RawNode node, References references) : base(node, references)
    {
        Stack = references.InventoryStacks[node.GetString("stack_id")];
        Stats = node.GetFloatDictionary("stats");
        // Read through the stack's stats description, so Stack has to be set first.
        Flucts = Stack.StatsDescription.ReadFlucts(node, "flucts");
    }

    public InventoryStackDescription Stack { get; }
    public Dictionary<string, float> Stats { get; }
    public Dictionary<string, float> Flucts { get; }

    /// <summary>
    /// The data gets its own stats and flucts objects, so the description's dictionaries aren't
    /// handed out.
    /// </summary>
    public override ShopV2ItemData ToData() =>
        InitData(new ShopV2BackpackItemData { StackId = Stack.Id, StackStats = new(Stats), StackFlucts = new(Flucts) });
}
