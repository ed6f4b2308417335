/*
 * Checks the game's design data for contradictions that a player would run into, such as recipes
 * unlocked too early or items that cannot be repaired. Design is the shared set of references, and
 * the tests read it without changing it. Many collect the offenders and assert that there are
 * none, so a failure prints the ids to correct. The first test goes further and raises real
 * buildings on a BareBase, and the last lays broken patches over the data and expects the checker
 * to report them.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using static Murvel.Model.Tests.Home.BaseFixture;

namespace Murvel.Model.Tests.Home;

public class BaseContentTests
{
    private static References Design => TestContent.References;

    [Fact]
    public void EveryLineCanBeRaisedToItsLastTierAndLoadedAgain()
    {
        var test = BareBase();
        // The nexus is left out because BareBase already has one.
        foreach (var root in Design.Buildings.Values.Where(each =>
            each.Root && each is not NexusBuildingDescription && each.Type != "clan"))
        {
            // UpgradeBuilding returns the model of the new tier, so the variable must be
            // reassigned for the loop to reach the end of the line.
            var building = test.Place(root.Id);
            while (building.Description.NextTier is not null)
                building = test.Home.BuilderWriter.UpgradeBuilding(building, skipConstructionTime: true);
        }

        // Ids are listed before the reload and compared in order, so a building that is lost,
        // changed or moved in the sequence fails the test.
        var standing = test.Home.Buildings.Values.Select(building => building.Description.Id).ToList();
        test.Reload();
        Assert.Equal(standing, test.Home.Buildings.Values.Select(building => building.Description.Id));
    }

    [Fact]
    public void AnUpgradeKeepsEveryRecipeThatMayBeQueued()
    {
        foreach (var tier in Design.Buildings.Values.OfType<WorkbenchBuildingDescription>())
        {
            // A queued recipe that the next tier lacks would be left without a workbench to make
            // it. Tiers that don't lead to another workbench are passed over by the pattern.
            if (tier.GetNextTierAfterConstruction() is WorkbenchBuildingDescription next)
                Assert.Empty(Design.Workbenches[tier.Workbench].RecipeIds.Except(Design.Workbenches[next.Workbench].RecipeIds));
        }
    }

    [Fact]
    public void NothingIsUnlockedBeforeItsWorkbenchOrTheGoodsThatItCosts()
    {
        // Faults are gathered instead of asserted one by one, so a single run shows them all.
        List<string> faults = [];
        foreach (var recipe in Design.Recipes.Values.Where(each => each.ShowInTechnology || each.ShowInBattlepass))
        {
            // Equal levels are allowed: bench and recipe may be unlocked on the same page.
            if (recipe.ProducedAtWorkbenchBuildingLowerTier is { } bench && LevelOf(bench) > recipe.RequiredMinBpLevel)
                faults.Add($"{recipe.Id} comes before {bench.Id}");
            // An ingredient without a recipe of its own gives null, and null > number is false in
            // C#, so goods that are only gathered pass.
            faults.AddRange(recipe.Ingredients.Keys
                .Where(item => Design.Recipes.GetValueOrDefault(item)?.RequiredMinBpLevel > recipe.RequiredMinBpLevel)
                .Select(item => $"{recipe.Id} comes before {item}"));
        }

        Assert.Empty(faults);

        // The highest level among all upgrade recipes counts, since the tier stands only after the
        // whole chain is paid. Max throws on an empty sequence, so such a bench needs at least one
        // recipe.
        static int LevelOf(BuildingDescription tier) => tier.GetAllUpgradeRecipes().Max(recipe => recipe.RequiredMinBpLevel);
    }

    /// <summary>
    /// A single tier in the list that can be picked up is enough to fault a line with a reward.
    /// Lines without a reward id are not looked at.
    /// </summary>
    [Fact]
    public void NoLineThatCanBeDemolishedGivesRewardsForItsUpgrades() =>
        Assert.Empty(Design.Buildings.Values
            .Where(tier => tier.Collection is { RewardId.Length: > 0 } && tier.UpgradeList.Any(each => !each.NotPickable))
            .Select(tier => tier.Id));

    [Fact]
    public void APageThatAllowsMoreOfABuildingNamesTheOneOnTheMenuAndComesAfterIt()
    {
        var allowances = Design.BattlepassLevels["story_battlepass"].Levels.Values.Where(page => page.Building is not null).ToList();
        // Assert.All passes on an empty list, so the test first makes sure that there are pages to
        // check.
        Assert.NotEmpty(allowances);
        Assert.All(allowances, page =>
        {
            var building = Design.Buildings[page.Building!.BuildingId];
            Assert.True(building.ShowInMenu, building.Id);
            // Strictly more: for a building with MaxAmount 2, a page must allow at least 3 to be
            // worth anything.
            Assert.True(page.Building.Limit > building.MaxAmount, building.Id);
            Assert.True(page.Level > building.BuildRecipe!.RequiredMinBpLevel, building.Id);
        });
    }

    [Fact]
    public void NoPageBringsMoreThanCanBeTakenInUntilTheFarmRuns()
    {
        // The second argument of Range is a count, so the pages run from 4 to 27 here and from 6
        // to 19 below. Each must bring 1 to 4 technologies, and in the second range technologies
        // and presents together may not exceed 3.
        var pages = Design.Technologies.TechnologiesForBattlepassByRequireMinPlayerLevel;
        Assert.Empty(Enumerable.Range(4, 24).Where(page => pages[page].Count is < 1 or > 4)
            .Select(page => $"{page}: {string.Join(", ", pages[page].Select(each => each.Recipe.Id))}"));

        // Whoever is new reads the presents in the same window.
        var presents = Design.BattlepassLevelRewards["story"].Levels;
        Assert.Empty(Enumerable.Range(6, 14).Where(page => pages[page].Count + presents[page].RewardsByLine.Values.Sum(static line => line.Count) > 3)
            .Select(page => $"{page}: {string.Join(", ", pages[page].Select(each => each.Recipe.Id))}"));
    }

    [Fact]
    public void EveryJobHasAMurvelThatCanDoIt()
    {
        var skills = Design.ProtoPets.Values.SelectMany(pet => pet.ProtoWorkTasks).Select(skill => skill.WorkTask);
        // Tasks that are enabled for all need no particular skill and are taken out before the
        // comparison.
        Assert.Empty(Design.WorkTasks.Values.Where(task => !task.EnabledForAll).Except(skills).Select(task => task.Id));
    }

    [Fact]
    public void EverythingThatWearsCanBeRepaired()
    {
        // Only tier 1 of the repair shop is asked, so every item with durability must be
        // repairable there already, without an upgrade.
        var repaired = Design.Workbenches["mur_building_workshop_repairshop_1"].Recipes.Select(recipe => recipe.ResultId);
        Assert.Empty(Design.InventoryStacks.Values.OfType<DurabilityInventoryStackDescription>().Select(item => item.Id).Except(repaired));
    }

    [Fact]
    public void RecipesAndItemsKnowWhereTheyAreMadeAndKept()
    {
        var sword = Design.Recipes["mur_weapon_melee_sword_3_common"];
        // The sword is made from tier 3 of the workbench up to tier 5, and the two properties hold
        // the ends of that span.
        Assert.Equal("mur_building_workshop_equipworkbench_3", sword.ProducedAtWorkbenchBuildingLowerTier?.Id);
        Assert.Equal("mur_building_workshop_equipworkbench_5", sword.ProducedAtWorkbenchBuilding?.Id);
        Assert.Equal([sword], Design.InventoryStacks[sword.Id].CraftRecipes);
        Assert.Equal(GearRack, Design.InventoryStacks[sword.Id].StoredAtBuilding);

        // A workbench also shows what its next tier will make.
        var shown = Design.Technologies.WorkbenchTechnologies;
        Assert.DoesNotContain(sword.Technology, shown[Armoury]);
        Assert.Contains(sword.Technology, shown["mur_building_workshop_equipworkbench_2"]);
        Assert.Contains(sword.Technology, Design.Technologies.TechnologiesForBattlepassByRequireMinPlayerLevel[sword.RequiredMinBpLevel]);
    }

    /// <summary>
    /// Each patch spoils one line, where "$remove" deletes a key. The first sends tier 4 back to
    /// tier 2, which has its root already, and the second cuts the line after tier 3, so what
    /// follows has no root.
    /// </summary>
    [Theory]
    [InlineData("""{ "mur_building_storage_chest_4": { "next_tier_id": "mur_building_storage_chest_2" } }""", "already has root")]
    [InlineData("""{ "mur_building_storage_chest_3": { "next_tier_id": "$remove" } }""", "no root description")]
    [InlineData("""{ "mur_building_storage_chest_1": { "root": { "id": "mur_building_storage_chest_2" } } }""", "same with root id")]
    [InlineData("""{ "mur_construction_workshop_feeder_2": { "collection": { "upgrade": true } } }""", "hasn't recipe")]
    public void ABrokenLineIsReported(string buildings, string message) =>
        Assert.Contains(TestContent.Check($$"""{ "buildings": {{buildings}} }"""), problem => problem.ToString().Contains(message));
}
