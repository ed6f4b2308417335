/*
 * Plays random sequences of base-building and crafting moves against a test world and checks after
 * each step that the total value, counted in raw materials, has not grown. The test draws a move,
 * measures Wealth before and after it, and compares the two. Each move picks its own target
 * through Any and returns false when it finds nothing to do. Moves look everything up from the
 * TestWorld again, so no model object is carried over a reload.
 */
using Murvel.Model.Home;
using Murvel.Model.Items;
using static Murvel.Model.Tests.Home.BaseFixture;

namespace Murvel.Model.Tests.Home;

/// <summary>Counted in raw materials, nothing that a player does at the base makes more; only repair and recycling make less.</summary>
public class EconomyPropertyTests
{
    private const string Seed = "mur_seed_turnip_2";
    private const string Turnips = "mur_consumable_primary_turnip_2_grow";
    /// <summary>
    /// The doubled dollar sign leaves single braces as JSON and makes double braces insert the
    /// constants.
    /// </summary>
    private const string ThreeSeedsEach = $$"""{ "recipes": { "{{Turnips}}": { "ingredients": { "{{Seed}}": 3 } } } }""";

    /// <summary>
    /// Used twice: Build draws from this list, and IsEarly uses it to choose which materials are
    /// handed out. A building added here therefore brings its own ingredients with it.
    /// </summary>
    private static readonly string[] _buildings =
    [
        Sawhorse, Armoury, Chest, TimberShed, GearRack, "mur_building_storage_scrap_1", "mur_building_production_furnace_1",
        "mur_building_workshop_repairshop_1", "mur_building_workshop_recycler_1", "mur_building_production_field_1",
    ];

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void NoSequenceYieldsMoreThanItCost(int seed)
    {
        // The same number seeds the world and the draws, so a failing row can be run again with
        // the same choices.
        var test = BareBase(ThreeSeedsEach, seed);
        var random = new Random(seed);
        test.Wear("mur_backpack_5_uncommon");
        test.Give(Seed, 20);
        // Distinct keeps a material that several recipes share from being given more than once.
        foreach (string material in test.References.Recipes.Values.Where(IsEarly).SelectMany(each => each.Ingredients.Keys).Distinct())
            test.Give(material, 200);

        // Repeated entries weight the draw: Build, Order, Work and HandIn each have 2 chances in
        // 12, the others 1 in 12. Use method groups here, because the checks below rely on
        // Method.Name, which for a lambda would be a generated name.
        Func<TestWorld, Random, bool>[] moves =
            [Build, Build, Demolish, Contribute, Order, Order, Cancel, Work, Work, Take, HandIn, HandIn];
        HashSet<string> made = [];
        for (int step = 0; step < 2500; step++)
        {
            // Reloads at steps 999 and 1999, before the wealth is measured, so the next move is
            // not blamed for a difference that the reload makes.
            if (step % 1000 == 999)
                test.Reload();

            var move = moves[random.Next(moves.Length)];
            double before = Wealth(test);
            if (move(test, random))
                made.Add(move.Method.Name);
            // Measured even if the move returned false, since a refused move must not change the
            // total either.
            double gain = Wealth(test) - before;

            // Work and Take may lower the total, because repairs use up their price and recycling
            // returns only a share. The other moves must keep it level within 1e-6, which absorbs
            // floating-point rounding.
            bool mayLose = move.Method.Name is nameof(Work) or nameof(Take);
            Assert.True(gain < 1e-6 && (mayLose || gain > -1e-6), $"{move.Method.Name} gained {gain} in step {step}");
        }

        // Each kind of move must have succeeded at least once; otherwise the run could pass
        // without having tried it.
        Assert.Equal(moves.Select(move => move.Method.Name).Distinct().Order(), made.Order());

        static bool IsEarly(RecipeDescription recipe) => _buildings.Contains(recipe.Id) || recipe.Id == "mur_armor_body_1_common";
    }

    private static bool Build(TestWorld test, Random random)
    {
        var description = test.References.Buildings[_buildings[random.Next(_buildings.Length)]];
        // The upper bound is exclusive, so both coordinates lie between 25 and 42.
        var cell = new BuilderGridPosition(random.Next(25, 43), random.Next(25, 43));
        return test.Builder.CheckFinishBuilding(description, 0, cell) == CheckBuilding.Ok
            && Do(() => test.Console.BuildBuilding(cell, 0, description, allowPayFromInbox: false));
    }

    private static bool Demolish(TestWorld test, Random random) =>
        Any<BuildingModel>(test, random) is { } building
        && test.Builder.CheckRemoveBuilding(building, checkRecipe: true) == CheckBuilding.Ok
        && Do(() => test.Console.RemoveBuilding(test.CellOf(building)));

    private static bool Contribute(TestWorld test, Random random)
    {
        if (Any<BuildingModel>(test, random) is not { Collection: { } collection } building || building is NexusBuildingModel)
            return false;

        foreach (string stackId in collection.Description.Collections.Keys)
        {
            // Draws from 0 to the required amount inclusive, capped by the stock: with 10
            // required, 4 stored and a draw of 7, 4 are paid. The same amount leaves the storage
            // and enters the collection, which keeps the total level.
            int amount = Math.Min(random.Next(collection.GetStackRequiredAmount(stackId) + 1), test.Storage.StackAmount(stackId));
            test.Storage.RemoveStackAmount(stackId, amount, allowPayFromInbox: false);
            test.Console.AddToBuildingCollection(building, stackId, amount, []);
        }

        if (collection.CheckComplete())
            test.FinishScaffold(test.CompleteCollection(building));
        return true;
    }

    /// <summary>
    /// A field orders its first recipe without the CheckRecipe test; other benches draw one and
    /// must be able to pay. The list pattern demands at least one recipe, so the index is valid.
    /// Item workbenches are left to HandIn.
    /// </summary>
    private static bool Order(TestWorld test, Random random) =>
        Any<WorkbenchBuildingModel>(test, random)?.Workbench is { Description.Recipes: [_, ..] recipes } workbench and not ItemWorkbench
        && recipes[workbench is FieldWorkbench ? 0 : random.Next(recipes.Count)] is var recipe
        && workbench.CanAddToQueue(recipe.Id) && (workbench is FieldWorkbench || recipe.CheckRecipe(test.Storage))
        && Do(() => workbench.AddToCraftQueue(test.Storage, recipe.Id));

    /// <summary>
    /// For a regular bench the check covers the entry's whole amount, whichever way the later draw
    /// for wholeStack falls.
    /// </summary>
    private static bool Cancel(TestWorld test, Random random) => Any<WorkbenchBuildingModel>(test, random)?.Workbench switch
    {
        FieldWorkbench field when field.CheckRemoveFromCraftQueue(test.Storage) == RemoveFromQueueCheckResult.Ok =>
            Do(() => field.RemoveFromCraftQueue(test.Storage)),
        RegularWorkbench { CraftQueue: [_, ..] queue } bench when random.Next(queue.Count) is var index
            && bench.CheckRemoveFromCraftQueueMultiple(test.Storage, index, queue[index].Amount) == RemoveFromQueueCheckResult.Ok =>
            Do(() => bench.RemoveFromCraftQueue(test.Storage, index, wholeStack: random.Next(2) == 0)),
        _ => false,
    };

    private static bool Work(TestWorld test, Random random) =>
        Any<WorkbenchBuildingModel>(test, random)?.Workbench is RegularWorkbench bench && Do(() => test.Run(bench, random.Next(20)));

    private static bool Take(TestWorld test, Random random) =>
        Any<WorkbenchBuildingModel>(test, random)?.Workbench is RegularWorkbench bench
        && bench.TryTakeCraftResult(out _, out _, out _) == TakeCraftResultReason.Ok;

    /// <summary>
    /// Wears down the first tier 1 item found, looking in chests, then the bag, then the equipment,
    /// and moves it to the bench if the input is free. If the input is taken, the bench tries to
    /// start with what already lies there. Wear does not alter Wealth, which looks only at ids and
    /// amounts.
    /// </summary>
    private static bool HandIn(TestWorld test, Random random)
    {
        var holders =
            test.Home.Buildings.Get<ContainerBuildingModel>().Select(chest => chest.Inventories).Concat([test.Bag, test.Character.Equip]);
        var cell =
            holders.SelectMany(each => each.Cells).FirstOrDefault(each => each.Stack is DurabilityInventoryStack { Description.Tier: 1 });
        if (Any<WorkbenchBuildingModel>(test, random)?.Workbench is not ItemWorkbench bench
            || cell?.Stack is not DurabilityInventoryStack item)
            return false;

        item.ChangeDurability(-random.Next(1, 100));
        if (bench.InputCell.IsEmpty() && bench.CanDrop(item, bench.InputCell))
        {
            bench.InputCell.Add(item);
            cell.Remove();
        }

        return (bench is RepairWorkbench shop ? shop.CanStartRepair(test.Storage, out _) : ((RecycleWorkbench)bench).CanStartRecycle())
            && Do(() => bench.AddToCraftQueue(test.Storage, bench.GetRecipeForInput()!.Id, bench.GetDiscountForInput()));
    }

    /// <summary>
    /// Lets an action end a chain of conditions. An exception passes through and fails the test.
    /// </summary>
    private static bool Do(Action action)
    {
        action();
        return true;
    }

    private static T? Any<T>(TestWorld test, Random random)
        where T : BuildingModel
    {
        var placed = test.Home.Buildings.Get<T>().Where(building => building.AlignToGrid).ToList();
        // With nothing placed, Next(0) gives 0 and ElementAtOrDefault returns null, which callers
        // treat as no move.
        return placed.ElementAtOrDefault(random.Next(placed.Count));
    }

    private static double Wealth(TestWorld test)
    {
        var design = test.References;
        var buildings = test.Home.Buildings;
        return Worth(test.Stock())
            + buildings.Values.Sum(building => Worth(test.Home.BuilderWriter.GetAllIngredientsOfBuilding(building)))
            + buildings.Get<WorkbenchBuildingModel>().Sum(building => Held(building.Workbench));

        // Queued orders count as the ingredients paid for them, after discount. A recycler's queue
        // is left out, because its items are already counted through its inventories.
        double Held(BaseWorkbench bench) =>
            Inside(bench.OutputInventories)
            + (bench is ItemWorkbench shop ? Inside(shop.InputInventories) + Inside(shop.StashInventories) : 0)
            + (bench is RecycleWorkbench ? 0 : bench.CraftQueue.Sum(item => item.Amount * design.Recipes[item.RecipeId].Ingredients
                .Sum(part => Value(part.Key) * RecipeDescription.CalculateRecipeAmount(part.Value, item.Discount))));

        double Inside(IInventories? inventories) => inventories?.GetAllStacks().Sum(stack => Value(stack.Id) * stack.GetAmount()) ?? 0;

        double Worth(IEnumerable<KeyValuePair<string, int>> amounts) => amounts.Sum(part => Value(part.Key) * part.Value);

        // Breaks an item down recursively until it reaches ids without a recipe, which count as 1.
        // Recipes that led back to themselves would never end.
        double Value(string stackId) => design.Recipes.TryGetValue(stackId, out var recipe) ? Worth(recipe.Ingredients) : 1;
    }
}
