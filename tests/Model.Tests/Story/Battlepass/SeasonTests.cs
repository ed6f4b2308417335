/*
 * Checks the seasonal battle pass against a simulated world whose clock the tests move by hand.
 * The constructor raises the story level and starts a battle, so a season is running before each
 * test body. The properties look the models up again on every read, so after a turnover, restart
 * or reload they return the current objects; a test that needs an earlier one must keep it in a
 * local first. Wait carries time forward and lets the systems react.
 */
using Murvel.Model.Story;
using Murvel.Shared.Data;

namespace Murvel.Model.Tests.Story;

public class SeasonTests
{
    private const int Day = 86400;
    private const string SeasonId = "season_battlepass";

    private readonly TestWorld _test = new();

    public SeasonTests()
    {
        _test.SetStoryLevel(67);
        _test.StartBattle();
        Wait(0);
    }

    private BattlepassSystem System => _test.World.BattlepassSystem;

    private BattlepassCyclicModel Cyclic => System.BattlepassCyclics.Battlepasses[SeasonId];

    /// <summary>
    /// IsType fails on null, so merely reading this also asserts that a season is running.
    /// </summary>
    private BattlepassModel Season => Assert.IsType<BattlepassModel>(Cyclic.BattlepassModel);

    private BattlepassCyclicVariantDescription Variant => Assert.IsType<BattlepassCyclicVariantDescription>(Season.VariantDescription);

    private BattlepassTaskCategoryModel Daily => Cyclic.TaskCategories[BattlepassTaskCategoryDescription.Daily];

    /// <summary>
    /// Sorted by Order, so an index stands for a slot; the reroll test relies on that to compare
    /// slot by slot.
    /// </summary>
    private List<BattlepassTaskModel> DailyTasks => [.. Season.TaskGroups[Daily.Description.Id].Tasks.Values.OrderBy(task => task.Order)];

    private List<string> DailyIds => DailyTasks.ConvertAll(task => task.Description.Id);

    [Fact]
    public void ANewPlayerHasNoSeasonAndOthersGetTheirTiers()
    {
        var beginner = new TestWorld();
        beginner.StartBattle();
        beginner.Advance(2);

        Assert.Null(beginner.World.BattlepassSystem.BattlepassCyclics.Battlepasses[SeasonId].BattlepassModel);
        Assert.Equal(("t4", 6), (Season.Tier, Season.AllTasks.Count()));
    }

    [Fact]
    public void DailyTasksTurnOverWithoutRepeatsAndPayWhatWasFinished()
    {
        var seen = DailyIds;
        var pinned = DailyTasks[1];
        DailyTasks[0].SetProgressAmount(int.MaxValue);
        System.PinnedTask.Pin(pinned);
        // Stops five seconds short of the refresh, a margin wider than the two seconds that Wait
        // advances on top.
        Wait(Daily.NextRefreshTs() - _test.Clock.Now - 5);
        Assert.Equal(seen, DailyIds);

        for (int day = 0; day < 6; day++)
        {
            Wait(Day);
            seen.AddRange(DailyIds);
        }

        // Two ids at the start and two on each of six days make 14, so a single repeat would lower
        // the count.
        Assert.Equal(14, seen.Distinct().Count());
        // The first task was finished but not collected here, so its score has to arrive without a
        // CollectReward call. The expected value is read from the second task, which must
        // therefore be worth the same.
        Assert.Equal(pinned.Score, Season.TotalScore);
        Assert.Same(_test.Story, System.PinnedTask.Task?.Battlepass);
        Wait(Day);
        Assert.Equal(2, DailyIds.Intersect(seen).Count());
    }

    [Fact]
    public void ARerollKeepsTheSlotAndIsSpentUntilTomorrow()
    {
        var before = DailyIds;
        Daily.RerollTask(before[0]);
        _test.Restart();

        Assert.NotEqual(before[0], DailyIds[0]);
        Assert.Equal(before[1], DailyIds[1]);
        // Asks about the other task: one reroll uses up the allowance for the whole category, not
        // just for its slot.
        Assert.False(Daily.CanRerollTask(before[1]));
        Wait(Day);
        Assert.True(Daily.CanRerollTask(DailyIds[1]));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(5)]
    public void ASeasonEndsWhenAllIsCollectedAndTheNextBegins(int years)
    {
        var (old, oldVariant) = (Season, Variant);
        old.SetLevel(3, null);
        // Collects level 3 alone. The old season still has rewards waiting below it, which is what
        // keeps it in place past its end.
        old.Levels.GetLevel(3).CollectRewards(null, onlyServerRewards: false, preview: false);

        Wait(oldVariant.EndTs - _test.Clock.Now + years * 365.25 * Day);
        Assert.Same(old, Season);
        // The ended season remains as a model for collecting, but its tasks have already left the
        // task system.
        Assert.DoesNotContain(System.TaskSystem.Tasks.Values, task => task.Battlepass == old);

        old.Levels.CollectRewards(null, onlyServerRewards: false, preview: false);
        Wait(0);
        Assert.True(Variant.StartTs >= oldVariant.EndTs && Cyclic.IsActivePeriod());
        Assert.Equal((0, 6), (Season.TotalScore, Season.AllTasks.Count()));
    }

    [Fact]
    public void SeasonsFollowEachOtherWithoutAGap()
    {
        var seasons = Cyclic.Description.Variants.Values;
        // Pairs each end with the following start: for seasons A, B, C it compares the ends of A
        // and B with the starts of B and C. Variants must be listed in time order.
        Assert.Equal(seasons.SkipLast(1).Select(season => season.EndTs), seasons.Skip(1).Select(season => season.StartTs));
    }

    [Fact]
    public void LevelsPastTheLastRepeatItsRewards()
    {
        Season.SetLevel(32, null);
        Assert.Equal(3, Season.Levels.CountOverflowLevelsWithCanCollectRewards("free"));
        List<BattlepassReward> rewards = [];
        Season.Levels.CollectRewards(rewards, onlyServerRewards: false, preview: false);

        Assert.Equal(RewardsOf(30), RewardsOf(32));
        Assert.All(rewards, reward => Assert.Equal("t4", reward.GetDescriptionOrNull()?.Tier));
        Assert.Equal(0, Season.Levels.CountOverflowLevelsWithCanCollectRewards("free"));

        // Compares descriptions because the rewards themselves differ in BattlepassLevel.
        IEnumerable<object?> RewardsOf(int level) =>
            rewards.Where(reward => reward.BattlepassLevel == level).Select(reward => reward.GetDescriptionOrNull());
    }

    [Fact]
    public void AGiftFromAnotherSeasonUnlocksNothing()
    {
        ExpectedLog.Error("does not match appliedTs");
        ExpectedLog.Error("not found or not active");
        Assert.False(System.ApplyPremium(SeasonId, "premium", null, Variant.EndTs, "gift", "friend"));
        Assert.False(Season.LevelRewards.IsLevelRewardLineUnlocked(30, "premium"));

        // Only the timestamp differs from the refused call: the start of the running season
        // identifies it, its end does not.
        Assert.True(System.ApplyPremium(SeasonId, "premium", null, Variant.StartTs, "gift", "friend"));
        Assert.True(Season.LevelRewards.IsLevelRewardLineUnlocked(30, "premium"));
    }

    [Fact]
    public void ASaveThatTheDesignNoLongerMatchesIsRepaired()
    {
        var ids = DailyIds;
        // Saved() reads the profile anew on each call, so edits made after a reload reach the
        // current data.
        Saved().Tier = "t9";
        Saved().TaskGroups["hourly"] = new BattlepassTaskGroupData();
        Saved().TaskGroups[Daily.Description.Id].Tasks["story_1_1"] = new BattlepassTaskData();
        _test.Reload();
        Assert.Equal(("t4", 3), (Season.Tier, Season.TaskGroups.Count));
        Assert.Equal(ids, DailyIds);

        Saved().VariantId = "season_1999";
        _test.Reload();
        Assert.Null(Cyclic.BattlepassModel);

        BattlepassData Saved() => Assert.IsType<BattlepassData>(_test.Profile.Player.Battlepasses.BattlepassCyclics[SeasonId].Battlepass);
    }

    [Fact]
    public void TheUpdateOfAFrameAllocatesNothing() => Assert.Equal(0, Garbage.Of(System.Update));

    private void Wait(double seconds)
    {
        // The clock jumps in one go and the two steps then let the systems notice it, so Wait(0)
        // still runs updates.
        _test.Clock.Now += seconds;
        _test.Advance(2, step: 1);
    }
}
