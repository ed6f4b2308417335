using Murvel.Model.Story;
using Murvel.Worlds.Story;

namespace Murvel.Model.Tests.Story;

/// <summary>Whether a pinned task of the story shows the way to what it lacks in another valley.</summary>
public sealed class StoryWayTests
{
    private readonly TestWorld _test = new(install: world => world.Providers.Tutorial = new TutorialOn());

    [Fact]
    public void WithTheRawMaterialsInStoreTheWayLeadsHomeToTheWorkbenches()
    {
        // Its seeds are made of plates and blocks, two recipes deep, where the list of what is missing ends.
        const string Task = "story_47_2";
        _test.StartBattle();
        _test.SetStoryLevel(47);
        foreach (var raw in new[] { "wood_2", "stone_2", "fiber_2", "ore_2" })
            _test.Give("mur_resourse_primary_" + raw, 60);
        _test.Travel("forest_to_foothill");

        var pinned = _test.World.BattlepassSystem.PinnedTask;
        pinned.Pin(_test.World.BattlepassSystem.BattlepassStory.BattlepassModel.AllTasks.Single(task => task.Description.Id == Task));
        pinned.SetTracking();
        Assert.True(pinned.GetTaskTrackingListeners().RouteListener!.CheckRelationTo(_test.References.NavigationMapRoutes["foothill_to_forest"]));
    }

    [Fact]
    public void WhoeverStraysFromOdosPodIsLedHome()
    {
        _test.StartBattle();
        _test.Travel("home_to_field");
        var quest = _test.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t1_brotherspod", replaceExisting: true)!;
        var pod = quest.Subjects.Single(step => step.Description.Id.EndsWith("_pod", StringComparison.Ordinal));
        Assert.True(pod.Listeners.RouteListener!.CheckRelationTo(_test.References.NavigationMapRoutes["field_to_home"]));
    }

    [Fact]
    public void WhoeverHasBrokenTheBeaconAlreadyNeedsNoOther()
    {
        _test.StartBattle();
        _test.Travel("forest_to_foothill");
        Assert.False(SeekBeacon().IsComplete);

        _test.Location.ResourceObjects.ToList().Single(one => one.Description.CursedNexus).SetDurability(0);
        Assert.True(SeekBeacon().IsComplete);

        _test.Travel("foothill_to_forest");
        var beacon = SeekBeacon();
        Assert.False(beacon.IsComplete);
        _test.Travel("forest_to_foothill");
        Assert.True(beacon.IsComplete);

        QuestSubjectModel SeekBeacon() =>
            _test.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t3_beacon", replaceExisting: true)!.Subjects[0];
    }

    [Theory]
    [InlineData("story_25_2", "field_to_home", "home_to_field forest_teleport")] // a worker from the forest
    [InlineData("story_25_2", "forest_to_lake", "forest_teleport lake_to_forest")]
    [InlineData("story_25_2", "field_to_forest", "")]
    [InlineData("story_27_2", "forest_to_field", "field_to_forest forest_teleport")] // a sword of iron
    [InlineData("story_27_2", "forest_to_lake", "")]
    [InlineData("story_29_2", "field_to_forest", "forest_to_lake")] // not the teleport to where the player is
    public void TheRoutesTowardsItAreMarked(string taskId, string arrival, string expected)
    {
        var story = _test.World.BattlepassSystem.BattlepassStory.BattlepassModel;
        var pinned = _test.World.BattlepassSystem.PinnedTask;
        _test.StartBattle();
        story.GainLevel(_test.References.BattlepassTasks[taskId].BattlepassLevel - story.Level, new("test", ""));
        _test.Advance(1);
        var here = Atlas.To(_test.References.NavigationMapRoutes[arrival]);
        if (here != "home")
            _test.Travel(arrival);
        pinned.Pin(story.AllTasks.Single(task => task.Description.Id == taskId));
        pinned.SetTracking();

        var routes = _test.References.NavigationMapRoutes.Values
            .Where(route => route.Id.StartsWith(here + "_to_") || route.Id is "home_teleport" or "forest_teleport");
        Assert.Equal(
            expected.Split(' ', StringSplitOptions.RemoveEmptyEntries).Order(),
            routes.Where(pinned.GetTaskTrackingListeners().RouteListener!.CheckRelationTo).Select(route => route.Id).Order());
    }
}
