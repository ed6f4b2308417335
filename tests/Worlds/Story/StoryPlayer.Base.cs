namespace Murvel.Worlds.Story;

/// <content>Crafting, building and farming.</content>
public sealed partial class StoryPlayer
{
    /// <summary>Seconds to get from one building at home to another.</summary>
    private const double YardTime = 6;

    private const int LongestOrder = 20;

    private IEnumerable<WorkbenchBuildingModel> Workbenches => Test.Home.Buildings.Get<WorkbenchBuildingModel>();

    private static bool IsAwaited(WorkbenchBuildingModel building) =>
        !building.Workbench.Description.IdleBehaviour && (building.Workbench.IsProducing() || building.Workbench.HasOutput());

    private static string PlaceOf(BuildingDescription building) =>
        building.UpgradeList[0].ShowInMenu ? "home" : Atlas.Instance.PlacesOf(building.RootId).FirstOrDefault() ?? "nowhere";

    /// <summary>The level of the story pass that unlocks a tier and all before it.</summary>
    private int LevelOf(BuildingDescription building) => building.UpgradeList.Take(IndexOf(building) + 1)
        .Max(tier => References.Recipes.GetValueOrDefault(tier.Id)?.RequiredMinBpLevel ?? 0);

    private static int IndexOf(BuildingDescription building) => building.UpgradeList.ToList().IndexOf(building);

    private WorkbenchBuildingModel? WorkbenchFor(RecipeDescription recipe) =>
        Workbenches.FirstOrDefault(building => building.Workbench.Description.RecipeIds.Contains(recipe.Id));

    private static IEnumerable<KeyValuePair<string, int>> Times(RecipeDescription recipe, int count) =>
        recipe.Ingredients.Select(need => KeyValuePair.Create(need.Key, need.Value * count));

    /// <summary>Sees to it that so many more are made.</summary>
    private Move Make(RecipeDescription recipe, int count)
    {
        if (!Player.Recipes.CanCraft(recipe))
            return Move.Locked;
        if (recipe.RecipeType == RecipeType.Simple)
            return Then(Obtain(recipe.Ingredients), () => Then(GoTo("home"), () => MakeByHand(recipe)));
        if (WorkbenchFor(recipe) is not { Workbench: RegularWorkbench workbench } building)
            return Build(recipe.ProducedAtWorkbenchBuildingLowerTier!);
        if (workbench.HasOutput())
            return Then(GoTo("home"), () => Then(CollectOutput(), () => throw Stuck($"{building.Description.Id} can't be emptied")));

        int ordered = workbench.CraftQueue.Where(order => order.RecipeId == recipe.Id).Sum(order => order.Amount);
        int more = Math.Min(count, LongestOrder) - ordered;
        return All(
            () => workbench.Description.DisablePlayerWork ? Staff(building) : Move.Ready,
            () => more <= 0 || !workbench.CanAddToQueue(recipe.Id) ? Move.Ready : Then(Obtain(Times(recipe, more)), () => Then(GoTo("home"), () =>
            {
                for (int i = 0; i < more && workbench.CanAddToQueue(recipe.Id); i++)
                    workbench.AddToCraftQueue(Storage, recipe.Id);
                return Did($"orders {more} {recipe.Id}", YardTime + WindowTime);
            })),
            () => !workbench.IsProducing() || Test.Workers.GetBoundPet(building) is not null || !workbench.Description.ManualCraft ? Move.Waiting
                : Then(GoTo("home"), () =>
                {
                    Hero.ManualCraftAction(Test.Home, building);
                    FinishActions();
                    return Did($"works at {building.Description.Id}", 0);
                }));
    }

    private Move MakeByHand(RecipeDescription recipe)
    {
        recipe.Pay(Storage, allowPayFromInbox: false, World, 0, "craft", "simple");
        MakeRoom(recipe.ResultId);
        Test.Give(recipe.ResultId, recipe.ResultAmount);
        World.WorldEventBus.SendCraftCompleted(recipe.Id, 1);
        return Did($"makes {recipe.Id}");
    }

    private Move CollectOutput()
    {
        foreach (var building in Workbenches.Where(building => building.Workbench.HasOutput()))
        {
            MakeRoom("");
            bool isTaken = building.Workbench switch
            {
                FieldWorkbench field => field.TryCollectToInventory(Storage),
                ShedWorkbench shed => shed.TryTakeResult(Storage),
                RegularWorkbench { Description.IdleBehaviour: true } => false,
                IncubatorWorkbench when Test.Pets.IsVaultFull => false,
                _ => TakeOutput(building),
            };
            if (isTaken)
                return Did($"empties {building.Description.Id}", 1);
        }

        return Move.Ready;
    }

    private bool TakeOutput(WorkbenchBuildingModel building)
    {
        var outcome = default(TakeCraftResultReason?);
        Hero.QuickCraftGatherAction(building).OnGathered += (reason, _, _, _) => outcome = reason;
        FinishActions();
        return outcome == TakeCraftResultReason.Ok;
    }

    /// <summary>Sees to it that so many buildings of that tier or a later one stand.</summary>
    private Move Build(BuildingDescription target, int count = 1)
    {
        string place = PlaceOf(target);
        var line = place == "home"
            ? Test.Home.Buildings.Values.Select(building => building.Description).Where(other => other.RootId == target.RootId).ToList()
            : _landmarks.TryGetValue(target.RootId, out string? seen) ? [References.Buildings[seen]] : [];
        if (line.Count(tier => IndexOf(tier) >= IndexOf(target)) >= count)
            return Move.Ready;
        if (LevelOf(target) > Level || FindWay(place) is null)
            return Move.Locked;
        if (line.Where(tier => IndexOf(tier) < IndexOf(target)).MaxBy(IndexOf) is { } lower)
            return lower.Type == "construction" ? Raise(lower, place) : Upgrade(lower, place);

        var root = target.UpgradeList[0];
        return place != "home" ? GoTo(place)
            : Then(root.RootId.Contains("production_field") ? Build(References.Buildings["mur_building_production_well_1"]) : Move.Ready,
                () => Then(Obtain(root.BuildRecipe!.Ingredients), () => Then(GoTo("home"), () => Found(root))));
    }

    private Move Found(BuildingDescription root)
    {
        if (!root.ShowInMenu)
            throw Stuck($"{root.Id} is neither at home nor in the menu");

        // What needs power stands by the generator, which stands a little aside.
        var generator = Workbenches.FirstOrDefault(building => building.Description.ElectricityPower > 0);
        bool isPowered = References.Workbenches.TryGetValue(root.UpgradeList[^1].Id, out var bench)
            && bench.RecipeIds.Any(id => bench.GetRecipePowerConsumption(id) > 0);
        var near = isPowered && generator is not null ? generator.Position
            : root.UpgradeList[^1].ElectricityPower > 0 ? new Vector3(30, 0, -10) : Vector3.Zero;
        Test.Builder.Grid.TryGetFirstBuilderAllowanceObject(out var area);
        Test.Builder.Grid.BattleApi.FindNearestFreeCoords(new Vector2(area?.Size ?? 0), root, Test.Home, near, out var cell);
        if (Test.Builder.CheckFinishBuilding(root, 0, cell) is var answer and not CheckBuilding.Ok)
            throw Stuck($"{root.Id} can't be built: {answer}");
        Test.Console.BuildBuilding(cell, 0, root, allowPayFromInbox: false);
        return Did($"places {root.Id}", 3 * WindowTime);
    }

    private BuildingModel Approach(BuildingDescription tier)
    {
        var building = Test.Location.Buildings.Values.First(building => building.Description == tier);
        WalkTo(building.Position);
        return building;
    }

    private Move RaiseScaffolds() =>
        Test.Home.Buildings.Values.FirstOrDefault(building => building.Description.Type == "construction") is { } scaffold
            ? Raise(scaffold.Description, "home")
            : Move.Ready;

    private Move Raise(BuildingDescription scaffold, string place) => Then(GoTo(place), () =>
    {
        var building = Approach(scaffold);
        Hero.ManualConstructionAction(Test.Location, building);
        FinishActions();
        Spend(2);
        if (Test.Location.Buildings.Values.Contains(building))
        {
            Hero.UpgradeBuildingAction(Test.Location, building);
            FinishActions();
        }

        NoteLandmarks();
        return Did($"raises {scaffold.Id}", 0);
    });

    private Move Upgrade(BuildingDescription tier, string place) => Then(Obtain(tier.UpgradeRecipe!.Ingredients), () =>
    {
        Carry(tier.UpgradeRecipe.Ingredients, place);
        var (building, stores) = (Approach(tier), Test.Location.Builder.StorageInventories);
        foreach ((string item, int amount) in tier.UpgradeRecipe.Ingredients)
        {
            List<IInventoryStack> taken = [];
            if (stores.StackAmount(item) < amount)
                throw Stuck($"The bag can't carry {amount} {item}");
            stores.RemoveStackAmount(item, amount, allowPayFromInbox: false, taken);
            new LocalBuilderConsole(Test.Location, World).AddToBuildingCollection(building, item, amount, taken);
        }

        Hero.UpgradeBuildingAction(Test.Location, building);
        FinishActions();
        NoteLandmarks();
        return Did($"upgrades {tier.Id}", 2 * WindowTime);
    });

    private Move Grow(RecipeDescription crop) => Then(Build(References.Buildings["mur_building_production_field_1"]), () =>
    {
        var field = Workbenches.Select(building => building.Workbench).OfType<FieldWorkbench>().First();
        return field.HasItem ? Move.Waiting : Then(Obtain(Times(crop, 4)), () => Then(GoTo("home"), () =>
        {
            for (int i = 0; i < 4; i++)
                field.AddToCraftQueue(Storage, crop.Id);
            return Did($"sows {crop.Id}", YardTime + WindowTime);
        }));
    });

    private Move Breed(BuildingDescription stable) => Then(Build(stable), () =>
    {
        const int fodder = 20;
        var shed = (ShedWorkbench)Workbenches.First(building => building.Description.RootId == stable.RootId).Workbench;
        return shed.CheckHasFood() ? Move.Waiting : Then(Obtain(Berry, fodder), () => Then(GoTo("home"), () =>
        {
            shed.AddFood(Test.Home, shed.Description.Recipes.First(recipe => recipe.ResultId == Berry), fodder);
            return Did($"feeds {stable.Id}", YardTime + WindowTime);
        }));
    });
}
