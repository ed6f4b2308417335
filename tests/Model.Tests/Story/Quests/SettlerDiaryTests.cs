/*
 * Plays a two-chapter settler diary through payout, a full backpack and a timeout. The table
 * overrides in the field define the quests and rewards, and xUnit builds the class anew for each
 * test, so each one starts from the constructor's single wave and meal. The tests then drive
 * quests with further waves and meals and read the result from the diary and the wood in the
 * backpack.
 */
using Murvel.Model.Story;
using static Murvel.Model.Tests.Story.QuestFixture;

namespace Murvel.Model.Tests.Story;

public class SettlerDiaryTests
{
    /// <summary>
    /// Chapter "two" is listed before "one", so their order has to come from "number". Wood pays 3
    /// a time, both for chapter one and as the final reward; chapter two pays only 5 premium
    /// donuts.
    /// </summary>
    private readonly TestWorld _test = Create(
        [Waves, Meals],
        """ "award_when_completed": true """,
        """
        "first": { "version": "1.0.0", "category": "diary", "subjects": ["s0"] },
        "second": { "version": "1.0.0", "category": "diary", "subjects": ["s1"] },
        "hint": { "version": "1.0.0", "subjects": ["s1"] },
        """,
        $$"""
        "stack_collections": { "test": { "wood": [{ "items": [{ "inventory_stack_id": "{{Wood}}", "count": [3] }] }] } },
        "settler_diary_common": {
          "time_to_complete": 100, "start_trigger_quest_id": "q", "show_trigger_quest_id": "q", "final_stack_collection_reward": "wood",
          "final_stack_collection_reward_premium": "$remove", "final_donut_reward": "$remove", "final_donut_reward_premium": "$remove"
        },
        "settler_diary_chapters": {
          "settler_diary_1": "$remove", "settler_diary_2": "$remove", "settler_diary_3": "$remove", "settler_diary_4": "$remove", "settler_diary_5": "$remove",
          "two": { "number": 2, "late_quest_ids": ["second"], "donut_reward_premium": { "coin_id": "earn_coin_soft_5" } },
          "one": { "number": 1, "instant_quest_ids": ["first"], "stack_collection_reward": "wood" },
        },
        "settler_diary_quest_tutorials": { "first": { "tutorial_quest_id": "hint" } },
        """);

    public SettlerDiaryTests()
    {
        _test.Start();
        _test.Wave();
        _test.Eat();
    }

    private SettlerDiaryModel Diary => _test.Player.SettlerDiary;

    private int WoodInBackpack => _test.Player.Character.Inventories.StackAmount(Wood);

    [Fact]
    public void ChaptersOpenInTurnAndEachLinePaysOnce()
    {
        Assert.False(_test.World.QuestSystem.HasQuest("second"));
        _test.Wave();
        // The wave finishes "first", which brings in chapter two's late quest, still hidden at
        // this point.
        Assert.True(_test.World.QuestSystem.IsQuestHidden(_test.Quest("second")));
        _test.Eat();
        _test.Restart();
        double donuts = _test.Player.Donut.Amount;

        Diary.CollectRewards([], []);
        // 3 wood for chapter one and 3 as the final reward; donuts stay put until premium is
        // unlocked.
        Assert.Equal((6, donuts), (WoodInBackpack, _test.Player.Donut.Amount));
        Assert.True(Diary is { IsFreeCompleted: true, IsActive: true });

        Diary.SetPremiumUnlocked();
        Diary.CollectRewards([], []);
        Diary.CollectRewards([], []);
        Assert.Equal((6, donuts + 5), (WoodInBackpack, _test.Player.Donut.Amount));
        Assert.False(Diary.IsActive || Diary.HasRewardsToCollect(checkInventorySpace: false));
    }

    [Fact]
    public void AChapterWaitsForRoomInTheBackpack()
    {
        _test.Wave();
        _test.FillBackpack();
        Diary.CollectRewards([], []);

        Assert.True(_test.Quest("first").IsRewardCollected);
        Assert.Equal(SettlerDiaryChapterStatus.Completed, Diary.GetChapterStatus(1));
        // The flag asks whether room counts: the wood is owed, but does not fit.
        Assert.Equal((true, false), (Diary.HasRewardsToCollect(false), Diary.HasRewardsToCollect(true)));
    }

    [Fact]
    public void TimeThatRanOutWhileAwayCancelsWhatIsLeft()
    {
        Diary.TutorialModel.TryStartTutorial("first");
        Assert.True(_test.Quest("hint").IsTracked);
        _test.Wave();
        Assert.True(_test.Quest("hint").IsCanceled);

        // One more than the 100 of time_to_complete.
        _test.Restart(101);

        Assert.True(Diary.IsFinished);
        Assert.Empty(_test.World.QuestSystem.GetActiveQuests());
        Assert.False(Diary.IsFinalRewardAvailable());

        // The full chapter is still paid.
        Assert.True(Diary.IsOpen);
        Diary.CollectRewards([], []);
        // 3 wood and not 6, because the final reward is lost with the unfinished second chapter.
        Assert.Equal((3, false), (WoodInBackpack, Diary.IsOpen));
    }
}
