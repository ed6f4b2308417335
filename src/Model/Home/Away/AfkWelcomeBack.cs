/*
 * Turns the outcome of an away run into report lines, decides whether the report is worth a
 * window, and can grant the mined items a second time. SetState comes first: it keeps the run's
 * state object and builds the three lists from it; the checks, the reward and the debug text then
 * read those lists and that state. Clear empties only the lists, so times and food totals still
 * come from the last state.
 */
using System.Text;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;

namespace Murvel.Model.Home;

/// <summary>The report of what the base did while the player was away. It outlasts the state of the run.</summary>
public sealed class AfkWelcomeBack(AfkSimulation simulation, World world)
{
    /// <summary>
    /// Starts blank so that the times can be read before SetState. When AfkSimulation drops its own
    /// reference at the end of a run, this one stays.
    /// </summary>
    private AfkSimulationStateData _state = new();

    public AfkWelcomeBackDescription Description => world.References.AfkWelcomeBack;

    /// <summary>What idle workbenches produced.</summary>
    public IReadOnlyList<AfkItemInfo> MinedItems { get; private set; } = [];

    public IReadOnlyList<AfkItemInfo> CraftedItems { get; private set; } = [];

    public IReadOnlyList<AfkItemInfo> Finished { get; private set; } = [];

    /// <summary>Seconds.</summary>
    public double AfkTimeAmount => _state.AfkTimeAmount;

    public void SetState(AfkSimulationStateData state)
    {
        _state = state;
        MinedItems = ItemsOf(state.MinedRecipes);
        CraftedItems = ItemsOf(state.CraftedRecipes);
        var buildings = world.References.Buildings;
        // Ids without a description are left out, and equal ids share a line: two of one building
        // and one of another give two lines, with amounts 2 and 1.
        Finished = [.. state.ConstructedBuildings.Where(buildings.ContainsKey).CountBy(id => id)
            .Select(built => new AfkItemInfo(null, buildings[built.Key], built.Value))];
    }

    public void Clear() => MinedItems = CraftedItems = Finished = [];

    public bool IsDialogDisplayRequirementsReached() =>
        world.Player.BattlepassLevel >= Description.MinBpLevel
        && (simulation.CanBeShownPeriodically ? CheckMaxAfkTimeReached() : CheckDescriptionRequirementsReached());

    /// <summary>
    /// The smaller limit counts: with a maximum of 28800 and a period of 14400, 14400 seconds away
    /// are enough, as the base does no work beyond its period.
    /// </summary>
    public bool CheckMaxAfkTimeReached() => AfkTimeAmount >= Math.Min(Description.MaxAfkTimeAmount, _state.SimulationPeriod);

    public bool CheckDescriptionRequirementsReached() =>
        MinedItems.Sum(line => line.Amount) >= Description.MinMinedQuantity
        || CraftedItems.Sum(line => line.Amount) >= Description.MinCraftedQuantity
        || AfkTimeAmount >= Description.MinAfkTimeAmount
        || Finished.Count >= Description.MinConstructionsFinishedQuantity;

    /// <summary>
    /// Grants the mined items once more, after the window has charged for it. What the storage can't take goes to the inbox.
    /// </summary>
    public void ApplyDoubleMinedItemsReward()
    {
        // Nothing here records the grant, so each call gives the amounts again; call it once per
        // charge.
        foreach (var line in MinedItems)
        {
            if (line.Stack is not { } item)
                continue;

            int overflow = item.CreateStacks(world, line.Amount).Sum(Store);
            if (overflow > 0)
                world.Player.ShopInbox.Add(item.Id, overflow, null, ShopV2InboxItemType.Afkwelcomeback);
            world.Providers.Analytics.SendResourceGained(item.Id, line.Amount, "welcome_back_ads_bonus", "afk", 0, -1, string.Empty);
        }
    }

    /// <summary>For developers.</summary>
    public string BuildDebugReportString()
    {
        var texts = world.Providers.Localization;
        // The time that the workers could have used. For 10000 seconds away, a period of 7200 and
        // 5000 simulated, it is 7200, and 2200 are reported as idle.
        double available = Math.Min(AfkTimeAmount, _state.SimulationPeriod);
        var report = new StringBuilder()
            .AppendLine("You were offline for " + Time(AfkTimeAmount))
            .AppendLine("but only received offline earnings for " + Time(_state.SimulationPeriod))
            .AppendLine(_state.AfkHealRegenRestricted
                ? " afk heal regen was restricted due afk context was outside home location"
                : " murvels got healed during afk time " + Time(available))
            .AppendLine($"Workers[{_state.WorkerCount}] spent time: {Time(_state.SimulatedTime)}");
        if (available > _state.SimulatedTime)
            report.AppendLine($"Workers weren't working for: {Time(available - _state.SimulatedTime)}. No works or no resources to work");
        // The total is cut to a whole number after adding, so it can exceed the parts shown: 1.6
        // and 1.6 give 3, above 1 and 1.
        report.AppendLine($"Food was consumed: {(int)(_state.FoodConsumedFromFeeder + _state.FoodSpentByWorkers)}")
            .AppendLine($"  from feeder: {(int)_state.FoodConsumedFromFeeder}")
            .AppendLine($"  by workers: {(int)_state.FoodSpentByWorkers}")
            .AppendLine("Done:")
            .AppendLine(" construct: " + Time(_state.TimeSpentOnConstruct))
            .AppendLine(" craft: " + Time(_state.TimeSpentOnCraft));
        if (Finished.Count > 0)
            AppendLines("Constructed:", Finished);
        AppendLines("Mined:", MinedItems);
        AppendLines("Crafted:", CraftedItems);
        return report.ToString();

        string Time(double seconds) => texts.ParsTime(seconds, false);

        void AppendLines(string heading, IEnumerable<AfkItemInfo> lines)
        {
            report.AppendLine(heading);
            foreach (var line in lines)
            {
                if (line.Stack is { } item)
                    report.AppendLine($"   {texts.GetTranslation(item.Name)} : {line.Amount}");
                else if (line.Building is { } building)
                    report.AppendLine("   " + texts.GetTranslation(building.View.Name));
            }
        }
    }

    /// <returns>How much didn't fit.</returns>
    private int Store(IInventoryStack stack)
    {
        // Read before AddOutput, which may take part of the stack; after a failure, the amount
        // left on it is the overflow. Without a home builder that is the whole stack.
        int amount = stack.GetAmount();
        if (world.GlobalMap.HomeBuilder?.StorageInventories.AddOutput(stack) != true)
            return stack.GetAmount();

        world.WorldEventBus.SendStackTaken(stack.Id, amount);
        return 0;
    }

    /// <summary>
    /// Recipe ids without a description are skipped. Lines go by recipe, so two recipes with the
    /// same result give two lines.
    /// </summary>
    private List<AfkItemInfo> ItemsOf(Dictionary<string, int> countsByRecipe)
    {
        var references = world.References;
        return [.. countsByRecipe.Where(count => references.Recipes.ContainsKey(count.Key))
            .Select(count => new AfkItemInfo(references.InventoryStacks[references.Recipes[count.Key].ResultId], null, count.Value))];
    }
}
