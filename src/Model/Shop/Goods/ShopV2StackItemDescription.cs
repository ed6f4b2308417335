/*
 * Reads a "stack" node: an item, an amount, and stats with their flucts. ToData copies both
 * dictionaries, so that changes to one item's data don't reach the description, which can be
 * turned into data again.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>An amount of an item, with stats if need be.</summary>
[TypeKey<ShopV2ItemDescription>("stack")]
public sealed class ShopV2StackItemDescription : ShopV2ItemDescription
{
    public ShopV2StackItemDescription(RawNode node, References references)
        : base(node, references)
    {
        Stack = references.InventoryStacks[node.GetString("stack_id")];
        // A missing amount means one.
        StackAmount = node.GetInt("stack_amount", 1);
        Stats = node.GetFloatDictionary("stats");
        // Needs Stack, set above: the item's own stats description reads the flucts.
        Flucts = Stack.StatsDescription.ReadFlucts(node, "flucts");
    }

    public InventoryStackDescription Stack { get; }
    public int StackAmount { get; }
    public Dictionary<string, float> Stats { get; }
    public Dictionary<string, float> Flucts { get; }

    public override ShopV2ItemData ToData() => InitData(new ShopV2StackItemData
    {
        StackId = Stack.Id,
        StackAmount = StackAmount,
        StackStats = new(Stats),
        StackFlucts = new(Flucts),
    });
}
