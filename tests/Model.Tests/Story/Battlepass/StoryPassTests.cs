/*
 * Checks the story battle pass: how score becomes levels, how tasks fill a level, and how rewards
 * are paid per level and line. Most tests set a story level, start a battle, act on the current
 * tasks or collect rewards, then restart or reload to see that the outcome holds. Finish and
 * Collect wrap the two usual actions, and both change the world's state. Tests that need other
 * design data build their own world from a JSON override.
 */
using Murvel.Model.Story;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Tests.Story;

public class StoryPassTests
{
    private readonly TestWorld _test = new();

    private BattlepassSystem System => _test.World.BattlepassSystem;

    /// <summary>
    /// Built from the current level on each read, so the same index means another task once the
    /// level changes.
    /// </summary>
    private List<BattlepassTaskModel> Tasks => [.. _test.Story.AllTasks];

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(49, 0, 0)]
    [InlineData(50, 1, 50)]
    [InlineData(149, 1, 50)]
    [InlineData(300, 3, 300)]
    [InlineData(449, 3, 300)]
    [InlineData(600, 5, 600)]
    public void TheLastLevelRepeatsWithoutEnd(int score, int level, int scoreOfLevel)
    {
        // The keys are out of order on purpose of the check: levels must be ranked by number.
        // Their scores add up to thresholds of 50, 150 and 300, and the last step of 150 then
        // repeats, so 449 is still level 3 and 600 is level 5.
        var node = JSONUtil.ReadJsonUnwrap("""{ "3": { "score": 150 }, "1": { "score": 50 }, "2": { "score": 100 } }""");
        var progression = new BattlepassProgression(new BattlepassLevelsDescription("pass", node).Levels);
        Assert.Equal((level, scoreOfLevel), (progression.GetLevelByScore(score), progression.GetScoreByLevel(level)));
    }

    [Fact]
    public void EachCollectedTaskIsAShareOfTheLevelAndTheLastCompletesIt()
    {
        _test.SetStoryLevel(31);
        _test.StartBattle();
        Assert.Same(Tasks[0], System.PinnedTask.Task);
        Finish(Tasks[0]);
        _test.Restart();
        // One of the level's two tasks is collected, which gives 50 points and leaves the level
        // unchanged.
        Assert.Equal((31, 50), (_test.Story.Level, _test.Story.Score));
        Assert.Equal([Tasks[1]], System.BattlepassStory.TaskGroup?.SortedTaskListForUi);

        Finish(Tasks[1]);
        _test.Advance(0.1);

        Assert.Equal((32, 0), (_test.Player.BattlepassLevel, _test.Story.Score));
        Assert.Equal(_test.References.BattlepassStory.TasksByLevel[32], Tasks.Select(task => task.Description));
        Assert.Same(Tasks[0], System.PinnedTask.Task);
        // The handlers must be exactly those of the new level's tasks; one left from level 31
        // would break the equality.
        Assert.Equal(Tasks, System.TaskSystem.TaskHandlers.Keys.OrderBy(task => task.Order));
    }

    [Fact]
    public void TasksCountOnlyWhileALocationRuns()
    {
        // The amount of 20 leaves room above the 10 that the test expects, so the cap can't hide
        // an extra count.
        var test = new TestWorld("""
            { "battlepass_tasks": { "story_1_1": {
              "type": "collect_stacks", "stack_ids": ["mur_resourse_primary_wood_1"], "amount": 20,
              "autocomplete_has_in_storage": false } } }
            """);
        test.StartBattle();
        Loot();
        test.StopBattle();
        Loot();
        test.Reload();
        Loot();
        Assert.Equal(5, Progress());

        test.StartBattle();
        // Starting twice must not subscribe the task twice: the next loot of 5 takes progress from
        // 5 to 10, not to 15.
        test.StartBattle();
        Loot();
        Assert.Equal(10, Progress());

        int Progress() => test.Story.AllTasks.Single(task => task.Description.Id == "story_1_1").ProgressAmount;
        void Loot() => test.World.WorldEventBus.Sendloot(QuestFixture.Wood, 5);
    }

    [Fact]
    public void RewardsComeOnceAndALineBoughtLaterPaysOldLevels()
    {
        _test.SetStoryLevel(66);
        _test.StartBattle();
        List<BattlepassReward> fromServer = [];
        // With preview set the rewards are listed but not taken, so the Collect below still
        // receives those of levels 19 and 45.
        _test.Story.Levels.CollectRewards(fromServer, onlyServerRewards: true, preview: true);
        Assert.Equal([6, 7, 7, 9, 10, 19, 25, 25, 30, 35, 44, 45, 50, 55, 60, 65], fromServer.Select(reward => reward.BattlepassLevel));

        var first = Collect();
        Assert.Contains((19, "premium"), first);
        Assert.Contains((66, "free"), first);
        Assert.Contains((45, "premium"), first);
        Assert.DoesNotContain((60, "premium"), first);
        _test.Restart();
        Assert.Empty(Collect());

        // The tier argument is 4, matching 1 + 66 / 20 in integer division. Levels below 60 pay
        // nothing more, as the new line reaches back only within this tier.
        Assert.True(System.ApplyPremium("story_battlepass", "elite", 4, 0, "buy", "pack"));
        // Pages 62 and 65 also pay for those before them.
        Assert.Equal([60, 62, 62, 63, 65, 65, 66], Collect().Select(reward => reward.Level));
        Assert.Contains(_test.Player.ShopInbox.Items, item => item.Id.StartsWith("mur_egg_"));
    }

    /// <summary>Until the last tier the lines are a gift, so nothing is for sale.</summary>
    [Theory]
    [InlineData(50, "", null)]
    [InlineData(70, "", "premium")]
    [InlineData(70, "premium", "elite")]
    [InlineData(70, "premium elite", null)]
    [InlineData(71, "", null)]
    public void OnlyALineThatThePlayerLacksIsOffered(int level, string bought, string? offered)
    {
        _test.SetStoryLevel(level);
        // An empty string yields no purchases because empty entries are removed. The tier comes
        // from integer division: level 70 gives 1 + 3 = 4.
        foreach (string line in bought.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            Assert.True(System.ApplyPremium("story_battlepass", line, 1 + level / 20, 0, "buy", "pack"));
        Assert.Equal(offered, _test.Story.ShouldOfferLineUpgrade() ? _test.Story.FindLineUpgrade(level).Missing?.Id : null);
    }

    [Fact]
    public void AHiddenLevelCollectsItsRewardsAndTasksUnannounced()
    {
        var test = new TestWorld();
        test.StartBattle();
        List<int> announced = [];
        // Subscribed before the level is set, so an announcement for level 5 would show up in the
        // list.
        test.Story.OnLevelCompleted += announced.Add;

        test.SetStoryLevel(5);
        test.Advance(0.1);
        Assert.True(test.Story.Levels.GetLevel(5).IsCollected);
        foreach (var task in test.Story.AllTasks)
            task.SetProgressAmount(task.Description.Amount);

        Assert.Equal([6], announced);
    }

    [Fact]
    public void ARaisedProgressIndexForgetsCollectedLevelsBeyondTheFirstTierOnce()
    {
        var test = new TestWorld("""
            { "battlepass_story": { "story_battlepass": { "tiers": [{ "min_level": 1, "max_level": 19 }, { "min_level": 20, "max_level": 80 }] } } }
            """);
        test.SetStoryLevel(26);
        test.StartBattle();
        Collect(test);
        // Setting the saved index back makes the next start treat the design as changed. Levels 20
        // to 26 lie in the second tier and pay again, seven in all, while 1 to 19 stay collected.
        // The second restart finds nothing to forget.
        test.Profile.Player.Battlepasses.BattlepassStory.CollectedLevelsProgressIndex = -1;

        test.Restart();
        Assert.Equal(Enumerable.Range(20, 7), Collect(test).Select(reward => reward.Level).Distinct());
        test.Restart();
        Assert.Empty(Collect(test));
    }

    [Fact]
    public void TheHighestReachedLevelSetsABuildingsLimit()
    {
        const string Chest = "mur_building_petodex_1";
        var test = new TestWorld($$"""
            { "battlepass_levels": { "story_battlepass": {
              "2": { "building": { "id": "{{Chest}}", "limit": 1 } }, "4": { "building": { "id": "{{Chest}}", "limit": 3 } } } } }
            """);
        // Select is lazy, so each level is set and read in turn while the sequences are compared.
        // Levels without an entry keep the limit of the nearest lower one: 3 gives 1, and 90 gives
        // 3.
        Assert.Equal([0, 1, 1, 3, 3], new[] { 1, 2, 3, 4, 90 }.Select(level =>
        {
            test.SetStoryLevel(level);
            test.Story.Levels.TryGetBuildingLimit(Chest, out int limit);
            return limit;
        }));
    }

    private static void Finish(BattlepassTaskModel task)
    {
        // Progress is capped at the task's amount, so the largest int finishes a task of whatever
        // size.
        task.SetProgressAmount(int.MaxValue);
        Assert.Equal(task.Description.Amount, task.ProgressAmount);
        task.CollectReward();
    }

    private List<(int Level, string? Line)> Collect() => Collect(_test);

    private static List<(int Level, string? Line)> Collect(TestWorld test)
    {
        List<BattlepassReward> rewards = [];
        // With preview off this takes the rewards, so a second call returns only what has been
        // unlocked since.
        test.Story.Levels.CollectRewards(rewards, onlyServerRewards: false, preview: false);
        return rewards.ConvertAll(reward => (reward.BattlepassLevel, reward.GetDescriptionOrNull()?.LevelRewardLineId));
    }
}
