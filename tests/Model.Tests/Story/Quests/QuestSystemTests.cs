/*
 * Takes quests from their start to completion, payment, cancellation or reload in worlds made by
 * QuestFixture. Tests start "q", advance its subjects with Wave and Eat, and then read statuses,
 * saved data or the events of QuestSystem. Completion and payment are separate: a complete quest
 * waits for AwardOnFinish unless award_when_completed pays it at once. Further tests cover
 * chapters and their plot graph, the design checker, and migrations that reset a quest.
 */
using Murvel.Model.Story;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;
using static Murvel.Model.Tests.Story.QuestFixture;

namespace Murvel.Model.Tests.Story;

public class QuestSystemTests
{
    /// <summary>
    /// Pays 7 wood for "q"; the tests that use it expect the inbox to grow by exactly that.
    /// </summary>
    private const string WoodReward = $$""" "quest_rewards": { "q": [{ "stack_id": "{{Wood}}", "stack_amount": 7 }] } """;

    [Fact]
    public void AQuestLeadsToWhereItsPresentStepIsDoneWhicheverStepIsListedFirst()
    {
        var test = Create([Waves + """, "group": 1, "location_ids": ["home"]""", Meals]);
        var quest = test.Start();
        // The present step is Meals, which names no place, although the step listed first does.
        Assert.Empty(quest.GetCurrentGlobalMapLocationIds());

        test.Eat();
        Assert.Equal(["home"], quest.GetCurrentGlobalMapLocationIds());
    }

    [Fact]
    public void GroupsRunOneAfterAnotherAndSubjectsOfAGroupTogether()
    {
        // The subject listed first is in the last group, so the order of groups and not of the
        // list must decide.
        var test = Create([Waves + """, "group": 2""", Meals + """, "group": 1, "amount": 2""", Waves + """, "group": 1"""]);
        var quest = test.Start();
        Assert.Equal([false, true, true], quest.Subjects.Select(subject => subject.IsActive));

        test.Wave();
        test.Wave();
        test.Eat();
        // The second wave neither exceeds the one that s2 needs nor counts for s0, which wants
        // waves too but is not active yet.
        Assert.Equal([0, 1, 1], quest.Subjects.Select(subject => subject.GetCurrentAmount()));

        test.Eat();
        Assert.Equal(QuestSubjectStatus.Active, quest.Subjects[0].Status);
        test.Wave();
        Assert.Equal(QuestStatus.Complete, quest.Status);
        // The quest is complete but not paid, so it waits to be claimed.
        Assert.Equal(1, test.World.QuestSystem.CountReadyToClaimRewardQuests());
    }

    [Fact]
    public void ARestartCountsNothingTwiceAndNothingBeforeTheFirstLocation()
    {
        var test = Create([Waves + """, "amount": 3"""]);
        test.Start();
        test.Wave();

        test.Reload();
        // The world is reloaded but no battle has started, so this wave is lost and the amount
        // stays at the saved 1.
        test.Wave();
        Assert.Equal(1, test.Quest().Subjects[0].GetCurrentAmount());

        test.StartBattle();
        // A second start must not subscribe the subject again: the next wave raises the amount
        // from 1 to 2, not to 3.
        test.StartBattle();
        test.Wave();
        Assert.Equal(2, test.Quest().Subjects[0].GetCurrentAmount());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AFailConditionHoldsNoGroupBackAndStaysInForce(bool restart)
    {
        var test = Create([Meals + """, "fail_when_complete": true""", Waves, Waves + """, "group": 1"""]);
        test.Start();
        // This finishes s1. The open fail condition s0 must not keep s2, in the next group, from
        // starting.
        test.Wave();
        if (restart)
            test.Restart();
        Assert.True(test.Quest().Subjects[2].IsActive);

        // Meeting the fail condition cancels the quest although s2 is still open, and must end the
        // subscriptions of its subjects.
        test.Eat();
        Assert.Equal(QuestStatus.Canceled, test.Quest().Status);
        Assert.DoesNotContain(test.Quest().Subjects, subject => subject.IsSubscribed);
    }

    [Fact]
    public void AQuestCompletesWithoutItsFailCondition()
    {
        var test = Create([Meals + """, "fail_when_complete": true""", Waves]);
        var quest = test.Start();
        test.Wave();
        // The quest is already complete, so meeting the fail condition now must not cancel it.
        test.Eat();
        Assert.Equal(QuestStatus.Complete, quest.Status);
    }

    [Fact]
    public void AutoCompletionGoesRoundACircleOnceAndPaysOnce()
    {
        // s0 completes s1 and s1 completes s0, so completion has to stop at subjects that are
        // done. Of the two successors, "too_early" has a requirement the player does not meet.
        var test = Create(
            [Waves + """, "auto_complete_subject_ids": ["s1"]""", """ "type": "empty", "auto_complete_subject_ids": ["s0"] """],
            """ "award_when_completed": true, "next_quest_ids": ["next", "too_early"] """,
            """
            "next": { "version": "1.0.0", "subjects": ["s1"] },
            "too_early": { "version": "1.0.0", "requirement_id": "reached_tier_2" },
            """,
            WoodReward);
        List<string> events = [];
        test.World.QuestSystem.OnQuestRewardCollected += quest => events.Add("paid " + quest.Id);
        test.World.QuestSystem.OnQuestCompleted += quest => events.Add("completed " + quest.Id);
        test.Start();
        int before = test.InInbox(Wood);

        test.Wave();
        // award_when_completed has paid already, so neither this call nor the restart may pay
        // again: the inbox grows by 7, not 14.
        test.Quest().AwardOnFinish();
        test.Restart();

        // Payment is announced before completion.
        Assert.Equal(["paid q", "completed q"], events);
        Assert.Equal(before + 7, test.InInbox(Wood));
        Assert.Equal(["next"], test.World.QuestSystem.GetActiveQuests().Select(quest => quest.Id));
    }

    /// <summary>
    /// The rows grant the same 7 wood in three ways: by the quest_rewards table, by a reward id and
    /// by a stack collection.
    /// </summary>
    [Theory]
    [InlineData(""" "reward_to_player_inventory": true """, WoodReward)]
    [InlineData(""" "finish_reward_id": "wood" """, $$"""
        "rewards": { "wood": { "type": "inventory_stack", "inventory_stack_id": "{{Wood}}", "amount": { "type": "single", "amount": 7 } } }
        """)]
    [InlineData(""" "finish_stack_collections": ["wood"], "store_rewards": true """, $$"""
        "stack_collections": { "test": { "wood": [{ "items": [{ "inventory_stack_id": "{{Wood}}", "count": [7] }] }] } }
        """)]
    public void RewardsThatDoNotFitWaitInTheInbox(string keys, string tables)
    {
        var test = Create([Waves], keys, otherTables: tables);
        test.Start();
        test.Wave();
        test.Restart();
        // Taken after the quest is complete, so the difference below comes from the payment alone.
        int before = test.InInbox(Wood);
        Assert.True(Fits());

        test.FillBackpack();
        Assert.False(Fits());
        // A full backpack does not stop the payment; it sends the wood to the inbox.
        test.Quest().AwardOnFinish();

        Assert.Equal(before + 7, test.InInbox(Wood));

        // True only if both checks allow the payment, so a refusal by one of them counts as not
        // fitting.
        bool Fits() => test.World.QuestSystem.CheckPutRewardIntoInventory(test.Quest())
            && test.Quest().GetRewardsInactivityReason() == QuestRequirementResult.Ok;
    }

    [Fact]
    public void ARewardedTonicIsAtHandInTheQuickSlot()
    {
        const string Tonic = "mur_consumable_heal_tonic_1";
        var test = Create(
            [Waves], """ "reward_to_player_inventory": true """,
            otherTables: $$""" "quest_rewards": { "q": [{ "stack_id": "{{Tonic}}", "stack_amount": 2 }] } """);
        var hero = test.Player.Character;
        // The quick slot is emptied first, so that what it holds afterwards can only be the
        // reward.
        hero.EquipCells.QuickCell!.Remove();
        test.Start();

        test.Wave();
        test.Quest().AwardOnFinish();

        Assert.Equal((Tonic, 2), (hero.EquipCells.QuickCell.Stack?.Id, hero.EquipCells.QuickCell.Stack?.GetAmount()));
    }

    [Fact]
    public void AQuestExpiresOnlyAfterItsPeriod()
    {
        var test = Create([Waves], """ "active_period": 10 """);
        var quest = test.Start();
        // The limit is inclusive: after 10 seconds of a period of 10 the quest still runs, and the
        // 11th ends it.
        test.Advance(10, step: 1);
        Assert.True(quest.IsActive);

        test.Advance(1, step: 1);
        Assert.Equal((QuestStatus.Canceled, QuestNotification.Expired), (quest.Status, quest.Notification));
        Assert.Empty(test.World.QuestSystem.GetActiveQuests());
    }

    [Fact]
    public void AQuestBoundToALocationFailsElsewhere()
    {
        var test = Create([Waves], """ "fail_if_location_change": true, "comeback_location_id": "home" """);
        var quest = test.Start();
        Assert.Equal([quest], test.World.QuestSystem.GetFailIfLocationChangeQuests("home", isLeave: true));
        // Starting the battle again in the same place is no change of location, so the quest
        // survives it.
        test.StartBattle();
        Assert.True(quest.IsActive);

        test.Travel("home_to_field");
        Assert.True(quest.IsCanceled);
    }

    /// <summary>
    /// The second location is not in the design, so after the reload the lock is gone while the
    /// quest itself stays active.
    /// </summary>
    [Theory]
    [InlineData("home", true)]
    [InlineData("a_place_of_an_older_version", false)]
    public void ALockOutlastsARestartOnlyIfItsLocationDoes(string location, bool stays)
    {
        var test = Create([Waves], """ "is_location_locked": true, "fail_if_location_removed": true """);
        test.Start().BoundLocationId = location;
        Assert.True(test.Quest().IsLocationLocked);

        test.Reload();
        Assert.Equal((true, stays), (test.Quest().IsActive, test.Quest().IsLocationLocked));
    }

    [Fact]
    public void AFailedSubjectIsToldAsTheEndOfItsQuest()
    {
        var test = Create([Meals + """, "fail_when_complete": true""", Waves]);
        var (quests, told) = (test.World.QuestSystem, new List<string>());
        test.Start();
        quests.OnQuestCanceled += quest => told.Add(quest.Id);
        quests.OnSubjectCanceled += (_, subject) => told.Add(subject.Description.Id);
        test.Eat();
        // The subject's id would stand in the list too if its end were announced separately.
        Assert.Equal(["q"], told);
    }

    [Fact]
    public void StepsOfACanceledQuestAreNoLongerTold()
    {
        var test = Create([Waves, Waves]);
        var (quest, told) = (test.Start(), new List<string>());
        test.World.QuestSystem.OnSubjectCompleted += (_, subject) => told.Add(subject.Description.Id);
        quest.Subjects[0].SetComplete();
        quest.Cancel(expire: false);
        // The subject can still be set complete, but QuestSystem must pass nothing on once its
        // quest is cancelled.
        quest.Subjects[1].SetComplete();
        Assert.Equal([quest.Subjects[0].Description.Id], told);
    }

    [Fact]
    public void ANoteIsAQuestThatLeavesNoTrace()
    {
        var test = Create([Waves], """ "hint": "errand_done" """); // The note changes the design, so no other test may share it.
        var quests = test.World.QuestSystem;
        var written = JSONUtil.ReadJsonUnwrap("""{ "version": "1.0.0", "category": "PlayerNote", "subjects": ["s0"] }""");
        // The quest is built from JSON read here, as the design has no entry for it. It borrows
        // subject s0, so a wave completes it.
        quests.AddQuest(quests.CreateQuest(new QuestDescription("note", written, test.References), new QuestData(), init: true, 0), activate: true);
        test.Wave();
        Assert.True(test.Quest("note").IsComplete);

        test.Quest("note").Cancel(expire: false);
        // A cancelled note leaves both the running quests and the saved data, even though it was
        // complete.
        Assert.False(quests.HasQuest("note"));
        Assert.DoesNotContain("note", test.Profile.Player.Quests.Quests.Keys);
    }

    [Fact]
    public void AReplacedQuestStopsCounting()
    {
        var test = Create([Waves]);
        var old = test.Start();
        var fresh = test.World.QuestSystem.TryCreateAndAddQuest("q", replaceExisting: true);
        // One wave is sent, so it tells whether the old quest still listens or the new one does.
        test.Wave();
        Assert.False(old.IsComplete);
        Assert.True(fresh?.IsComplete);
    }

    [Fact]
    public void SavedQuestsAreFittedToTheDesign()
    {
        var test = Create([Waves, Waves, Waves + """, "group": 1"""]);
        var saved = test.Profile.Player.Quests.Quests;
        // Two subjects are saved where the design has three: the missing one is added as
        // unfinished, and the finished one keeps its state. Quest "gone" is not in the design and
        // is dropped from the save.
        saved["q"] = new QuestData { IsActive = true, Subjects = [new() { IsComplete = true }, new()] };
        saved["gone"] = new QuestData { IsActive = true };

        test.Restart();

        Assert.Equal([true, false, false], test.Quest().Subjects.Select(subject => subject.IsComplete));
        Assert.DoesNotContain("gone", test.Profile.Player.Quests.Quests.Keys);
    }

    [Fact]
    public void ASavedQuestIsOverIfTheDesignHasDroppedWhatItStillWaitedFor()
    {
        var test = Create([Waves, Waves]);
        // The third saved subject, the one still open, has no counterpart among the design's two.
        // What remains is finished, so loading completes the quest.
        test.Profile.Player.Quests.Quests["q"] = new QuestData { IsActive = true, Subjects = [new() { IsComplete = true }, new() { IsComplete = true }, new()] };

        test.Restart();

        Assert.True(test.Quest().IsComplete);
    }

    [Fact]
    public void OneQuestIsTrackedAndStaysNoted()
    {
        var test = Create([Waves, Meals], """ "track_on_start": true """,
            """ "r": { "version": "1.0.0", "subjects": ["s1"], "track_on_start": true }, """);
        var (first, second) = (test.Start(), test.Start("r"));
        // Both ask to be tracked on start, and the later one takes over.
        Assert.Equal((false, true), (first.IsTracked, second.IsTracked));

        // This completes "r", which must stay noted, and "q" must not take its place.
        test.Eat();
        Assert.Equal((false, true), (first.IsNoted, second.IsNoted));
    }

    [Fact]
    public void AChapterIsAnnouncedOnceWhenItsLastQuestIsPaid()
    {
        // The chapter ends with "q" although "r" follows in it. "r" has no subjects and pays
        // itself, which must not announce the chapter a second time.
        var test = Create(
            [Waves],
            """ "chapter_id": "c", "next_quest_ids": ["r"] """,
            """ "r": { "version": "1.0.0", "chapter_id": "c", "award_when_completed": true }, """,
            """ "quest_chapters": { "c": { "last_quest_id": "q", "hide_not_started": true, "hide_completed": true } } """);
        var system = test.World.QuestSystem;
        List<string> announced = [];
        system.OnQuestChapterCompleted += chapter => announced.Add(chapter.Description.Id);
        List<QuestChapter> visible = [];

        test.Start();
        test.Wave();
        system.Chapters.PopulateVisibleChapters(visible);
        // The chapter is visible here because a quest of it has started and its last one is not
        // paid yet.
        Assert.Same(Assert.Single(visible), system.Chapters.GetActiveChapter());

        test.Quest().AwardOnFinish();
        // The same list is passed again, so the method has to clear it before filling it.
        system.Chapters.PopulateVisibleChapters(visible);
        Assert.Equal(["c"], announced);
        Assert.Empty(visible);
    }

    [Fact]
    public void AnEndlessChapterStaysWhileAQuestOfItWaitsToBePaid()
    {
        var test = Create(
            [Waves], """ "chapter_id": "c" """, otherTables: """ "quest_chapters": { "c": { "is_infinite": true, "hide_not_started": true } } """);
        var chapters = test.World.QuestSystem.Chapters;
        List<QuestChapter> visible = [];

        test.Start();
        test.Wave();
        // "q" is complete but unpaid, which still counts as started. After payment nothing in the
        // chapter is under way, and hide_not_started hides it.
        chapters.PopulateVisibleChapters(visible);
        Assert.Single(visible);

        test.Quest().AwardOnFinish();
        chapters.PopulateVisibleChapters(visible);
        Assert.Empty(visible);
    }

    [Fact]
    public void APlotGraphOrdersQuestsAndLeavesCirclesOut()
    {
        // "q" names "last" before "middle", names itself, and names a quest outside the chapter.
        // "hen" and "egg" lead only to each other.
        var test = Create(
            [],
            """ "chapter_id": "c", "next_quest_ids": ["last", "middle", "q", "mur_quest_story_t1_intro"] """,
            """
            "middle": { "version": "1.0.0", "chapter_id": "c", "next_quest_ids": ["last"] },
            "last": { "version": "1.0.0", "chapter_id": "c" },
            "hen": { "version": "1.0.0", "chapter_id": "c", "next_quest_ids": ["egg"] },
            "egg": { "version": "1.0.0", "chapter_id": "c", "next_quest_ids": ["hen"] },
            """,
            """ "quest_chapters": { "c": { "plot_graph": true } } """);

        var graph = Assert.IsType<QuestGraphDescription>(test.References.QuestChapterDescriptions["c"].PlotGraph);

        // "last" comes after "middle", which also leads to it. The circle of hen and egg is
        // missing, and the link of "q" to itself does no harm. DependencyOrder holds indices into
        // NodeList.
        Assert.Equal(["q", "middle", "last"], graph.DependencyOrder.Select(index => graph.NodeList[index].Quest.Id));
        // The successor outside the chapter is no node, but its id is kept on the quest that
        // activates it.
        Assert.Equal(["mur_quest_story_t1_intro"], graph.NodeList[0].ExternalActivationQuestIds);
    }

    /// <summary>
    /// Each row is a design with one mistake and a part of the message expected for it; other
    /// problems may be reported beside it.
    /// </summary>
    [Theory]
    [InlineData("""{ "quest_rewards": { "mur_quest_story_t1_intro": [{ "gold_amount": 5 }] } }""", "which a quest can't grant")]
    [InlineData("""{ "battlepass_levels": { "story_battlepass": { "10": { "is_hidden": true } } } }""", "at level 10, which collects itself")]
    [InlineData("""{ "quest_rewards": { "x": [{ "vip_days": 1, "gold_amount": 5 }] } }""", "one type of reward. Count: 2")]
    [InlineData("""{ "quest_subjects": { "x": { "type": "auto_complete" } } }""", "only tasks have this kind")]
    [InlineData("""{ "battlepass_tasks": { "x": { "type": "empty" } } }""", "only quests have this kind")]
    public void TheCheckerRefusesWhatCouldNotWork(string design, string message) =>
        Assert.Contains(TestContent.Check(design), problem => problem.Message.Contains(message));

    [Fact]
    public void ARaisedRevisionResetsOnceAndSparesANewPlayer()
    {
        var test = Create([Waves], otherTables: """
            "regular_migrations": { "m": { "revision": { "type": "single", "amount": 2 },
                "items": [{ "type": "reset_quest", "item_id": "q" }] } }
            """);
        test.Start();
        // The first run finds a player with no earlier revision and must leave the quest alone.
        Assert.True(SurvivesRun());

        test.Restart();
        Assert.True(SurvivesRun());

        // Revision 1 is below the design's 2, so the next run resets "q".
        test.Profile.Player.RegularMigrations.Migrations["m"].Revision = 1;
        Assert.False(SurvivesRun());
        // The reset run has brought the player up to date, so a quest started afterwards survives
        // the next run.
        test.Start();
        Assert.True(SurvivesRun());

        // Each call runs the migrations, so the order and number of calls above matter.
        bool SurvivesRun()
        {
            test.Player.RegularMigrations.Run(test.Player, force: false);
            return test.World.QuestSystem.HasQuest("q");
        }
    }
}
