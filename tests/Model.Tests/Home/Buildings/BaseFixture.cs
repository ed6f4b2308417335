/*
 * Prepares the home that the base tests share and gives them short ways to pay, queue, fill the
 * bag and count goods. BareBase comes first, and the extension methods then work on the TestWorld
 * it returns. Models are replaced by a reload or an upgrade while their InstanceId stays, so a
 * test must fetch them with Again instead of holding on to old ones.
 */
using Murvel.Model.Home;
using Murvel.Model.Tests.Items;

namespace Murvel.Model.Tests.Home;

/// <summary>A home with nothing on its grid but the nexus, and the ids that the tests of the base use.</summary>
internal static class BaseFixture
{
    public const string Stone = "mur_resourse_primary_stone_1";
    public const string Fiber = "mur_resourse_primary_fiber_1";
    public const string Plank = "mur_resourse_secondary_plank_1";
    public const string Berry = "mur_consumable_primary_berry_1";
    public const string Nexus = "mur_building_funcitonal_nexus_1";
    public const string Chest = "mur_building_storage_chest_1";
    public const string TimberShed = "mur_building_storage_wood_1";
    public const string GearRack = "mur_building_storage_equipment_1";
    public const string Armoury = "mur_building_workshop_equipworkbench_1";

    /// <summary>Makes planks of nothing but wood, while somebody works at it.</summary>
    public const string Sawhorse = "mur_building_production_woodworkbench_1";

    public static TestWorld BareBase(string? design = null, int seed = 1)
    {
        var test = TestWorld.EmptyHanded(design, seed);
        var home = test.Home;
        // Walks a separate list because removing a building changes the collection that is being
        // read.
        foreach (var building in home.Buildings.ValuesToListAlloc.Where(each => each.AlignToGrid && each is not NexusBuildingModel))
            home.BuilderWriter.RemoveBuildingAt(test.CellOf(building));
        // The nexus is placed only if the home came without one, so tests can count on exactly one
        // being found.
        if (!home.Buildings.Get<NexusBuildingModel>().Any())
            test.Place(Nexus, new(32, 32));
        return test;
    }

    public static BuilderGridPosition CellOf(this TestWorld test, BuildingModel building) =>
        building.GetGridPosition(test.Home.Description);

    /// <summary>The same building after a reload or an upgrade.</summary>
    public static T Again<T>(this TestWorld test, BuildingModel building)
        where T : BuildingModel =>
        test.Home.Buildings.Get<T>().Single(each => each.InstanceId == building.InstanceId);

    /// <summary>
    /// Goes through the building, as the workbench has no lasting id that is used here. The cast
    /// throws if the building now holds another kind of workbench.
    /// </summary>
    public static T Again<T>(this TestWorld test, T workbench)
        where T : BaseWorkbench =>
        (T)test.Again<WorkbenchBuildingModel>(workbench.Building).Workbench;

    public static void GivePriceOf(this TestWorld test, string recipeId, int units = 1)
    {
        // Amounts are per unit: an ingredient of 3 with units 2 gives 6.
        foreach ((string stackId, int amount) in test.References.Recipes[recipeId].Ingredients)
            test.Give(stackId, amount * units);
    }

    /// <summary>The wood that a plank takes.</summary>
    public static int WoodPerPlank(this TestWorld test) => test.References.Recipes[Plank].Ingredients[ItemIds.Wood];

    public static void FillBag(this TestWorld test)
    {
        // Ends only because each ring takes a cell of its own; an item that stacks would keep the
        // loop running. Stacks that were there before and are not full can still take more.
        while (test.Bag.EmptyCellsCount() > 0)
            test.Give("mur_ring_1");
    }

    public static void Queue(this TestWorld test, BaseWorkbench workbench, string recipeId, int units = 1)
    {
        for (int i = 0; i < units; i++)
        {
            // Asked again for each unit, because the one before has already taken its ingredients
            // and a place in the queue.
            Assert.True(workbench.CanAddToQueue(recipeId) && test.References.Recipes[recipeId].CheckRecipe(test.Storage));
            workbench.AddToCraftQueue(test.Storage, recipeId);
        }
    }

    /// <summary>How many of each item there are in the bag, the equipment, the chests and the warehouses.</summary>
    public static SortedDictionary<string, int> Stock(this TestWorld test)
    {
        var buildings = test.Home.Buildings;
        var stacks = buildings.Get<ContainerBuildingModel>().Select(chest => chest.Inventories).Concat([test.Bag, test.Character.Equip])
            .SelectMany(inventories => inventories.GetAllStacks()).Select(stack => (stack.Id, Amount: stack.GetAmount()));
        var bulk = buildings.Get<WarehouseBuildingModel>().SelectMany(warehouse => warehouse.WarehouseInventory.Cells)
            .Select(cell => (cell.StackDescription.Id, cell.Amount));
        // Amounts of zero are dropped and the keys sorted, so two stocks compare equal whatever
        // order the goods were stored in. Goods in a workbench or a collection are not counted.
        return new(stacks.Concat(bulk).Where(each => each.Amount > 0).GroupBy(each => each.Id)
            .ToDictionary(item => item.Key, item => item.Sum(each => each.Amount)));
    }
}
