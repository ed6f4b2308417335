/*
 * Checks where awarded items end up: in the equipment, the bag, a chest or, when no cell is free,
 * the shop inbox, and what the returned result reports. Give awards one item, to the player unless
 * told otherwise, and FillBag takes away the free cells to force the overflow cases. Further tests
 * cover drop tables, the kinds of inbox reward, taking items away and the rule that asks for room.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Shop;

namespace Murvel.Model.Tests.Core;

public class ItemRewardTests
{
    private const string Wood = "mur_resourse_primary_wood_1";
    private const string Ball = "mur_tools_murdice_1";
    private const string Sword = "mur_weapon_melee_sword_1_common";
    private const string Keepsake = "test_keepsake";

    /// <summary>
    /// The keepsake is added for these tests: one to a cell and without durability, so that plain
    /// single items are covered beside the sword.
    /// </summary>
    private readonly TestWorld _test =
        new($$"""{ "inventory_stacks": { "{{Keepsake}}": { "type": "single", "version": "1.0.0", "max_amount": 1 } } }""");

    private CharacterModel Character => _test.Player.Character;

    private ShopV2Inbox Inbox => _test.Player.ShopInbox;

    [Fact]
    public void AStackIsOneUnlessToldAndNeverMoreThanACellHolds()
    {
        var max = _test.Item(Wood).MaxAmount;
        Assert.Equal(1, ((LimitedInventoryStackRewardResult)Give(Wood)).AddAmount);
        Assert.Equal(max, ((LimitedInventoryStackRewardResult)Give(Wood, max + 500)).AddAmount);
        // The 500 above the limit are lost and not spread over further cells: only max and the
        // earlier single piece are there.
        Assert.Equal(max + 1, Character.Inventories.StackAmount(Wood));
    }

    [Fact]
    public void WhatIsAtHandIsToppedUpFirst()
    {
        var max = _test.Item(Ball).MaxAmount;
        // The first stack goes to the equipment and lacks two; of the next five, two fill it and
        // three go to the bag.
        Give(Ball, max - 2);
        Give(Ball, 5);
        Assert.Equal((max, 3), (Character.Equip.StackAmount(Ball), Character.Inventories.StackAmount(Ball)));
    }

    [Fact]
    public void TheRestThatFindsNoRoomIsReported()
    {
        // Given before the bag is filled, so that room for exactly two remains on this stack.
        Give(Wood, _test.Item(Wood).MaxAmount - 2);
        FillBag();
        var result = (LimitedInventoryStackRewardResult)Give(Wood, 5);
        // AddAmount keeps the five asked for, and RestAmount holds the three that found no room.
        Assert.Equal((5, 3), (result.AddAmount, result.RestAmount));
    }

    [Fact]
    public void GearIsPutOnIfItsCellIsFree()
    {
        var first = (DurabilityInventoryStackRewardResult)_test.Award(
            RuleText.Expand($$"""{ "type": "inventory_stack", "inventory_stack_id": "{{Sword}}", "durability": #7.9 }"""));
        // The rule for a weapon sees the equipped sword, while player_has_stack looks only at what
        // is carried and must not find it.
        Assert.True(_test.Holds("""{ "type": "weapon" }""") && !_test.Holds("""{ "type": "weapon", "tag": "head" }"""));
        Assert.False(_test.Holds($$"""{ "type": "player_has_stack", "stack": "{{Sword}}" }"""));
        // A durability of 7.9 is cut to 7, both in the result and on the equipped piece.
        Assert.Equal((7, 7), (first.Stack.Durability, ((DurabilityInventoryStack)Character.Weapon.Stack!).Durability));
    }

    [Fact]
    public void ATinyShareOfDurabilityIsNotBroken()
    {
        var reward = new InventoryStackReward(Sword, durabilityPercent: new SingleAmount(0.0001));
        // However small the share, the piece is made with at least one point.
        Assert.Equal(1, ((DurabilityInventoryStack)reward.MakeStack(_test.Player, _test.World)).Durability);
    }

    [Theory]
    [InlineData(Sword)]
    [InlineData(Keepsake)]
    public void APieceThatFindsNoCellWaitsInTheInbox(string item)
    {
        FillBag();
        // The first pieces may still find an equipment cell, so only the last is certain to go to
        // the inbox. ToList makes the awards happen here; a lazy query would run them after the
        // reload.
        var results = Enumerable.Range(0, 5).Select(_ => Give(item, target: Character)).ToList();
        _test.Reload();
        Assert.IsType<ShopInboxRewardResult>(results[^1]);
        // The inbox must hold exactly as many as the results claimed, also after loading.
        Assert.Equal(results.OfType<ShopInboxRewardResult>().Count(), Inbox.GetStackAmount(item));
        Assert.True(_test.Holds($$"""{ "type": "inbox_item_exists", "item": "{{item}}" }"""));
    }

    [Fact]
    public void AFullChestIsNotSaidToHaveReceivedAPiece()
    {
        // The chest takes five pieces, one to a cell. The last two awards must return a different
        // kind of result.
        var (chest, reward) = (_test.Chest(), new InventoryStackReward(Keepsake));
        var results = Enumerable.Range(0, 7).Select(_ => reward.Award(_test.Location, chest, _test.World)).ToList();
        Assert.Equal((5, 5), (chest.StackAmount(Keepsake), results.OfType<SingleInventoryStackRewardResult>().Count()));
    }

    [Fact]
    public void ADropTablePaysExactlyWhatWasCalculated()
    {
        var table = new StackCollectionReward(_test.References.StackCollections["mur_loot_common_1"]);
        var leaves = table.CalculateRewards(_test.Player, _test.World).Cast<InventoryStackReward>().ToList();
        // Guards the comparison below, which two empty sets would pass.
        Assert.NotEmpty(leaves);
        // Calculating must not hand anything out; only the leaves awarded next do.
        Assert.True(Character.Inventories.IsEmpty());
        leaves.ForEach(leaf => leaf.Award(_test.Player, _test.World));
        var owned = Character.Inventories.GetAllStacks().Concat(Character.Equip.GetAllStacks());
        // Compared as sets of ids, since several leaves can end up in one stack and the order in
        // the cells does not matter.
        Assert.Equal(leaves.Select(leaf => leaf.Stack).ToHashSet(), owned.Select(stack => stack.Id).ToHashSet());
    }

    /// <summary>
    /// The first kind stores 1.05 unchanged; the other two take it as a modifier and store what the
    /// item's damage stat makes of it. Without an amount, one piece is sent.
    /// </summary>
    [Theory]
    [InlineData("""{ "type": "shop_inbox", "inventory_stack_id": "ID", "amount": 1, "flucts": { "damage": #1.05 } }""", false)]
    [InlineData("""{ "type": "shop_inbox_amount", "inventory_stack_id": "ID", "flucts": { "damage": #1.05 } }""", true)]
    [InlineData("""{ "type": "shop_inbox_fixed", "stack": "ID", "amount": 1, "flucts": { "damage": 1.05 } }""", true)]
    public void InboxKindsDifferInHowTheyReadFlucts(string json, bool isModifier)
    {
        _test.Award(RuleText.Expand(json.Replace("ID", Sword)));
        var item = Assert.Single(Inbox.GetStackItems(Sword));
        Assert.Equal((1, isModifier ? _test.Item(Sword).Stats["damage"].GetFluct(1.05f) : 1.05f), (item.Count, item.GetFluct("damage")));
    }

    /// <summary>
    /// Three are in the bag: the first kind takes all, the second one by default, and a count of 5
    /// takes the three without touching the equipment.
    /// </summary>
    [Theory]
    [InlineData("""{ "type": "remove_stack", "stack": "ID" }""", 0)]
    [InlineData("""{ "type": "consume_stack_from_player_inventory", "inventory_stack_id": "ID" }""", 2)]
    [InlineData("""{ "type": "consume_stack_from_player_inventory", "inventory_stack_id": "ID", "count": 5 }""", 0)]
    public void TakingLeavesWhatIsEquipped(string json, int left)
    {
        Give(Ball, 4);
        // Added to the bag directly, because Give would top up the equipped stack first.
        Character.Inventories.Add(_test.NewStack(Ball, 3));
        _test.Award(json.Replace("ID", Ball));
        Assert.Equal((left, 4), (Character.Inventories.StackAmount(Ball), Character.Equip.StackAmount(Ball)));
    }

    /// <summary>
    /// Wood can join its stack in the bag. The balls are equipped, so they offer room only if the
    /// equipment is checked, and the sword has no stack to join.
    /// </summary>
    [Theory]
    [InlineData(Wood, false, true)]
    [InlineData(Ball, false, false)]
    [InlineData(Ball, true, true)]
    [InlineData(Sword, true, false)]
    public void AFullBagHasRoomOnlyOnAStack(string item, bool checkEquip, bool hasRoom)
    {
        Give(Wood);
        Give(Ball);
        FillBag();
        var json = $$"""
            { "type": "inventory_empty_slot", "reward_stack": "{{item}}", "check_equip": {{(checkEquip ? "true" : "false")}} }
            """;
        Assert.Equal(hasRoom, _test.Holds(json, Character));
    }

    private IRewardResult Give(string item, int? amount = null, IEntity? target = null) =>
        new InventoryStackReward(item, amount: amount is { } count ? new SingleAmount(count) : null)
            .Award(target ?? _test.Player, _test.World);

    private void FillBag()
    {
        // Ends only because added pickaxes use up the empty cells; stacks already begun keep their
        // room.
        while (Character.Inventories.EmptyCellsCount() > 0)
            Character.Inventories.Add(_test.NewStack("mur_tools_pickaxe_1"));
    }
}
