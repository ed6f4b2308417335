/*
 * Follows the pin of PinnedTaskModel as quests and story tasks finish, are cancelled or are
 * reloaded. The constructor runs before each test and pins the first of two subjects, where the
 * second belongs to a later group and lies in the forest. LoadPinnedTask restores the saved pin,
 * FallbackPin looks for a new one, and the tracking listeners tell which routes to mark.
 */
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

    /// <summary>
    /// Read through the world each time, because Restart reloads it.
    /// </summary>
    private PinnedTaskModel Pinned => _test.World.BattlepassSystem.PinnedTask;

    [Fact]
    public void ASavedPinMovesOnToTheCurrentSubjectAndThenToTheStory()
    {
        // Two waves finish s0, so the saved pin names a finished subject when it is loaded.
        _test.Wave();
        _test.Wave();
        _test.Restart();
        Pinned.LoadPinnedTask();
        Pinned.FallbackPin();
        Assert.Equal("s1", Pinned.QuestSubject?.Description.Id);

        // Without the quest there is no subject left to pin, and the story's task takes its place.
        _test.Quest().Cancel(expire: false);
        Pinned.LoadPinnedTask();
        Assert.Equal((null, "story_1_1"), (Pinned.Quest, Pinned.Task?.Description.Id));
    }

    /// <summary>The second step waits for both others, and the first is done before the quest begins.</summary>
    [Fact]
    public void AFinishedStepDoesNotStayPinnedAfterARestart()
    {
        var test = Create([Meals, Meals + """, "group": 1 """, Waves + """, "group": 0 """]);
        var quest = test.Start();
        quest.Subjects[0].SetComplete();
        var pinned = test.World.BattlepassSystem.PinnedTask;

        pinned.Pin(quest, quest.Subjects[0]);
        test.Restart();
        pinned = test.World.BattlepassSystem.PinnedTask;
        pinned.LoadPinnedTask();
        // s1 comes next in the list, but its group has to wait for s2, so the pin goes to s2.
        Assert.Equal("s2", pinned.QuestSubject?.Description.Id);
    }

    [Fact]
    public void OfAPagesTasksTheOneThatWaitsForAQuestIsPinnedLast()
    {
        _test.Quest().Cancel(expire: false);
        _test.Story.GainLevel(44, new("test", ""));
        _test.Advance(1);
        Pinned.FallbackPin();
        Assert.Equal("story_45_2", Pinned.Task?.Description.Id);

        // Once story_45_2 has its progress, the task that was held back is the one left to pin.
        Pinned.Task!.SetProgressAmount(1);
        Pinned.FallbackPin();
        Assert.Equal("story_45_1", Pinned.Task?.Description.Id);
    }

    [Fact]
    public void TheTrackedCopyTellsWhenToSearchAgain()
    {
        // Nothing is tracked yet, which counts as a change; SetTracking takes the copy that later
        // checks compare with.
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
        // This call must leave the quest from the constructor pinned.
        Pinned.Pin(_test.Story.AllTasks.First());
        Assert.NotNull(Pinned.Quest);

        Pinned.Unpin();
        // The fallback must not pin anything either, so the listeners stay at their default.
        Pinned.FallbackPin();
        Assert.Equal(default, Pinned.GetTaskTrackingListeners());
    }

    [Fact]
    public void OnlyTheExitTowardsTheObjectiveIsMarked()
    {
        // The forest lies beyond the field, so the exit to the field is marked at home. In the
        // forest itself no exit is.
        Pinned.Pin(_test.Quest(), _test.Quest().Subjects[1]);
        Assert.Equal([true, false], Marked("home_to_field", "home_to_clan"));
        _test.Travel("field_to_forest");
        Assert.Equal([false, false], Marked("forest_to_lake", "forest_to_field"));

        IEnumerable<bool?> Marked(params string[] routes) =>
            routes.Select(id => Pinned.GetTaskTrackingListeners().RouteListener?.CheckRelationTo(_test.References.NavigationMapRoutes[id]));
    }
}
