/*
 * Loads saves of different ages, together with a generated probe, into the current model and
 * checks that their contents survive. Read supplies a profile by name, Load puts it into a test
 * world and visits its locations, and AssertSame compares it with a SaveCensus taken beforehand.
 * Reloading and comparing again also covers what is lost when the state is written out. The other
 * tests follow single cases, such as a dropped assault or a replaced recipe, and check that the
 * content still defines the ids that saves use.
 */
using Murvel.Samples;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Tests.Core;

/// <summary>Saves that other versions wrote come back whole. Most losses would be silent, so everything is counted.</summary>
public class OldSavesTests
{
    [Theory]
    [InlineData("oldest")]
    [InlineData("new player")]
    [InlineData("one week")]
    [InlineData("two years")]
    [InlineData("probe")]
    public void NothingIsLostOrDoubled(string name)
    {
        var profile = Read(name);
        // Whoever has no page of the Log yet is paid the first one.
        var log = profile.Player.Battlepasses.BattlepassStory.Battlepass;
        // Raised before the census is taken, or the payment made on loading would show up as a
        // difference.
        log.Level = Math.Max(1, log.Level);
        // Counted before Load, since the world is built on this same profile object.
        var before = new SaveCensus(profile, KeptGround(profile));
        // Guards against an empty census, which would match another empty one and prove nothing.
        Assert.All((string[])["item", "pet", "building", "quest"], kind => Assert.True(before.Total(kind) > 0, kind));

        var test = Load(profile);
        AssertSame(before, test);
        test.Reload();
        // Visits the locations again, so that the second comparison covers them as read back from
        // the written save.
        VisitAll(test);
        AssertSame(before, test);
    }

    [Fact]
    public void AnAssaultThatRanOutMeanwhileIsDropped()
    {
        var profile = Read("two years");
        // Makes sure there is an assault to drop; otherwise the last check would pass without
        // testing anything.
        Assert.NotEmpty(profile.Player.ClanPvPData.ActiveAssaults);

        // Built without Load, which would set the clock back to the last save, when the assault
        // had not yet run out.
        var test = new TestWorld(profile: profile);
        test.Advance(2);

        Assert.Empty(test.Profile.Player.ClanPvPData.ActiveAssaults);
    }

    [Fact]
    public void AMigratedHomeKeepsItsOneNexusAndItsOneShip()
    {
        var buildings = Load(Read("oldest")).Home.Buildings.Values.Select(building => building.Description.Id).ToList();

        Assert.Single(buildings, id => id.Contains("_nexus_"));
        Assert.Single(buildings, id => id.Contains("_spaceship_"));
        Assert.Single(buildings, id => id.Contains("_geoblocker_home_field"));
    }

    [Fact]
    public void AnOldPlayerGoesOnWithTheStory()
    {
        var test = Load(Read("oldest"));
        // The second visit follows a reload, so neither the quest state nor its tracking may
        // depend on the first session.
        for (var visit = 0; visit < 2; visit++)
        {
            test.StartBattle();

            Assert.False(test.World.QuestSystem.HasQuest("mur_quest_story_t1_intro"));
            Assert.True(test.World.QuestSystem.GetActiveQuest("mur_quest_story_t1_firststep")?.IsTracked);
            test.Reload();
        }
    }

    [Fact]
    public void AnOrderThatItsWorkbenchNoLongerMakesIsDeliveredOnce()
    {
        var profile = Read("one week");
        // Single throws unless the home has exactly one such workbench, so the setup can't
        // silently miss its target.
        var workbench = profile.GlobalMapLocations["home"].Locations["home"].Builder.Buildings.Objects.Values
            .Where(entry => entry.DescriptionId == "mur_building_workshop_universalworkbench_1")
            .Select(entry => ((WorkbenchBuildingData)entry.Item!).Workbench!).Single();
        // Four planks are still on order and three lie finished in the output, so 4 + 3 = 7 must
        // reach the inbox.
        workbench.CraftQueue = [new CraftQueueItemData { RecipeId = "mur_resourse_secondary_plank_3", Amount = 4 }];
        workbench.OutputInventories[0].Cells["0"].Stack = new LimitedInventoryStackData { Id = "mur_resourse_secondary_plank_3", Amount = 3 };

        var test = Load(profile);
        // A second load must not deliver again, which would raise the sum above 7.
        test.Reload();

        Assert.Equal(7, test.Player.ShopInbox.GetStackItems("mur_resourse_secondary_plank_3").Sum(item => item.Count));
    }

    [Fact]
    public void WhatWasWornIsStillWorn()
    {
        var character = Load(Read("oldest")).Character;

        // An empty cell is fine; a filled one must still accept its own item under the current
        // rules.
        foreach (var cell in character.Equip.Cells)
            Assert.True(cell.Stack is null || cell.Check(cell.Stack), cell.Stack?.Id);
        Assert.True(character.Inventories.InventoryParts.Count > 1, "The backpack adds its cells.");
    }

    [Fact]
    public void TheLocationsPlaceEveryBuildingWhoseSaveHasOnlyATag()
    {
        var census = new SaveCensus(Load(Read("probe")).Profile, new HashSet<string>());

        // Exactly one: 0 means that no location placed the building, and 2 that it was placed
        // twice.
        Assert.All(ProbeSave.Ids["gen_reference_tags"], tag => Assert.True(census[$"tag {tag}"] == 1, tag));
    }

    /// <summary>The ids that the probe doesn't hold as objects of their own.</summary>
    [Fact]
    public void TheContentDefinesWhatSavesReferTo()
    {
        var design = TestContent.Load(null);
        // Maps each id list of the probe to the content table that must define it. Entrances and
        // spawn points are looked up in the same table.
        var tables = new Dictionary<string, IEnumerable<string>>
        {
            ["battlepass_lines"] = design.BattlepassLines.Keys,
            ["battlepasses"] = design.Battlepasses.Keys,
            ["behaviours"] = design.Behaviours.Keys,
            ["elements"] = design.Elements.Keys,
            ["inventories"] = design.Inventories.Keys,
            ["inventory_stack_presets"] = design.InventoryStackPresets.Keys,
            ["navigation_map_entrances"] = design.NavigationMapEntrances.Keys,
            ["nexus_tree"] = design.NexusTreeLevels.Keys,
            ["pets_presets"] = design.PetsPresets.Keys,
            ["quest_subjects"] = design.QuestSubjectDescriptions.Keys,
            ["resources"] = design.Resources.Keys,
            ["spawn_points"] = design.NavigationMapEntrances.Keys,
        };

        // Collects the ids that the content lacks over all tables, so a failure names them
        // together and not just the first.
        Assert.Empty(tables.SelectMany(table => ProbeSave.Ids[table.Key].Except(table.Value)));
    }

    /// <summary>
    /// Any name not listed falls through to the probe, so a new save needs its own case here.
    /// </summary>
    private static ProfileData Read(string name) => name switch
    {
        "oldest" => ProfileDataHelper.ConvertJsonToProfileData(
            JSONUtil.ReadJsonUnwrap(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Saves", "oldest.json")))),
        "new player" => SampleProfiles.NewPlayer(),
        "one week" => SampleProfiles.AfterOneWeek(),
        "two years" => SampleProfiles.AfterTwoYears(),
        _ => ProbeSave.Build(),
    };

    /// <summary>At the moment of the save, so that no workbench has anything to catch up on.</summary>
    private static TestWorld Load(ProfileData profile)
    {
        var clock = new TestClock();
        // A profile that was never saved has 0 here and keeps the clock's own start. Otherwise
        // both times are set, so that no time seems to have passed since the save.
        if (profile.Player.LastSaveTs > 0)
            clock.StartTs = clock.Now = profile.Player.LastSaveTs;
        var test = new TestWorld(profile: profile, clock: clock);
        VisitAll(test);
        return test;
    }

    /// <summary>The ground of a valley is generated anew when its layout has changed since; that of the home never is.</summary>
    private static HashSet<string> KeptGround(ProfileData profile) =>
    [
        "home",
        .. from level in profile.GlobalMapLocations.Values.SelectMany(place => place.Locations)
           where level.Value.LocationGeneratedData is { } ground
               && TestContent.Load(null).LocationsHistories[level.Key].Locations.ContainsKey(ground.Version)
           select level.Key,
    ];

    private static void VisitAll(TestWorld test)
    {
        // The keys are copied first, because a location added during the loop would otherwise
        // break the enumeration.
        foreach (var id in test.Profile.GlobalMapLocations.Keys.ToList())
            test.World.GlobalMap.ReloadOrGenerateLocation(id, 0);
    }

    private static void AssertSame(SaveCensus before, TestWorld test)
    {
        var differences = before.Differences(test.Profile).ToList();
        // Shows the first 30 differences at most, to keep the message readable when much is lost.
        Assert.True(differences.Count == 0, string.Join('\n', differences.Take(30)));
    }
}
