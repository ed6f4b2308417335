namespace Murvel.Model.Shop.Goods;

/// <summary>The item of a preset.</summary>
[TypeKey<ShopV2ItemDescription>("stack_preset")]
public sealed class ShopV2StackPresetItemDescription(RawNode node, References references) : ShopV2ItemDescription(node, references)
{
    public InventoryStackPresetDescription StackPreset { get; } =
        references.InventoryStackPresets[node.GetString("inventory_stack_preset_id")];

    public override ShopV2ItemData ToData() => InitData(new ShopV2StackItemData
    {
        StackId = StackPreset.Stack.Id,
        StackAmount = StackPreset.StackAmount,
        StackStats = new(StackPreset.Stats),
        StackFlucts = new(StackPreset.Flucts),
    });
}
