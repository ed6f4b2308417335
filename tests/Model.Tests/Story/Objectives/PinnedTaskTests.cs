using Murvel.Model.Home;
using Murvel.Model.Story;
using static Murvel.Model.Tests.Story.QuestFixture;

namespace Murvel.Model.Tests.Story;

public class PinnedTaskTests
{
    private readonly TestWorld _test = Create(
        [Waves + """, "amount": 2""", """ "type": "visit_location", "location_ids": ["mur_loc_farm_region_1_forest"], "group": 1 """]);

    public PinnedTaskTests()
    {
        var quest = _test.Start();
        Pinned.Pin(quest, quest.Subjects[0]);
    }

    private PinnedTaskModel Pinned => _test.World.BattlepassSystem.PinnedTask;

    [Fact]
    public void ASavedPinMovesOnToTheCurrentSubjectAndThenToTheStory()
    {
        _test.Wave();
        _test.Wave();
        _test.Restart();
        Pinned.LoadPinnedTask();
        Pinned.FallbackPin();
        Assert.Equal("s1", Pinned.QuestSubject?.Description.Id);

        _test.Quest().Cancel(expire: false);
        Pinned.LoadPinnedTask();
        Assert.Equal((null, "story_1_1"), (Pinned.Quest, Pinned.Task?.Description.Id));
    }

    [Fact]
    public void AStepThatThePlayerHasChosenIsStillChosenInTheNextLocation()
    {
        Pinned.Pin(_test.Quest(), _test.Quest().Subjects[0], isChosen: true);
        Pinned.LoadPinnedTask();
        Assert.True(Pinned.IsChosen);
    }

    /// <summary>The second step waits for both others, and the first is done before the quest begins.</summary>
    [Fact]
    public void AFinishedStepDoesNotStayPinned()
    {
        var test = Create([Meals, Meals + """, "group": 1 """, Waves + """, "group": 0 """]);
        var quest = test.Start();
        quest.Subjects[0].SetComplete();
        var pinned = test.World.BattlepassSystem.PinnedTask;

        pinned.Pin(quest, quest.Subjects[0]);
        Assert.Same(quest.Subjects[2], pinned.QuestSubject);
        test.Restart();
        pinned = test.World.BattlepassSystem.PinnedTask;
        pinned.LoadPinnedTask();
        Assert.Equal("s2", pinned.QuestSubject?.Description.Id);
    }

    [Fact]
    public void ATaskToFinishAQuestGivesWayToThatQuestsStep()
    {
        var test = new TestWorld("""{ "battlepass_tasks": { "story_1_1": { "type": "quest_complete", "quest_ids": ["mur_quest_story_t4_frost"] } } }""");
        test.StartBattle();
        var quest = test.Start("mur_quest_story_t4_frost");

        test.World.BattlepassSystem.PinnedTask.FallbackPin();

        Assert.Same(quest.Subjects[0], test.World.BattlepassSystem.PinnedTask.QuestSubject);

        var task = test.Story.AllTasks.Single(each => each.Description.Id == "story_1_1");
        test.World.BattlepassSystem.PinnedTask.Unpin();
        Assert.False(test.World.BattlepassSystem.PinnedTask.IsPinned(task));
        test.World.BattlepassSystem.PinnedTask.Pin(task);
        Assert.Same(quest.Subjects[0], test.World.BattlepassSystem.PinnedTask.QuestSubject);
        Assert.True(test.World.BattlepassSystem.PinnedTask.IsPinned(task));
    }

    [Fact]
    public void TheTrackedCopyTellsWhenToSearchAgain()
    {
        Assert.True(Pinned.CheckPinnedTaskChanged());
        Pinned.SetTracking();
        Assert.False(Pinned.CheckPinnedTaskChanged() || Pinned.CheckTrackedTaskProgressChanged());

        _test.Wave();
        Assert.True(Pinned.CheckTrackedTaskProgressChanged());
        Pinned.ResetTracking();
        Assert.False(Pinned.CheckTrackedTaskProgressChanged());
    }

    [Fact]
    public void WhilePinningIsForbiddenOnlyUnpinningWorks()
    {
        Pinned.SetPinAllowed(false);
        Pinned.Pin(_test.Story.AllTasks.First());
        Assert.NotNull(Pinned.Quest);

        Pinned.Unpin();
        Pinned.FallbackPin();
        Assert.Equal(default, Pinned.GetTaskTrackingListeners());
    }

    /// <summary>A burrow has three beds.</summary>
    [Fact]
    public void AWorkerWithoutABedNamesTheHouseAndIsLedThere()
    {
        var test = new TestWorld("""
            { "battlepass_tasks": { "story_1_1": {
              "type": "get_pet_workers", "proto_pet_ids": ["murvel_cat_1"], "furniture_ids": ["mur_building_production_woodworkbench_1"] } },
              "recipes": { "mur_building_house_earth_1": { "required_min_bp_level": 1 } } }
            """);
        test.StartBattle();
        var (bench, pinned) = (test.Place("mur_building_production_woodworkbench_1"), test.World.BattlepassSystem.PinnedTask);
        var task = test.Story.AllTasks.Single(each => each.Description.Id == "story_1_1");
        pinned.Pin(task);
        test.GivePet("cat_1");
        Assert.Equal(["mur_building_house_earth_1"], Missing());
        Assert.False(Leads(bench));

        var house = test.Place("mur_building_house_earth_1");
        Assert.Empty(Missing());
        Assert.Equal((true, false), (Leads(bench), Leads(house)));

        foreach (var work in new[] { "wood", "stone", "fiber" })
            test.Employ("lizard_1", (WorkbenchBuildingModel)test.Place($"mur_building_idle_{work}_1"));
        Assert.Equal(["mur_building_house_earth_1"], Missing());
        Assert.Equal((false, true), (Leads(bench), Leads(house)));

        IEnumerable<string> Missing() => pinned.GetConditionsOf(task)!.GetConditions()!.Select(line => line.MissingBuilding?.Id).OfType<string>();

        bool Leads(BuildingModel building) => pinned.GetTaskTrackingListeners().BuildingListener!.CheckRelationTo(building);
    }

    [Fact]
    public void WhoeverCraftsAtAHigherWorkbenchIsLedToRaiseItFirst()
    {
        var test = new TestWorld("""
            { "battlepass_tasks": {
              "story_1_1": { "type": "finish_craft", "stack_ids": ["mur_tools_pickaxe_2"] },
              "story_1_2": { "type": "build", "furniture_ids": ["mur_building_workshop_universalworkbench_2"] } } }
            """);
        test.StartBattle();
        test.SetStoryLevel(18);
        var bench = test.Place("mur_building_workshop_universalworkbench_1");
        var pinned = test.World.BattlepassSystem.PinnedTask;

        pinned.Pin(test.Story.AllTasks.Single(static each => each.Description.Id == "story_1_1"));

        Assert.Equal("story_1_2", pinned.FindLogTask()?.Description.Id);
        Assert.True(pinned.GetTaskTrackingListeners().BuildingListener?.CheckRelationTo(bench));
    }

    [Fact]
    public void OnlyTheExitTowardsTheObjectiveIsMarked()
    {
        Pinned.Pin(_test.Quest(), _test.Quest().Subjects[1]);
        Assert.Equal([true, false], Marked("home_to_field", "home_to_clan"));
        _test.Travel("field_to_forest");
        Assert.Equal([false, false], Marked("forest_to_lake", "forest_to_field"));

        IEnumerable<bool?> Marked(params string[] routes) =>
            routes.Select(id => Pinned.GetTaskTrackingListeners().RouteListener?.CheckRelationTo(_test.References.NavigationMapRoutes[id]));
    }
}
