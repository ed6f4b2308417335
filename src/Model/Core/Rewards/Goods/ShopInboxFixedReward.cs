/*
 * Puts a settled number of one item into the inbox of the world's player and reports the same
 * values in the result. It is either read from design data or made by a DrawnInboxReward when that
 * is calculated. The two ways differ in their flucts: those from data are modifiers and are
 * converted on first use, those passed in code are positions already.
 */
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Puts items with settled values into the player's inbox.</summary>
[TypeKey<IReward>(TypeKey)]
public sealed class ShopInboxFixedReward : Reward
{
    private const string TypeKey = "shop_inbox_fixed";

    // Lazy, since an item that the design data names may be built after this reward.
    private readonly Lazy<InventoryStackDescription> _stack;
    private readonly Lazy<Dictionary<string, float>> _flucts;

    public ShopInboxFixedReward(RawNode node, References references)
        : base(node)
    {
        StackId = node.GetId<InventoryStackDescription>("stack");
        Amount = node.GetInt("amount");
        ItemType = node.GetEnum<ShopV2InboxItemType>("item_type");
        Stats = node.GetFloatDictionary("stats");
        var fluctModifiers = node.GetFloatDictionary("flucts");
        _stack = new(() => references.InventoryStacks[StackId]);
        // Reading Flucts first also resolves Stack, since the conversion needs the item's stats.
        // Lazy keeps an exception from its factory, so a lookup that failed once fails at each
        // later read too.
        _flucts = new(() => fluctModifiers.ToFlucts(Stack));
    }

    public ShopInboxFixedReward(
        InventoryStackDescription stack, int amount, Dictionary<string, float>? stats, Dictionary<string, float>? flucts,
        ShopV2InboxItemType itemType)
        : base(TypeKey)
    {
        (StackId, Amount, ItemType, Stats) = (stack.Id, amount, itemType, stats ?? []);
        _stack = new(stack);
        // Taken as positions within the spreads; converting them again would change the item's
        // values.
        _flucts = new(flucts ?? []);
    }

    public string StackId { get; }

    public InventoryStackDescription Stack => _stack.Value;

    public int Amount { get; }

    public ShopV2InboxItemType ItemType { get; }

    public IReadOnlyDictionary<string, float> Stats { get; }

    public IReadOnlyDictionary<string, float> Flucts => _flucts.Value;

    public override IRewardResult Award(IEntity entity, World world)
    {
        // Awarding draws nothing, so a caller that inspected this reward beforehand saw the values
        // that are passed on here.
        world.Player.ShopInbox.Add(Stack.Id, Amount, null, ItemType, Stats, Flucts);
        return new ShopInboxRewardResult(Type, Stack.Id, Amount, Stats, Flucts);
    }
}
