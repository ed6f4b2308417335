/*
 * Checks the storage that counts, spends and stores items across the bag, the warehouses and the
 * chests at home, with the shop inbox as a further source of payment. The constructor clears away
 * the containers the home starts with, so each test places the buildings it counts on. Most tests
 * put known amounts into several places, call one storage operation and then read the places
 * separately to see where items were taken or put.
 */
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;
using static Murvel.Model.Tests.Items.ItemIds;

namespace Murvel.Model.Tests.Items;

public class StorageInventoriesTests
{
    private const string ChestId = "mur_building_storage_chest_1";
    private const string WoodshedId = "mur_building_storage_wood_1";

    private readonly TestWorld _test = TestWorld.EmptyHanded();

    /// <summary>
    /// ToList copies the chests first, since the loop removes buildings from the collection it
    /// reads.
    /// </summary>
    public StorageInventoriesTests() =>
        Buildings.Get<ContainerBuildingModel>().ToList().ForEach(chest => Buildings.RemoveItem(chest.InstanceId));

    private LocationBuildings Buildings => _test.Home.Buildings;

    /// <summary>
    /// Looked up through the world on each use, so that a test also gets the current storage after
    /// a reload.
    /// </summary>
    private StorageInventories Storage => _test.Storage;

    /// <summary>
    /// The places hold 4, 3, 5 and 6 wood in the order of payment. Paying 10 takes 4 from the
    /// inbox, 3 from the bag and 3 from the warehouse; without the inbox it takes 3, 5 and 2 from
    /// the chest. Asking for 99 takes all there is and doesn't throw.
    /// </summary>
    [Theory]
    [InlineData(3, true, 1, 3, 5, 6)]
    [InlineData(10, true, 0, 0, 2, 6)]
    [InlineData(10, false, 4, 0, 0, 4)]
    [InlineData(99, true, 0, 0, 0, 0)]
    public void APaymentDrawsOnInboxBagWarehouseAndChestInTurn(int amount, bool fromInbox, int inbox, int bag, int warehouse, int chest)
    {
        var box = _test.Place<ContainerBuildingModel>(ChestId).Inventories;
        _test.Place<WarehouseBuildingModel>(WoodshedId);
        _test.Player.ShopInbox.Add(Wood, 4, null, ShopV2InboxItemType.Gift);
        _test.Give(Wood, 3);
        Storage.AddOutput(_test.NewStack(Wood, 5));
        box.Add(_test.NewStack(Wood, 6));
        // 3 + 5 + 6: the 4 in the inbox don't count as stored, although a payment may use them.
        Assert.Equal(14, Storage.StackAmount(Wood));

        Storage.RemoveStackAmount(Wood, amount, fromInbox);

        Assert.Equal((inbox, bag), (_test.Player.ShopInbox.GetStackAmount(Wood), _test.Bag.StackAmount(Wood)));
        Assert.Equal((warehouse, chest), (Storage.StackAmount(Wood, ContainerType.Warehouse), box.StackAmount(Wood)));
    }

    /// <summary>
    /// Chest, warehouse and bag hold 100 + 200 + 350 = 650 wood. The target has five cells for 100
    /// each, so 500 arrive and 150 must still be in storage.
    /// </summary>
    [Fact]
    public void MovingIntoASmallStashLeavesTheRestWhereItWas()
    {
        _test.Place<WarehouseBuildingModel>(WoodshedId);
        _test.Place<ContainerBuildingModel>(ChestId).Inventories.Add(_test.NewStack(Wood, 100));
        Storage.AddOutputFastCraftIncrement(Wood, 200);
        _test.Give(Wood, 350);

        Storage.MoveStackAmount(Wood, 650, _test.Chest());

        Assert.Equal((500, 150), (_test.Chest().StackAmount(Wood), Storage.StackAmount(Wood)));
    }

    [Fact]
    public void OutputsNeverReachTheBagButRefundsDo()
    {
        var box = _test.Place<ContainerBuildingModel>(ChestId).Inventories;
        _test.Place<WarehouseBuildingModel>(WoodshedId);
        // The warehouse has room for 200 wood, so 20 are free after this. The increment of 21 is
        // refused as a whole and doesn't fill up the 20.
        Assert.True(Storage.AddOutputFastCraftIncrement(Wood, 180));
        Assert.False(Storage.AddOutputFastCraftIncrement(Wood, 21) || Storage.CanAddOutput(_test.Item(Wood), 21, []));

        var stack = _test.NewStack(Wood, 30);
        // Unlike the increment, AddOutput stores what fits: 20 of the 30 go in, and the stack
        // keeps 10, which reach neither bag nor chest. These 10 then serve as the first refund.
        Assert.False(Storage.AddOutput(stack));
        Assert.Equal(10, stack.GetAmount());

        Assert.True(Storage.AddRefund(stack, playerInventoryFirst: true));
        Assert.True(Storage.AddRefund(_test.NewStack(Wood, 7), playerInventoryFirst: false));
        Assert.Equal((10, 7), (_test.Bag.StackAmount(Wood), box.StackAmount(Wood)));
    }

    [Fact]
    public void AChestThatIsGoneTakesNoPartEvenWithinTheSameSecond()
    {
        var chest = _test.Place<ContainerBuildingModel>(ChestId);
        Storage.AddRefund(_test.NewStack(Wood, 5), playerInventoryFirst: false);
        // Read before the removal too, so that a total kept from here would show up as 5 below.
        Assert.Equal(5, Storage.StackAmount(Wood));
        int changes = 0;
        Storage.InventoriesChanged += () => changes++;

        Buildings.RemoveItem(chest.InstanceId);
        chest.Inventories.CallInventoriesChanged();
        // The removal and the late signal from the removed chest's inventories may together report
        // one change.
        Assert.Equal((0, 1), (Storage.StackAmount(Wood), changes));

        // This refund prefers storage to the bag, but with the chest gone the bag has to take it.
        Storage.AddRefund(_test.NewStack(Wood, 7), playerInventoryFirst: false);
        Assert.Equal(7, _test.Bag.StackAmount(Wood));
    }

    /// <summary>
    /// The 9 wood don't count while a scaffold stands in the chest's place, and count again once it
    /// is finished. Paying 4 leaves 5, and the same 5 after a reload show that the payment reached
    /// the cells that are saved.
    /// </summary>
    [Fact]
    public void AnUpgradedChestCountsOnceAndPaysFromItsNewCells()
    {
        var chest = _test.Place<ContainerBuildingModel>(ChestId);
        chest.Inventories.Add(_test.NewStack(Wood, 9));
        Assert.Equal(9, Storage.StackAmount(Wood));

        var scaffold = Buildings.ReplaceItem(chest.InstanceId, _test.References.Buildings["mur_construction_storage_chest_2"]);
        Assert.Equal(0, Storage.StackAmount(Wood));
        _test.FinishScaffold(scaffold).StopConstruction();
        Storage.RemoveStackAmount(Wood, 4, allowPayFromInbox: false);
        Assert.Equal(5, Storage.StackAmount(Wood));

        _test.Reload();
        Assert.Equal(5, Storage.StackAmount(Wood));
    }

    /// <summary>
    /// A stone warehouse doesn't serve the woodworking bench, so there is no link at first. Of two
    /// woodsheds the one placed first is linked, and its removal passes the link on to the second.
    /// </summary>
    [Fact]
    public void AWorkbenchIsLinkedToTheFirstWarehouseForItsProducts()
    {
        var sawmill = _test.Place<WorkbenchBuildingModel>("mur_building_production_woodworkbench_1");
        _test.Place<WarehouseBuildingModel>("mur_building_storage_stone_1");
        Assert.Null(Storage.Warehouses.GetWarehouseForWorkbench(sawmill));

        var (first, second) = (_test.Place<WarehouseBuildingModel>(WoodshedId), _test.Place<WarehouseBuildingModel>(WoodshedId));
        Assert.Same(first, Storage.Warehouses.GetWarehouseForWorkbench(sawmill));

        Buildings.RemoveItem(first.InstanceId);
        Assert.Same(second, Storage.Warehouses.GetWarehouseForWorkbench(sawmill));
    }

    /// <summary>
    /// The woodshed takes 200 of the 230 wood. The scrap has no cell there and stays whole, so two
    /// bag cells remain occupied and nothing more can be stored.
    /// </summary>
    [Fact]
    public void PuttingAllAwayLeavesInTheBagWhatFindsNoCell()
    {
        _test.Place<WarehouseBuildingModel>(WoodshedId);
        _test.Give(Wood, 230);
        _test.Give(Scrap, 5);

        Assert.True(Storage.Warehouses.CanStoreAnythingToWarehouses(vipCheck: true));
        Storage.Warehouses.StoreAllToWarehouses(vipCheck: true);

        Assert.Equal((30, 5, 2), (_test.Bag.StackAmount(Wood), _test.Bag.StackAmount(Scrap), _test.Bag.OccupiedCellsCount()));
        Assert.False(Storage.Warehouses.CanStoreAnythingToWarehouses(vipCheck: false));
    }

    [Fact]
    public void AnItemIsFoundAndReplacedWhereverItLies()
    {
        // Clears out any wood the world starts with, so that the sums below count just what this
        // test places.
        InventoriesHelper.RemoveStacksEverywhere(_test.World, [Wood]);
        var sword = _test.NewWorn(Sword);
        var box = _test.Place<ContainerBuildingModel>(ChestId).Inventories;
        _test.Place<WarehouseBuildingModel>(WoodshedId);
        box.Add(sword);
        box.Add(_test.NewStack(Wood, 1));
        Storage.AddOutputFastCraftIncrement(Wood, 2);
        _test.Give(Wood, 4);
        _test.Player.ShopInbox.Add(Wood, 8, null, ShopV2InboxItemType.Gift);
        // Same asks for the very stack in the chest, not an equal one.
        Assert.Same(box.GetStack(Sword), InventoriesHelper.FindStackByInstanceId(_test.World, sword.InstanceId));

        // The wood in chest, warehouse, bag and inbox is 1 + 2 + 4 + 8 = 15, which makes 16 items
        // with the sword. At a rate of 0.5 they become 8 scrap, expected as a single inbox entry.
        InventoriesHelper.ReplaceStacksEverywhere(_test.World, [Wood, Sword], [Scrap], [0.5f], "test", out bool compensated);

        Assert.Equal((true, 0, 0), (compensated, Storage.StackAmount(Wood), Storage.StackAmount(Sword)));
        Assert.Equal([(Scrap, 8)], _test.Player.ShopInbox.Items.Select(item => (item.Id, item.Count)));
    }

    [Fact]
    public void CountingTheIngredientsOfAWindowFullOfRecipesAllocatesNothing()
    {
        _test.FillStorage(chests: 30, warehouses: 10);
        // Storage, recipe list and filter are made before the measurement, so that their own
        // allocations aren't counted. Keep new setup out of the measured lambda.
        var storage = Storage;
        var recipes = _test.References.Recipes.Values.Where(recipe => recipe.RecipeType == RecipeType.Workbench).Take(60).ToList();
        var filter = new InventoryStackFilterMultiDescription(new RawNode { ["stack_filter_id"] = "any_material" }, _test.References);
        int affordable = 0;

        Assert.Equal(0, Garbage.Of(() =>
        {
            foreach (var recipe in recipes)
                affordable += recipe.CheckRecipe(storage) ? 1 : 0;
            storage.StackAmount(filter);
        }));
        // At least one recipe must be affordable, so the zero isn't merely the result of checks
        // against an empty storage.
        Assert.True(affordable > 0);
    }
}
