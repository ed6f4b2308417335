/*
 * Delivers an amount of one item to the inbox and reports the gain. The two GenerateItem methods
 * make the data, from a plain id and amount or from a preset.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <summary>Items that are delivered to the inbox.</summary>
public sealed class ShopV2StackItemModel(ShopV2StackItemData data, InventoryStackDescription item, World world)
    : ShopV2InventoryItemModel(data, item, data.StackStats, data.StackFlucts, world)
{
    public static ShopV2StackItemData GenerateItem(string stackId, int amount) => new() { StackId = stackId, StackAmount = amount };

    /// <summary>
    /// The preset's dictionaries are copied, so that edits to the data leave the preset alone.
    /// </summary>
    public static ShopV2StackItemData GenerateItem(InventoryStackPresetDescription preset) => new()
    {
        StackId = preset.Stack.Id,
        StackAmount = preset.StackAmount,
        StackStats = new(preset.Stats),
        StackFlucts = new(preset.Flucts),
    };

    public override int GetAmount() => data.StackAmount;

    /// <summary>
    /// A single item shows no amount unless its description asks for it.
    /// </summary>
    public override bool IsAmountShown() => StackDescription.ShowAmounts || data.StackAmount > 1;

    public override void Apply(ShopV2PackDescription? pack)
    {
        AddToInbox(IsFree(pack));
        ReportGain(pack);
    }
}
