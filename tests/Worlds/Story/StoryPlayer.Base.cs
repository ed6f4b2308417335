/*
 * Turns the wish for an item or a building into the next single action. Methods return a Move, and
 * chain their conditions through Then and All: materials come first, then the way to the place,
 * then the deed. After a deed the caller looks at everything anew, so a long plan unfolds over
 * many calls and little is remembered between them. Make and Build call each other's kind of need,
 * as a missing workbench has to be built and a building's ingredients have to be obtained. What
 * stands away from home is known from _landmarks, which NoteLandmarks refreshes.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Home;

namespace Murvel.Worlds.Story;

/// <content>Crafting, building and farming.</content>
public abstract partial class StoryPlayer
{
    /// <summary>Seconds to get from one building at home to another.</summary>
    private const double YardTime = 6;

    /// <summary>
    /// Caps what Make keeps ordered of one recipe at a bench, however many are wanted.
    /// </summary>
    private const int LongestOrder = 20;

    private IEnumerable<WorkbenchBuildingModel> Workbenches => Home.Buildings.Get<WorkbenchBuildingModel>();

    protected static bool NeedsPower(WorkbenchDescription bench) => bench.WorkbenchRecipes.Any(static entry => entry.PowerConsumption > 0);

    /// <summary>
    /// Benches with idle behaviour don't count, even while they produce or hold output.
    /// </summary>
    private static bool IsAwaited(WorkbenchBuildingModel building) =>
        !building.Workbench.Description.IdleBehaviour && (building.Workbench.IsProducing() || building.Workbench.HasOutput());

    /// <summary>
    /// Whatever has a tier in the menu belongs at home. Others stand at the first place that the
    /// atlas gives for their root, and "nowhere" stands for a root without any.
    /// </summary>
    private static string PlaceOf(BuildingDescription building) =>
        FirstInMenu(building) is not null ? "home" : Atlas.Instance.PlacesOf(building.RootId).FirstOrDefault() ?? "nowhere";

    /// <summary>The level of the story pass that unlocks a tier and all before it.</summary>
    private int LevelOf(BuildingDescription building) => building.UpgradeList.Take(IndexOf(building) + 1)
        .Max(tier => References.Recipes.GetValueOrDefault(tier.Id)?.RequiredMinBpLevel ?? 0);

    /// <summary>What the menu places, from which the building is made.</summary>
    private static BuildingDescription? FirstInMenu(BuildingDescription building) =>
        building.UpgradeList.FirstOrDefault(static tier => tier is { ShowInMenu: true, ManageUpgradeFromBuildMenu: false });

    /// <summary>
    /// Gives -1 for a tier that its own list lacks; the comparisons in Build rely on the list
    /// running from the lowest tier to the highest.
    /// </summary>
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
            return Then(Obtain(recipe.Ingredients), () => Then(GoTo("home"), () =>
            {
                MakeRoom(recipe.ResultId);
                MakeByHand(recipe);
                return Did($"makes {recipe.Id}");
            }));
        // Without a regular workbench for the recipe, the lowest tier that makes it is built
        // first, and the order follows on a later look.
        if (WorkbenchFor(recipe) is not { Workbench: RegularWorkbench workbench } building)
            return Build(recipe.ProducedAtWorkbenchBuildingLowerTier!);
        // Nobody goes home for each plank that is ready.
        if (workbench.HasOutput())
            return IsHome ? Then(CollectOutput(), () => throw Stuck($"{building.Description.Id} can't be emptied")) : Move.Waiting;

        int ordered = workbench.CraftQueue.Where(order => order.RecipeId == recipe.Id).Sum(order => order.Amount);
        // Wanting 30 with 5 ordered gives 20 - 5 = 15 more. Wanting 4 with 5 ordered gives -1,
        // which counts as nothing to order.
        int more = Math.Min(count, LongestOrder) - ordered;
        // Three needs side by side: a worker where the player can't work, materials and an order
        // for what is missing, and labour. The last one is the player's own only if the bench is
        // producing, allows manual craft and has no pet bound to it; otherwise it waits.
        return All(
            () => workbench.Description.DisablePlayerWork ? Staff(building) : Move.Ready,
            () => more <= 0 || !workbench.CanAddToQueue(recipe.Id) ? Move.Ready
                : Then(Obtain(Times(recipe, more)), () => Then(GoTo("home"), () =>
                {
                    Order(building, recipe, more);
                    return Did($"orders {more} {recipe.Id}", YardTime + WindowTime);
                })),
            () => !workbench.IsProducing() || Workers.GetBoundPet(building) is not null || !workbench.Description.ManualCraft ? Move.Waiting
                : Then(GoTo("home"), () =>
                {
                    WorkAt(building);
                    return Did($"works at {building.Description.Id}", 0);
                }));
    }

    /// <summary>
    /// Empties one bench per call and reports it, so the caller comes back for the next. Ready
    /// means that nothing is left that can be taken now.
    /// </summary>
    private Move CollectOutput()
    {
        // Something may be finished while one is emptied.
        foreach (var building in Workbenches.Where(building => building.Workbench.HasOutput()).ToList())
        {
            // Idle benches are left alone, and an incubator has to keep its output while the pet
            // vault is full.
            if (building.Workbench is RegularWorkbench { Description.IdleBehaviour: true }
                || (building.Workbench is IncubatorWorkbench && Pets.IsVaultFull))
                continue;
            MakeRoom("");
            if (!Empty(building))
                continue;
            // Counted only after Empty has succeeded; a bench that refuses is passed over for the
            // next.
            Tally.Emptyings++;
            return Did($"empties {building.Description.Id}", 1);
        }

        return Move.Ready;
    }

    /// <summary>Sees to it that so many buildings of that tier or a later one stand.</summary>
    private Move Build(BuildingDescription target, int count = 1)
    {
        string place = PlaceOf(target);
        if (place == _place)
            NoteLandmarks(); // What needs no work stands as soon as somebody comes.
        // At home all standing tiers of the same root are compared. Elsewhere the line has at most
        // one entry, the tier last noted as a landmark.
        var line = place == "home"
            ? Home.Buildings.Values.Select(building => building.Description).Where(other => other.RootId == target.RootId).ToList()
            : _landmarks.TryGetValue(target.RootId, out string? seen) ? [References.Buildings[seen]] : [];
        // A later tier counts too: with tiers 0 and 2 standing, a wish for one of tier 1 is met,
        // but a wish for two isn't.
        if (line.Count(tier => IndexOf(tier) >= IndexOf(target)) >= count)
            return Move.Ready;
        if (LevelOf(target) > Level || FindWay(place) is null)
            return Move.Locked;
        // The highest of the lower tiers is the one to improve, by one tier per call. A
        // construction is raised with work, anything else is upgraded with materials.
        if (line.Where(tier => IndexOf(tier) < IndexOf(target)).MaxBy(IndexOf) is { } lower)
            return lower.Type == "construction" ? Raise(lower, place) : Upgrade(lower, place);

        // Nothing of the line stands yet. Away from home the player just goes there, so that the
        // landmarks get noted; at home the first menu tier is placed, and a field has to have a
        // well before it.
        var root = FirstInMenu(target) ?? target.UpgradeList[0];
        return place != "home" ? GoTo(place)
            : Then(root.RootId.Contains("production_field") ? Build(References.Buildings["mur_building_production_well_1"]) : Move.Ready,
                () => Then(Obtain(root.BuildRecipe!.Ingredients), () => Then(GoTo("home"), () => Found(root))));
    }

    private Move Found(BuildingDescription root)
    {
        if (!root.ShowInMenu)
            throw Stuck($"{root.Id} is neither at home nor in the menu");

        // What needs power stands by the generator, which stands so far aside that nothing else takes the places within its reach.
        var generator = Workbenches.FirstOrDefault(building => building.Description.ElectricityPower > 0);
        // The last tier decides, so a bench that needs power only after its upgrades is put within
        // reach of the generator from the start.
        bool isPowered = References.Workbenches.TryGetValue(root.UpgradeList[^1].Id, out var bench) && NeedsPower(bench);
        // The generator itself goes to x = 50; what needs no power, or has no generator yet, is
        // placed around the origin.
        var near = isPowered && generator is not null ? generator.Position
            : root.UpgradeList[^1].ElectricityPower > 0 ? new Vector3(50, 0, 4) : Vector3.Zero;
        Place(root, near);
        return Did($"places {root.Id}", 3 * WindowTime);
    }

    /// <summary>
    /// Matches the exact tier, so it has to be called at the place itself and before the building
    /// changes.
    /// </summary>
    private BuildingModel Standing(BuildingDescription tier) => Location.Buildings.Values.FirstOrDefault(building => building.Description == tier)
        ?? throw Stuck($"{tier.Id} doesn't stand at {_place}, where there are {string.Join(", ", Location.Buildings.Values.Select(static building => building.Description.Id))}");

    private Move RaiseScaffolds() =>
        Home.Buildings.Values.FirstOrDefault(building => building.Description.Type == "construction") is { } scaffold
            ? Raise(scaffold.Description, "home")
            : Move.Ready;

    private Move Raise(BuildingDescription scaffold, string place) => Then(GoTo(place), () =>
    {
        Raise(Standing(scaffold));
        NoteLandmarks();
        return Did($"raises {scaffold.Id}", 0);
    });

    /// <summary>The price of the next tier, less what has been brought already.</summary>
    protected Dictionary<string, int> Unpaid(BuildingDescription tier)
    {
        // The current place is searched before home. If the site still requires 4 of 10 planks,
        // the result is 4; without a site or a collection, it is the full 10.
        var site = Location.Buildings.Values.Concat(Home.Buildings.Values).FirstOrDefault(building => building.Description == tier);
        return tier.UpgradeRecipe!.Ingredients
            .ToDictionary(need => need.Key, need => site?.Collection?.GetStackRequiredAmount(need.Key) ?? need.Value);
    }

    private Move Upgrade(BuildingDescription tier, string place) => Then(Obtain(Unpaid(tier)), () =>
    {
        // Unpaid is asked again after carrying, as some may have been delivered. The check for a
        // shortfall comes before the upgrade, and a null key there means that nothing is lacking.
        Carry(Unpaid(tier), place);
        if (Unpaid(tier).FirstOrDefault(need => Location.Builder.StorageInventories.StackAmount(need.Key) < need.Value)
            is { Key: not null } lack)
            throw Stuck($"The bag can't carry {lack.Value} {lack.Key}");
        Upgrade(Standing(tier));
        // Build reads landmarks, so without this it would still see the old tier away from home.
        NoteLandmarks();
        return Did($"upgrades {tier.Id}", 2 * WindowTime);
    });

    private Move Grow(RecipeDescription crop) => Then(Build(References.Buildings["mur_building_production_field_1"]), () =>
    {
        var field = Workbenches.Select(building => building.Workbench).OfType<FieldWorkbench>().First();
        // A field that holds something is left to grow. Sowing takes four times the recipe: a crop
        // that needs 2 seeds needs 8.
        return field.HasItem ? Move.Waiting : Then(Obtain(Times(crop, 4)), () => Then(GoTo("home"), () =>
        {
            Sow(field, crop, 4);
            return Did($"sows {crop.Id}", YardTime + WindowTime);
        }));
    });

    private Move Breed(BuildingDescription stable) => Then(Build(stable), () =>
    {
        const int fodder = 20;
        // Found by root, so a stable that has been upgraded still matches. It gets 20 berries only
        // once its food is gone.
        var shed = (ShedWorkbench)Workbenches.First(building => building.Description.RootId == stable.RootId).Workbench;
        return shed.CheckHasFood() ? Move.Waiting : Then(Obtain(Berry, fodder), () => Then(GoTo("home"), () =>
        {
            Feed(shed, Berry, fodder);
            return Did($"feeds {stable.Id}", YardTime + WindowTime);
        }));
    });
}
