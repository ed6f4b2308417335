/*
 * Puts a set number of an item into the inbox, while its stats and flucts are still drawn by the
 * calculation in DrawnInboxReward. Unlike in ShopInboxAmountReward, the drawn flucts are positions
 * already, so ToFlucts returns them unchanged.
 */
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>A fixed number of an item for the inbox. Its "flucts" are positions within the stats' spreads.</summary>
[TypeKey<IReward>(TypeKey)]
public sealed class ShopInboxReward : DrawnInboxReward
{
    private const string TypeKey = "shop_inbox";

    public ShopInboxReward(RawNode node, References references)
        : base(node, references) =>
        Amount = node.GetInt("amount");

    public ShopInboxReward(
        InventoryStackDescription stack,
        int amount,
        ShopV2InboxItemType itemType,
        IReadOnlyDictionary<string, IAmount>? stats = null,
        IReadOnlyDictionary<string, IAmount>? flucts = null)
        : base(TypeKey, stack, itemType, stats, flucts) =>
        Amount = amount;

    /// <summary>
    /// A preset holds plain numbers, while the calculation expects amounts to draw from;
    /// ToConstants therefore wraps each number in a SingleAmount, and presets go the same way as
    /// drawn values.
    /// </summary>
    public ShopInboxReward(InventoryStackPresetDescription stackPreset, ShopV2InboxItemType itemType)
        : this(stackPreset.Stack, stackPreset.StackAmount, itemType, stackPreset.Stats.ToConstants(), stackPreset.Flucts.ToConstants())
    {
    }

    public int Amount { get; }

    public override int GetAmount(IEntity entity, World world) => Amount;

    protected override Dictionary<string, float> ToFlucts(Dictionary<string, float> drawn) => drawn;
}
