/*
 * Draws the number of items as well as their stats, on top of the calculation in DrawnInboxReward.
 * Its drawn flucts are modifiers, so ToFlucts converts them by the item's stats before the fixed
 * reward is made.
 */
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>A drawn number of an item for the inbox. Its "flucts" are modifiers of the stats.</summary>
[TypeKey<IReward>(TypeKey)]
public sealed class ShopInboxAmountReward : DrawnInboxReward
{
    private const string TypeKey = "shop_inbox_amount";

    public ShopInboxAmountReward(RawNode node, References references)
        : base(node, references)
    {
        Amount = node.TryGetRule<IAmount>("amount", references);
        // The conversion looks up each fluct's key among the item's stats, so an unknown key is
        // refused here instead of failing during a calculation. The check needs the Stack that the
        // base constructor has set; the other constructor doesn't make it.
        node.Require(FluctModifierAmounts.Keys.All(Stack.Stats.ContainsKey), "flucts", "names a stat that the item doesn't have");
    }

    public ShopInboxAmountReward(
        InventoryStackDescription stack,
        IAmount? amount,
        ShopV2InboxItemType itemType,
        IReadOnlyDictionary<string, IAmount>? stats = null,
        IReadOnlyDictionary<string, IAmount>? flucts = null)
        : base(TypeKey, stack, itemType, stats, flucts) =>
        Amount = amount;

    public IAmount? Amount { get; }

    public override int GetAmount(IEntity entity, World world) => (int)(Amount?.Generate(entity, world) ?? 1);

    protected override Dictionary<string, float> ToFlucts(Dictionary<string, float> drawn) => drawn.ToFlucts(Stack);
}
