/*
 * Creates an item stack with drawn stats, durability and amount, and finds a place for it. Award
 * picks the inventories, has MakeStack draw the stack and then goes by its kind: AwardLimited
 * divides a LimitedInventoryStack between equipment and inventories, while any other stack is
 * placed whole or handed to KeepInInbox. The amounts are generated again at each call, so two
 * calls of MakeStack or GetAmount may give different values.
 */
using Murvel.Model.Characters;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Makes a stack and puts it into the target's equipment or inventories.</summary>
[TypeKey<IReward>(TypeKey)]
public sealed class InventoryStackReward : Reward
{
    private const string TypeKey = "inventory_stack";

    /// <summary>
    /// Neither this nor the equip flag is read from design data: the node constructor leaves them
    /// at null and false, and only code can set them.
    /// </summary>
    private readonly IAmount? _durabilityPercent;
    private readonly bool _equip;

    public InventoryStackReward(RawNode node, References references)
        : this(
            node.GetId<InventoryStackDescription>("inventory_stack_id"),
            node.TryGetRule<IAmount>("durability", references),
            node.TryGetRule<IAmount>("amount", references),
            node.GetRuleMap<IAmount>("stats", references),
            node.GetRuleMap<IAmount>("flucts", references))
    {
    }

    /// <param name="durabilityPercent">A share of the full durability; used when there is no <paramref name="durability"/>.</param>
    /// <param name="equip">The stack is for the target's equipment only.</param>
    public InventoryStackReward(
        string inventoryStackId,
        IAmount? durability = null,
        IAmount? amount = null,
        IReadOnlyDictionary<string, IAmount>? stats = null,
        IReadOnlyDictionary<string, IAmount>? flucts = null,
        IAmount? durabilityPercent = null,
        bool equip = false)
        : base(TypeKey)
    {
        (Stack, Durability, Amount) = (inventoryStackId, durability, amount);
        // An empty map becomes null, so a null check is enough to tell that there are no stats;
        // InventoryStackRewardInfo relies on this to leave the stats out. GenerateAll takes null
        // as an empty map.
        Stats = stats is { Count: > 0 } ? stats : null;
        Flucts = flucts is { Count: > 0 } ? flucts : null;
        (_durabilityPercent, _equip) = (durabilityPercent, equip);
    }

    /// <summary>The id of the item.</summary>
    public string Stack { get; }

    public IAmount? Amount { get; }

    public IAmount? Durability { get; }

    public IReadOnlyDictionary<string, IAmount>? Stats { get; }

    public IReadOnlyDictionary<string, IAmount>? Flucts { get; }

    /// <summary>
    /// Null for a target that is neither a player nor a character, such as a loot object; such a
    /// target has no equipment here and can't use the inbox.
    /// </summary>
    public static CharacterModel? GetCharacterModel(IEntity entity) =>
        entity is Player player ? player.Character : entity as CharacterModel;

    public static IInventories GetInventories(IEntity entity) => entity switch
    {
        Player player => player.Character.Inventories,
        CharacterModel character => character.Inventories,
        LootObjectModel loot => loot.Inventories,
        ContainerBuildingModel chest => chest.Inventories,
        _ => throw new KeyNotFoundException(
            $"Key \"inventories\" have no reference to \"IInventories\" in item of type {entity.GetType().Name}"),
    };

    /// <summary>
    /// The cast cuts off the fraction, so a drawn 2.9 gives 2. Without an amount the answer is 1.
    /// </summary>
    public int GetAmount(IEntity entity, World world) => (int)(Amount?.Generate(entity, world) ?? 1);

    /// <summary>Draws the stack without placing it.</summary>
    public IInventoryStack MakeStack(IEntity entity, World world)
    {
        var stack = world.References.InventoryStacks[Stack].CreateStack(world);
        DrawStats(stack, entity, world);
        // ChangeDurability is given a difference: for a stack made with 80 and a drawn value of 20
        // it gets -60.
        if (stack is DurabilityInventoryStack worn)
            worn.ChangeDurability(DrawDurability(worn.Durability, entity, world) - worn.Durability);
        return stack is LimitedInventoryStack ? stack.WithAmount(GetAmount(entity, world)) : stack;
    }

    /// <summary>
    /// An equipping reward passes the equipment itself as the inventories, so an item that doesn't
    /// fit isn't put among the ordinary ones. Only a target without equipment falls back to
    /// GetInventories, which throws for an entity that holds none.
    /// </summary>
    public override IRewardResult Award(IEntity entity, World world) =>
        Award(entity, (_equip ? GetEquip(entity) : null) ?? GetInventories(entity), world);

    /// <summary>Awards into the given inventories what the target's equipment doesn't take.</summary>
    public IRewardResult Award(IEntity entity, IInventories inventories, World world)
    {
        var stack = MakeStack(entity, world);
        if (stack is LimitedInventoryStack)
            return AwardLimited(stack, entity, inventories, world);

        // Only a durable stack goes to the equipment by itself, and only while a cell is free for
        // it.
        var destination = stack is DurabilityInventoryStack && GetEquip(entity) is { } equip && equip.GetFreeCell(stack) is not null
            ? equip
            : inventories;
        if (!destination.Add(stack))
            return KeepInInbox(stack, entity, world);
        return stack is DurabilityInventoryStack worn
            ? new DurabilityInventoryStackRewardResult(Type, worn)
            : new SingleInventoryStackRewardResult(Type, Stack);
    }

    private static IInventories? GetEquip(IEntity entity) => GetCharacterModel(entity)?.Equip;

    private LimitedInventoryStackRewardResult AwardLimited(IInventoryStack stack, IEntity entity, IInventories inventories, World world)
    {
        var amount = stack.GetAmount();
        var rest = amount;
        if (GetEquip(entity) is { } equip)
        {
            // A stack that is at hand already is only topped up.
            var room = equip.GetAvailableMerge(stack, 1);
            // Room for merging comes first; the equipment's free space counts only when there is
            // none. With an amount of 10 and room for 4, 4 go to the equipment and 6 are left for
            // the inventories.
            rest -= Place(Math.Min(amount, room > 0 ? room : equip.StackAmountFreeSpace(stack.GetDescription())), equip);
        }

        rest -= Place(rest, inventories);
        // What neither place took is reported as the rest and doesn't go to the inbox.
        return new LimitedInventoryStackRewardResult(Type, Stack, amount, rest);

        int Place(int count, IInventories destination)
        {
            if (count < 1)
                return 0;

            var part = stack.Clone().WithAmount(count);
            // Stats are drawn again for each part, so the equipped part and the stored part may
            // differ in them.
            DrawStats(part, entity, world);
            // A failed Add may still have taken some, so what the part holds afterwards counts as
            // not placed: with a count of 6 and 1 left in the part, 5 were placed.
            return destination.Add(part) ? count : count - part.GetAmount();
        }
    }

    /// <summary>A piece that finds no cell waits in the player's inbox. Any other target doesn't get it, and the result says so.</summary>
    private IRewardResult KeepInInbox(IInventoryStack stack, IEntity entity, World world)
    {
        if (GetCharacterModel(entity) is not { IsPlayer: true })
            return EmptyResult;

        world.Player.ShopInbox.Add(stack, ShopV2InboxItemType.Default);
        return new ShopInboxRewardResult(Type, Stack, 1, stack.GetData().Stats, stack.GetData().Flucts);
    }

    private void DrawStats(IInventoryStack stack, IEntity entity, World world) =>
        stack.WithStats(Stats.GenerateAll(entity, world), Flucts.GenerateAll(entity, world));

    private int DrawDurability(int full, IEntity entity, World world)
    {
        // A drawn durability wins over the share. The share is multiplied by the full value, cut
        // to a whole number and kept at 1 or more: 0.25 of 80 gives 20, while 0.25 of 3 is cut to
        // 0 and becomes 1.
        if (Durability is not null)
            return (int)Durability.Generate(entity, world);
        return _durabilityPercent is null ? full : Math.Max(1, (int)(_durabilityPercent.Generate(entity, world) * full));
    }
}
