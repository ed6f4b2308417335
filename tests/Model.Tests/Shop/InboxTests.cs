/*
 * Exercises the shop inbox, a list with the newest entry on top that holds goods until the player
 * takes them. Add splits an amount into entries or joins it to a recent one of the same item and
 * type, and TakeAndApply moves goods on into the bag, the equipment or the wallet. Most tests
 * compare the counts in list order, so they check order and amounts together. Entries also have an
 * age, which grows over a reload and decides on merging and expiry.
 */
using Murvel.Model.Items;
using Murvel.Model.Shop;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;
using static Murvel.Model.Tests.Items.ItemIds;
using static Murvel.Shared.Data.ShopV2InboxItemType;

namespace Murvel.Model.Tests.Shop;

public class InboxTests
{
    /// <summary>
    /// The lifetime is given under ADS while the tests add entries of type Ads, so the lookup has
    /// to ignore case. The entry spelled Ads is removed so that it can't answer instead.
    /// </summary>
    private readonly TestWorld _test =
        TestWorld.EmptyHanded("""{ "shop_v2_inbox": { "separate_inbox": true, "items_lifetime": { "Ads": "$remove", "ADS": 100 } } }""");

    /// <summary>
    /// Looked up on each use, so that no test keeps hold of an inbox across a reload.
    /// </summary>
    private ShopV2Inbox Inbox => _test.Player.ShopInbox;

    private IEnumerable<int> Counts => Inbox.Items.Select(item => item.Count);

    [Fact]
    public void ADeliveryJoinsARecentEntryOfTheSameKindAndBringsItToTheTop()
    {
        Inbox.Add(Wood, 2500, null, Gift);
        Inbox.Add(Sword, 2, null, Gift);
        Inbox.Add(Wood, 7, null, Purchased);
        Inbox.Add(Wood, 600, null, "GIFT");
        // The 2500 wood came in as 1000, 1000 and 500. The 600 join the 500 to make 1100, which
        // becomes a full entry of 1000 and a rest of 100 on top. The 7 stay apart because their
        // type differs.
        Assert.Equal([100, 1000, 7, 1, 1, 1000, 1000], Counts);

        // Once the merge time has passed, the entry of 100 is too old to be joined, although it
        // has room.
        _test.Reload(secondsAway: Inbox.Description.MergeTimeBias);
        Inbox.Add(Wood, 5, null, Gift);
        Assert.Equal([5, 100, 1000, 7, 1, 1, 1000, 1000], Counts);
    }

    /// <summary>
    /// Swords of type Ads live 100 seconds: after 99 both are still there, after one more they are
    /// gone, while the gift stays.
    /// </summary>
    [Fact]
    public void EntriesExpireByTheirTypeEvenWhileTheGameIsClosed()
    {
        Inbox.Add(Herb, 3, null, Gift);
        Inbox.Add(Sword, 2, null, ShopV2InboxItemType.Ads);

        _test.Reload(secondsAway: 99);
        Assert.Equal([1, 1, 3], Counts);
        _test.Reload(secondsAway: 1);
        Assert.Equal([3], Counts);
    }

    /// <summary>
    /// The purchase was added last and is used first: 150 takes all of it and 50 of the gift. For
    /// 250 both are emptied and the missing 50 returned; 0 takes nothing.
    /// </summary>
    [Theory]
    [InlineData(150, 0, new[] { 50 })]
    [InlineData(250, 50, new int[0])]
    [InlineData(0, 0, new[] { 100, 100 })]
    public void PayingUsesTheNewestEntriesFirst(int amount, int missing, int[] left)
    {
        Inbox.Add(Wood, 100, null, Gift);
        Inbox.Add(Wood, 100, null, Purchased);

        Assert.Equal(missing, Inbox.TryTakeStackAmount(Wood, amount));
        Assert.Equal(left, Counts);
    }

    [Fact]
    public void TheShopAndTheMailboxAreWatchedApart()
    {
        Inbox.Add(Wood, 1, null, Gift, showInShop: true);
        Inbox.Add(Wood, 2, null, Gift);

        Inbox.SetWatched(isShop: true);

        Assert.Equal((0, 1), (Inbox.GetNewItemsCount(isShop: true), Inbox.GetNewItemsCount(isShop: false)));
        Assert.Equal(2, Inbox.GetStackAmount(Wood, countInbox: false, countMailbox: true));
    }

    [Fact]
    public void CompensationsAreAnnouncedMigrationByMigration()
    {
        Inbox.Add(Wood, 1, null, Compensation, migrationId: "57");
        Inbox.Add(Herb, 2, null, Compensation, migrationId: "64");
        Inbox.Add(Wood, 3, null, Compensation, migrationId: "57");
        Assert.Equal(["57", "64"], Inbox.GetCompensationsGroupedByMigrations(isNotified: false).Keys);

        Inbox.SetIsNotifiedForCompensations("57", true);

        Assert.Equal([2], Inbox.GetCompensations(isNotified: false).Select(item => item.Count));
    }

    [Fact]
    public void EachTakeMovesOneStackAsFarAsThereIsRoom()
    {
        // Leaves two free cells, one of which the 70 wood then takes.
        _test.Give(Sword, _test.Bag.CellsCount() - 2);
        _test.Give(Wood, 70);
        Inbox.Add(Wood, 500, null, Gift);
        var taken = new List<int>();
        _test.World.WorldEventBus.OnInventoryStackTaken += (_, amount) => taken.Add(amount);

        for (int i = 0; i < 3; i++)
            Inbox.Items[0].TakeAndApply(_test.Player);

        // The first take moves a stack of 100: 30 top up the 70 and the other 70 open the last
        // cell. The second has room for 30, and the third moves nothing and raises no event.
        Assert.Equal([100, 30], taken);
        Assert.Equal((200, 370), (_test.Bag.StackAmount(Wood), Inbox.GetStackAmount(Wood)));
    }

    [Fact]
    public void AWornItemComesOutAsItWentIn()
    {
        var sword = _test.NewWorn(Sword);
        sword.SetFluct("damage", 0.5f);
        sword.ChangeDurability(5 - sword.Durability);
        Inbox.Add(sword, Default);
        _test.Reload();
        int taken = 0;
        Inbox.ItemTaken += (_, amount) => taken += amount;

        Inbox.Items[0].TakeAndApply(_test.Player);

        // The weapon slot is empty, so the sword goes straight into it, with its damage value and
        // durability kept through the save.
        Assert.True(_test.Player.Character.Weapon.Stack?.LooksEqual(sword));
        Assert.Equal((1, 0), (taken, Inbox.Items.Count));
    }

    [Fact]
    public void CurrencyIsPaidOnce()
    {
        var before = _test.Player.Donut.Amount;
        Inbox.Add(ShopV2Inbox.DonutId, 1, "earn_coin_soft_50", Gift);
        var entry = Inbox.Items[0];
        // The coin sets the amount to 50 whatever count was passed, and a currency gift is listed
        // in the shop, unlike a gift of wood.
        Assert.Equal((50, true), (entry.Count, entry.ShowInShop));

        entry.TakeAndApply(_test.Player);
        // The entry is still held here after it has left the inbox; taking it again must pay
        // nothing.
        entry.TakeAndApply(_test.Player);

        Assert.Equal(before + 50, _test.Player.Donut.Amount);
        Assert.Empty(Inbox.Items);
    }

    [Fact]
    public void BoughtItemsArriveWithTheirSpreadAndRetiredOnesAreLeftOut()
    {
        ExpectedLog.Error("Missing stack retired for intent");
        var node = JSONUtil.ReadJsonUnwrap("""{ "type": "stack_preset", "inventory_stack_preset_id": "preset_mur_tools_axe_2" }""");
        var preset = _test.References.BuildTypedDescription<ShopV2ItemDescription>(node);
        ShopV2ItemData[] records = [new ShopV2StackItemData { StackId = "retired" }, preset.ToData()];

        // The retired record is dropped while the models are built, so one is left to apply, and
        // it goes to the inbox.
        Assert.Single(ShopV2ItemModelFactory.ValidateAndBuild(records, _test.World)).Apply(null);

        var axe = Assert.IsType<DurabilityInventoryStack>(Assert.Single(Inbox.GetFilteredItems(showInShop: true)).BuildStacks(1)[0]);
        Assert.Equal(("mur_tools_axe_2", 264), (axe.Id, axe.Durability));
    }
}
