/*
 * Checks how the repair shop and the recycler take in worn items, charge or pay out, and give
 * things back on cancelling. Most tests make an item with Worn, pass it through HandIn, which
 * queues it as a job, and let the bench run before looking at the bag, the stash and the output.
 * The expected amounts follow from the recipes in Prices wherever a test passes them to BareBase.
 */
using Murvel.Model.Home;
using Murvel.Model.Items;
using static Murvel.Model.Tests.Home.BaseFixture;
using static Murvel.Model.Tests.Items.ItemIds;

namespace Murvel.Model.Tests.Home;

public class RepairAndRecycleTests
{
    private const string RepairShop = "mur_building_workshop_repairshop_1";
    private const string Recycler = "mur_building_workshop_recycler_1";

    /// <summary>
    /// The expected numbers below are worked out from these amounts, so a change here means
    /// recalculating them.
    /// </summary>
    private const string Prices = """
        { "recipes": {
          "mur_weapon_melee_sword_1_common": { "ingredients": { "mur_resourse_primary_scrap_1": 10, "mur_resourse_primary_wood_1": 3 } },
          "mur_weapon_melee_sword_1_common_repair": {
            "ingredients": { "mur_resourse_primary_scrap_1": 10, "mur_resourse_primary_wood_1": 1 } } } }
        """;

    [Fact]
    public void ARepairCostsByWearAndLeavesALastingLoss()
    {
        var test = BareBase(Prices);
        var shop = test.PlaceWorkbench<RepairWorkbench>(RepairShop);
        test.Give(Scrap, 10);
        test.Give(Wood, 1);
        // At a quarter of its durability the sword pays three quarters of the price: 7.5 scrap
        // comes to 8 and 0.75 wood comes to 1, leaving 2 and 0.
        HandIn(test, shop, Worn(test, Sword, 0.25));
        Assert.Equal((2, 0), (test.Bag.StackAmount(Scrap), test.Bag.StackAmount(Wood)));

        test.Reload();
        // The reload makes the earlier reference stale, so the shop has to be looked up again.
        shop = test.Again(shop);
        test.Run(shop, 6);

        var sword = Assert.IsType<DurabilityInventoryStack>(shop.GetItemStack(0));
        Assert.Equal(1, sword.NormalizedDurability);
        Assert.Equal(0.1, sword.Corruption, 5);
        // The finished sword must have moved from the stash to the output, not been copied.
        Assert.True(shop.StashInventories.IsEmpty());
    }

    [Fact]
    public void ABackpackIsRepairedWithoutALastingLoss()
    {
        const string Backpack = "mur_backpack_1_common";
        var test = BareBase();
        var shop = test.PlaceWorkbench<RepairWorkbench>(RepairShop);
        test.GivePriceOf(Backpack + "_repair");
        HandIn(test, shop, Worn(test, Backpack, 0.5));
        test.Run(shop, 6);

        var backpack = Assert.IsType<DurabilityInventoryStack>(shop.GetItemStack(0));
        Assert.Equal((1, 0), (backpack.NormalizedDurability, backpack.Corruption));
    }

    /// <summary>
    /// A required tier of 0 stands for an item that this shop may repair. The undamaged sword
    /// passes the tier check and is refused only by CanDrop.
    /// </summary>
    [Theory]
    [InlineData(Sword, 1, false, 0)]
    [InlineData(Sword, 0.5, true, 0)]
    [InlineData("mur_weapon_melee_sword_3_common", 0.5, true, 3)]
    [InlineData("mur_backpack_3_premium_teleport", 0.5, true, 3)]
    public void TheRepairShopTakesWornItemsAndNamesTheTierThatTheyNeed(string id, double durability, bool isTaken, int requiredTier)
    {
        var test = BareBase();
        var shop = test.PlaceWorkbench<RepairWorkbench>(RepairShop);
        var item = Worn(test, id, durability);

        Assert.Equal(isTaken, shop.CanDrop(item, shop.InputCell));
        // Added even where CanDrop refused, so that the tier check and the removal check have an
        // item to look at.
        shop.InputCell.Add(item);
        Assert.Equal((requiredTier == 0, requiredTier), (shop.AllowByRequiredWorkbenchTier(out int tier), tier));
        Assert.False(shop.Building.CheckRemove());
    }

    [Fact]
    public void CancellingARepairGivesBackTheItemThatItsPriceWasFor()
    {
        var test = BareBase(Prices);
        test.Place(GearRack);
        var shop = test.PlaceWorkbench<RepairWorkbench>(RepairShop);
        test.Give(Scrap, 50);
        test.Give(Wood, 5);
        HandIn(test, shop, Worn(test, Sword, 0.5));
        HandIn(test, shop, Worn(test, Sword, 0.9));
        test.Run(shop, 6);
        // Read after two repairs are paid and before the third, so the equality at the end proves
        // that the third price, about 9 of 10 scrap, came back in full.
        int scrap = test.Bag.StackAmount(Scrap);
        HandIn(test, shop, Worn(test, Sword, 0.1));

        // The sword repaired first has left the queue by now, so index 1 is the one at 0.1 and not
        // the one at 0.9.
        shop.RemoveFromCraftQueue(test.Storage, 1, wholeStack: true);

        // Compared to two decimals because Worn rounds to whole points of durability.
        Assert.Equal(0.1, Assert.IsType<DurabilityInventoryStack>(test.Bag.GetStack(Sword)).NormalizedDurability, 2);
        Assert.Equal(scrap, test.Bag.StackAmount(Scrap));
    }

    [Fact]
    public void ARepairIsCancelledOnlyWithRoomForBothTheItemAndItsPrice()
    {
        var test = BareBase(Prices);
        var shop = test.PlaceWorkbench<RepairWorkbench>(RepairShop);
        // Exactly the price for a sword at 0.25, so the bag holds neither material once the repair
        // is queued.
        test.Give(Scrap, 8);
        test.Give(Wood, 1);
        HandIn(test, shop, Worn(test, Sword, 0.25));
        test.FillBag();

        // Sword, scrap and wood need a cell each: two freed cells are too few, and the third makes
        // the difference.
        test.Bag.RemoveStackAmount("mur_ring_1", 2);
        Assert.Equal(RemoveFromQueueCheckResult.NoFreeSpace, shop.CheckRemoveFromCraftQueue(test.Storage, 0));

        test.Bag.RemoveStackAmount("mur_ring_1", 1);
        Assert.Equal(RemoveFromQueueCheckResult.Ok, shop.CheckRemoveFromCraftQueue(test.Storage, 0));
        shop.RemoveFromCraftQueue(test.Storage, 0, wholeStack: true);
        Assert.Equal((1, 8, 1), (test.Bag.StackAmount(Sword), test.Bag.StackAmount(Scrap), test.Bag.StackAmount(Wood)));
    }

    [Fact]
    public void CancellingAFinishedRepairDoesNotFreeTheItemOfTheNext()
    {
        var test = BareBase();
        var shop = test.PlaceWorkbench<RepairWorkbench>(RepairShop);
        test.Give(Scrap, 50);
        test.Give(Wood, 50);
        HandIn(test, shop, Worn(test, Sword, 0.5));
        HandIn(test, shop, Worn(test, Sword, 0.5));
        test.Run(shop, 6);

        // The finished repair is still entry 0 here. Removing it must leave the second sword in
        // the stash, where its own repair needs it.
        shop.RemoveFromCraftQueue(test.Storage, 0, wholeStack: true);

        Assert.Equal((0, 1), (test.Bag.StackAmount(Sword), shop.StashInventories.StackAmount(Sword)));
    }

    [Fact]
    public void AnItemHandedInLaterWaitsBehindTheOthers()
    {
        var test = BareBase();
        var shop = test.PlaceWorkbench<RepairWorkbench>(RepairShop);
        test.Give(Scrap, 50);
        test.Give(Wood, 50);
        DurabilityInventoryStack[] swords = [Worn(test, Sword, 0.5), Worn(test, Sword, 0.4), Worn(test, Sword, 0.3)];
        HandIn(test, shop, swords[0]);
        HandIn(test, shop, swords[1]);
        shop.RemoveFromCraftQueue(test.Storage, 0, wholeStack: true);
        HandIn(test, shop, swords[2]);

        shop.RemoveFromCraftQueue(test.Storage, 0, wholeStack: true);

        // The swords share one id, so only InstanceId tells them apart. Cancelling entry 0 twice
        // must remove the first and the second, even though the third was handed in after a place
        // had become free.
        Assert.Equal(swords[2].InstanceId, Assert.Single(shop.StashInventories.GetAllStacks().Cast<DurabilityInventoryStack>()).InstanceId);
    }

    /// <summary>
    /// Half the recipe, scaled by durability and rounded down, gives 5 and 1 from 10 and 3, then 4
    /// and 1 at 0.8. At 0.05 the scrap share is only 0.25, yet one scrap is still paid out.
    /// </summary>
    [Theory]
    [InlineData(1, 5, 1)]
    [InlineData(0.8, 4, 1)]
    [InlineData(0.05, 1, 0)]
    public void RecyclingYieldsAShareOfTheIngredients(double durability, int scrap, int wood)
    {
        var test = BareBase(Prices);
        var recycler = test.PlaceWorkbench<RecycleWorkbench>(Recycler);
        HandIn(test, recycler, Worn(test, Sword, durability));
        test.Run(recycler, 5);
        // No storage is placed, so the yield stays in the bench until it is taken by hand into the
        // bag.
        Assert.Equal(WorkbenchStopReason.NoFreeSpace, recycler.StopReason);

        Assert.Equal(TakeCraftResultReason.Ok, recycler.TryTakeCraftResult(out _, out _, out _));

        Assert.Equal((scrap, wood, 0), (test.Bag.StackAmount(Scrap), test.Bag.StackAmount(Wood), test.Stock().GetValueOrDefault(Sword)));
        Assert.Empty(recycler.CraftQueue);
    }

    [Fact]
    public void GearThatIsRecoveredVariesAsIfNewlyMade()
    {
        // Two axes as the ingredients make half the recipe one whole axe, a piece of gear with
        // values of its own.
        var test = BareBase("""{ "recipes": { "mur_weapon_melee_sword_1_common": { "ingredients": { "mur_tools_axe_1": 2 } } } }""");
        var recycler = test.PlaceWorkbench<RecycleWorkbench>(Recycler);
        HandIn(test, recycler, test.NewWorn(Sword));
        test.Run(recycler, 5);

        Assert.True(recycler.TryReplaceWholeStackToInventory(test.Bag, 0));

        // Zero would mean that the axe came back without any variation.
        Assert.NotEqual(0, test.Bag.GetStack(Axe)!.GetFluct("max_durability"));
    }

    [Fact]
    public void AYieldWaitsUntilAllOfItFitsIntoTheStorage()
    {
        var test = BareBase(Prices);
        var recycler = test.PlaceWorkbench<RecycleWorkbench>(Recycler);
        test.Place(TimberShed);
        Assert.False(recycler.CanDrop(test.NewWorn("mur_weapon_melee_sword_2_common"), recycler.InputCell));
        HandIn(test, recycler, test.NewWorn(Sword));
        test.Advance(10, step: 1);
        // The shed could hold the wood but not the scrap, and nothing may be stored until both
        // fit.
        Assert.Empty(test.Stock());

        test.Place("mur_building_storage_scrap_1");
        test.Advance(1);
        Assert.Equal((5, 1), (test.Storage.StackAmount(Scrap), test.Storage.StackAmount(Wood)));
    }

    private static DurabilityInventoryStack Worn(TestWorld test, string id, double durability)
    {
        var item = test.NewWorn(id);
        // ChangeDurability takes a difference, not a target: with a maximum of 200 and a share of
        // 0.25, an item at 200 is changed by -150.
        item.ChangeDurability((int)Math.Round(item.MaxDurability * durability) - item.Durability);
        return item;
    }

    /// <summary>
    /// The item must lie in the input cell before the rest, because the start check, the recipe and
    /// the discount are all read from it. Queueing frees the cell, so tests can hand in several
    /// items in a row. The asserts make a refused item fail here and not later in the test.
    /// </summary>
    private static void HandIn(TestWorld test, ItemWorkbench workbench, IInventoryStack item)
    {
        Assert.True(workbench.CanDrop(item, workbench.InputCell));
        workbench.InputCell.Add(item);
        Assert.True(
            workbench is RepairWorkbench shop ? shop.CanStartRepair(test.Storage, out _) : ((RecycleWorkbench)workbench).CanStartRecycle());
        workbench.AddToCraftQueue(test.Storage, workbench.GetRecipeForInput()!.Id, workbench.GetDiscountForInput());
    }
}
