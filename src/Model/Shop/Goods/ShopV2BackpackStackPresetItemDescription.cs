/*
 * Describes a backpack whose stack, stats and flucts come from a preset rather than from the
 * item's node. ToData fills the same data type as ShopV2BackpackItemDescription, so one model
 * serves both.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>The backpack of a preset.</summary>
[TypeKey<ShopV2ItemDescription>("backpack_stack_preset_item")]
public sealed class ShopV2BackpackStackPresetItemDescription(RawNode node, References references) : ShopV2ItemDescription(node, references)
{
    public InventoryStackPresetDescription StackPreset { get; } =
        references.InventoryStackPresets[node.GetString("inventory_stack_preset_id")];

    /// <summary>
    /// The preset's stats and flucts go into new objects of the data.
    /// </summary>
    public override ShopV2ItemData ToData() => InitData(new ShopV2BackpackItemData
    {
        StackId = StackPreset.Stack.Id,
        StackStats = new(StackPreset.Stats),
        StackFlucts = new(StackPreset.Flucts),
    });
}
