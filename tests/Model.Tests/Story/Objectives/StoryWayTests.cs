/*
 * Checks that story goals lead the player across the map. Two tests put the player somewhere, take
 * a quest step or pin a task, and ask its route listener which exits and teleports it marks. The
 * other two read the shipped design alone: daily errands must name a place where their targets
 * live, and story tasks and steps must name places unless their kind is exempt. The world is
 * created with the tutorial provider replaced by TutorialOn.
 */
using Murvel.Model.Story;
using Murvel.Worlds.Story;

namespace Murvel.Model.Tests.Story;

/// <summary>Whether a pinned task of the story shows the way to what it lacks in another valley.</summary>
public sealed class StoryWayTests
{
    private readonly TestWorld _test = new(install: world => world.Providers.Tutorial = new TutorialOn());

    [Fact]
    public void WhoeverStraysFromOdosPodIsLedHome()
    {
        _test.StartBattle();
        _test.Travel("home_to_field");
        var quest = _test.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t1_brotherspod", replaceExisting: true)!;
        // Single also fails the test if the quest has no such step or more than one.
        var pod = quest.Subjects.Single(step => step.Description.Id.EndsWith("_pod", StringComparison.Ordinal));
        Assert.True(pod.Listeners.RouteListener!.CheckRelationTo(_test.References.NavigationMapRoutes["field_to_home"]));
    }

    /// <summary>
    /// Each row gives the task, the route by which the player arrives, and the ids of the routes to
    /// be marked, separated by spaces.
    /// </summary>
    [Theory]
    [InlineData("story_35_2", "field_to_home", "home_to_field forest_teleport")] // murvels at the lake
    [InlineData("story_35_2", "forest_to_lake", "")]
    [InlineData("story_49_2", "field_to_forest", "forest_to_foothill")] // not the teleport to where the player is
    public void TheRoutesTowardsItAreMarked(string taskId, string arrival, string expected)
    {
        var story = _test.World.BattlepassSystem.BattlepassStory.BattlepassModel;
        var pinned = _test.World.BattlepassSystem.PinnedTask;
        _test.StartBattle();
        // GainLevel takes a difference, so the present level is subtracted to land on the level of
        // the task.
        story.GainLevel(_test.References.BattlepassTasks[taskId].BattlepassLevel - story.Level, new("test", ""));
        _test.Advance(1);
        var here = Atlas.To(_test.References.NavigationMapRoutes[arrival]);
        // The battle starts at home, so an arrival there needs no travel.
        if (here != "home")
            _test.Travel(arrival);
        pinned.Pin(story.AllTasks.Single(task => task.Description.Id == taskId));
        pinned.SetTracking();

        // Candidates are the exits of the present place and two teleports, which have no starting
        // place in their ids.
        var routes = _test.References.NavigationMapRoutes.Values
            .Where(route => route.Id.StartsWith(here + "_to_") || route.Id is "home_teleport" or "forest_teleport");
        // Both sides are sorted, so the order of routes does not matter. An empty expectation
        // splits into no entries and demands that nothing is marked.
        Assert.Equal(
            expected.Split(' ', StringSplitOptions.RemoveEmptyEntries).Order(),
            routes.Where(pinned.GetTaskTrackingListeners().RouteListener!.CheckRelationTo).Select(route => route.Id).Order());
    }

    [Fact]
    public void AnErrandLeadsToWhereItsTargetsLive()
    {
        var errands = _test.References.QuestDescriptions.Values.Where(static quest => quest.Category == QuestCategory.Daily)
            .SelectMany(static quest => quest.Subjects, static (_, step) => (step.Id, step.Objective, Targets: TargetsOf(step.Objective)))
            .Where(static errand => errand.Targets.Count > 0).ToList();
        Assert.NotEmpty(errands);
        // An errand fails if the places of its targets and the places it names have none in
        // common; one shared place is enough.
        Assert.Empty(
            from errand in errands
            where !Atlas.Instance.PlacesOf(errand.Targets).Intersect(Atlas.Instance.PlacesOf(errand.Objective.LocationIds)).Any()
            select errand.Id);

        // Kinds that name no target give an empty list, and the filter above drops them.
        static IReadOnlyList<string> TargetsOf(Objective errand) => errand switch
        {
            KillMobsObjective kill => kill.Filter.Avatars.AvatarIds ?? [],
            LootObjectUnlockObjective open => open.LootObjectIds,
            GiveStacksObjective give => [give.UseTargetId],
            _ => [],
        };
    }

    /// <summary>
    /// The pin leads nobody who is elsewhere to a step or a task without a place. In the first chapter the player begins at home. A page of the Log
    /// opens wherever the player is.
    /// </summary>
    [Fact]
    public void TheStorysStepsAndTasksNameTheirPlaces()
    {
        var tasks = _test.References.BattlepassTasks.Values.Where(static task => task.BattlepassLevel > 0).Select(static task => (task.Id, task.Objective));
        // Quests of the first tier and those with no successor are left out.
        var steps = _test.World.QuestSystem.Description.Quests.Values.Where(static quest => quest.Category == QuestCategory.Main && !quest.Id.Contains("_t1_") && quest.NextQuestIds.Count > 0)
            .SelectMany(static quest => quest.Subjects).Select(static step => (step.Id, step.Objective));

        // A goal without a place is accepted if its id ends in _subject_level or its kind is one
        // of the five listed. A new kind that can be done anywhere has to join them.
        Assert.Empty(
            from goal in tasks.Concat(steps)
            where goal.Objective.LocationIds.Count == 0 && !goal.Id.EndsWith("_subject_level") && goal.Objective is not
                (QuestCompleteObjective or BattlepassHasLevelObjective or FinishConversationObjective or LootboxOpenObjective or PlayerResourceObjective)
            select goal.Id);
    }
}
