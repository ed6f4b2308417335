/*
 * Turns a reward whose amount, stats and flucts are still to be drawn into one with settled
 * values. Calculating draws the stats, then the flucts, then the amount, and appends a single
 * ShopInboxFixedReward; nothing reaches the inbox before that one is awarded. Derived classes
 * supply the number through GetAmount and say through ToFlucts what their drawn flucts mean.
 */
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>An item for the inbox whose values are drawn by the calculation, which leaves a <see cref="ShopInboxFixedReward"/>.</summary>
public abstract class DrawnInboxReward : CalculatedReward
{
    protected DrawnInboxReward(RawNode node, References references)
        : base(node)
    {
        // The item is looked up while this reward is being built, so it has to be available by
        // then; ShopInboxFixedReward defers the same lookup.
        Stack = references.InventoryStacks[node.GetString("inventory_stack_id")];
        ItemType = node.GetEnum<ShopV2InboxItemType>("item_type");
        Stats = node.GetRuleMap<IAmount>("stats", references);
        FluctModifierAmounts = node.GetRuleMap<IAmount>("flucts", references);
    }

    protected DrawnInboxReward(
        string type,
        InventoryStackDescription stack,
        ShopV2InboxItemType itemType,
        IReadOnlyDictionary<string, IAmount>? stats,
        IReadOnlyDictionary<string, IAmount>? flucts)
        : base(type)
    {
        (Stack, ItemType) = (stack, itemType);
        Stats = stats ?? new Dictionary<string, IAmount>();
        FluctModifierAmounts = flucts ?? new Dictionary<string, IAmount>();
    }

    public InventoryStackDescription Stack { get; }

    public ShopV2InboxItemType ItemType { get; }

    public IReadOnlyDictionary<string, IAmount> Stats { get; }

    public IReadOnlyDictionary<string, IAmount> FluctModifierAmounts { get; }

    public abstract int GetAmount(IEntity entity, World world);

    public override void CalculateRewards(List<IReward> promises, IEntity entity, World world)
    {
        var stats = Stats.GenerateAll(entity, world);
        var flucts = ToFlucts(FluctModifierAmounts.GenerateAll(entity, world));
        promises.Add(new ShopInboxFixedReward(Stack, GetAmount(entity, world), stats, flucts, ItemType));
    }

    /// <summary>
    /// Must return positions within the stats' spreads, because the ShopInboxFixedReward made from
    /// the result stores them as they are.
    /// </summary>
    protected abstract Dictionary<string, float> ToFlucts(Dictionary<string, float> drawn);
}
