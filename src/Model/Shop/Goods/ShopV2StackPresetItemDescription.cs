/*
 * Reads a "stack_preset" node and finds its preset by id. It has no data type of its own: ToData
 * goes through ShopV2StackItemModel.GenerateItem, so the result is ordinary stack data filled from
 * the preset.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>The item of a preset.</summary>
[TypeKey<ShopV2ItemDescription>("stack_preset")]
public sealed class ShopV2StackPresetItemDescription(RawNode node, References references) : ShopV2ItemDescription(node, references)
{
    public InventoryStackPresetDescription StackPreset { get; } =
        references.InventoryStackPresets[node.GetString("inventory_stack_preset_id")];

    public override ShopV2ItemData ToData() => InitData(ShopV2StackItemModel.GenerateItem(StackPreset));
}
