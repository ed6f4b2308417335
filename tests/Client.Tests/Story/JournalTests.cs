/*
 * Checks the journal and what hangs on it: quests, the story and season passes, the settlers'
 * diary, the inbox, the showcase and the report after an absence. Most tests open a PlaySession at
 * home or in mid-game, bring the model to the wanted state directly, then press keys or click and
 * compare the window with the model. The two theories about the list of story levels need no
 * window and build it from a bare TestWorld. Take supplies an active quest to those tests that
 * need a particular one. Waits between steps matter, because windows and rows are looked up from
 * what is on screen at that moment.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Client.Shop;
using Murvel.Client.Story;
using Murvel.Client.Tests.Characters;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Model.Story;
using Murvel.Platform.Behaviors;
using Murvel.Platform.Input;
using Murvel.Platform.Pools;
using Murvel.Platform.Ui;
using Murvel.Playing.Visits;

namespace Murvel.Client.Tests.Story;

/// <summary>The quest book and the passes, as a player uses them.</summary>
public sealed class JournalTests
{
    private const string Season = "season_battlepass";

    [Fact]
    public void KeysTurnThePagesOfTheJournal()
    {
        using var play = PlaySession.InMidGame().Press(Key.K).Pass(0.3);
        var pages = play.All<BattlepassLeftPanelButton>().Count;
        var first = Current();
        // One press for each page goes once round: with 5 pages and a start at 3, the expected
        // pages are 4, 0, 1, 2 and 3, which ends where it began.
        for (var page = 1; page <= pages; page++)
        {
            play.Press(Key.X).Pass(0.3);
            Assert.Equal((first + page) % pages, Current());
        }

        play.Press(Key.Z).Pass(0.3);
        // Adding the page count before taking one off keeps the remainder from going negative:
        // from page 0 of 5 the step back gives 4, where -1 % 5 would give -1.
        Assert.Equal((first + pages - 1) % pages, Current());

        // Searches the buttons again at each call, so it tells the page of that moment; it gives
        // -1 if no button is current.
        int Current() => play.All<BattlepassLeftPanelButton>().FindIndex(static page => page.IsCurrent);
    }

    /// <summary>Locks name its pages, so the player looks for it there.</summary>
    [Theory]
    [InlineData(6)]
    [InlineData(13)]
    [InlineData(41)]
    public void TheJournalLeadsToTheShipsLog(int page)
    {
        using var play = PlaySession.AtHome(world => world.SetStoryLevel(page));
        play.Open(new QuestBookDialogContext()).Pass(0.3).Press(Key.X).Pass(0.3);
        // It must be the story's own model, not merely a pass that looks like it.
        Assert.Same(play.World.BattlepassSystem.BattlepassStory.BattlepassModel, play.Window<BattlepassDialog>().Battlepass);
    }

    [Fact]
    public void KeysChooseTheQuestThatTheyMoveTo()
    {
        using var play = PlaySession.InMidGame();
        play.Game.Scope.Enter();
        play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t1_fair", replaceExisting: true);
        play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t1_nought", replaceExisting: true);
        var book = play.Open(new QuestBookDialogContext()).Pass(0.5).Window<BattlepassDialog>().QuestBook;

        HashSet<string?> chosen = [];
        // Eight steps up and then sixteen down visit rows on both sides of the one selected at
        // first, wherever that stands in the list.
        foreach (var key in Enumerable.Repeat(Key.W, 8).Concat(Enumerable.Repeat(Key.S, 16)))
        {
            play.Press(key).Frames(2);
            // Nothing selected is recorded as null, which does no harm because only the two ids
            // are required below.
            chosen.Add(book.SelectedQuest?.Description.Id);
        }

        play.Picture("quest_by_key");
        // The first set is the one that must be contained, so other quests passed on the way are
        // allowed.
        Assert.Superset(new HashSet<string?> { "mur_quest_story_t1_fair", "mur_quest_story_t1_nought" }, chosen);
    }

    [Fact]
    public void ALongRowOfRewardsStaysOnThePage()
    {
        using var play = PlaySession.InMidGame();
        play.Game.Scope.Enter();
        var quest = play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t1_voltaskden", replaceExisting: true)!;
        play.Open(new QuestBookDialogContext()).Pass(0.5).Click(play.All<QuestItem>().Single(row => row.Quest == quest).Owner.Find("quest")!).Pass(0.3).Picture("quest_rewards");
        var rewards = play.All<QuestRewardsPanel>().Single().Owner;
        var page = ((Rect)rewards.Parent!.Parent!.Transform).ScreenArea();
        // Only the right edge of each cell is measured, against the left and right bounds of the
        // panel two levels above the rewards.
        Assert.All(rewards.Down<RewardItemController>(), cell => Assert.InRange(((Rect)cell.Transform).ScreenArea().Max.X, page.Min.X, page.Max.X));
    }

    [Fact]
    public void AQuestIsClaimedOnceAndAnotherIsPinnedAndFollowed()
    {
        using var play = PlaySession.InMidGame().Travel("field_to_arena");
        // Windows left open after the journey would take the keys meant for the journal.
        WindowVisit.CloseAll(play.Pass(1));
        var (quests, pinned) = (play.World.QuestSystem, play.World.BattlepassSystem.PinnedTask);
        // Two errands with different parts: the first stays unfinished to be pinned, the second is
        // completed at once to be claimed.
        var (open, done) = (Take(play, "mur_quest_daily_tripods"), Take(play, "mur_quest_daily_samplers"));
        done.Subjects[0].SetComplete();

        Assert.IsType<BattlepassDialog>(play.Pass(1).Press(Key.K).Pass(0.3).TopWindow);
        play.Click(play.All<BattlepassLeftPanelButton>()[0]).Pass(0.3).Click(Row(done).Owner.Find("quest")!).Picture("quest_done");
        var items = done.Description.Rewards!.Rewards.Select(static one => one.Item!.Id).ToList();
        // Both numbers are taken before the claim, as the assertions after it measure the change.
        var (carried, ready) = (items.Sum(play.Carried), quests.CountReadyToClaimRewardQuests());
        play.Press(Key.E).Pass(0.3);
        Assert.IsType<BattlepassDialog>(play.TopWindow); // Errands are handed in without a window for each.
        Assert.True(done.IsRewardCollected);
        // What is drawn for the errand may be more of the same.
        Assert.InRange(items.Sum(play.Carried), carried + done.Description.Rewards.Rewards.Sum(static one => one.GetAmount()), int.MaxValue);
        // Exactly one fewer is ready, so claiming this errand has neither claimed another nor left
        // itself on the list.
        Assert.Equal(ready - 1, quests.CountReadyToClaimRewardQuests());

        // The book has gone back to the story's quest, and the marker with it; its step must not be pinned for the errand.
        Assert.True(play.Stage.Ui.Selected!.IsWithin(play.Window<BattlepassDialog>().QuestBook.SelectedRow!.Owner));
        play.Click(Row(open).Owner.Find("pin")!);
        // Quest and step are compared together, since the right quest with another quest's step
        // would lead the pointer astray.
        Assert.Equal((open, open.Subjects[0]), (pinned.Quest, pinned.QuestSubject));
        WindowVisit.CloseAll(play);

        var tracking = play.Battle.PlayerController.PinnedTaskBehaviour!;
        play.Until(() => tracking.Followed.Count > 0, 10).Pass(0.3).Picture("quest_pointer");
        // The pointer's first target is itself used as the way on: standing there and pressing E
        // must bring the player to a place with "field" in its id.
        play.UntilArrived(session => session.StandAt(tracking.Followed[0]).Press(Key.E));
        Assert.Contains("field", play.World.GlobalMapMovement.GlobalMapLocationDescription.Id);

        // The row is found anew for each click, and Single also fails if the quest is listed
        // twice.
        QuestItem Row(Quest quest) => play.All<QuestItem>().Single(row => row.Quest == quest);
    }

    /// <summary>Its step isn't on the HUD while the story's is.</summary>
    [Fact]
    public void WhoeverHasRunAnErrandIsToldWhoWaitsForTheNews()
    {
        using var play = PlaySession.AtHome();
        var errand = Take(play, "mur_quest_daily_samplers");
        var news = "errand_back_to_hobb".ToLocalized();
        // The errand is active but unfinished here, so this shows that the message waits for the
        // step and not just for the quest.
        Assert.False(play.Pass(3).Shows(news));

        errand.Subjects[0].SetComplete();
        play.Until(() => play.Shows(news), 30).Pass(0.3).Picture("errand_run");
    }

    /// <summary>She has a remark for everybody, but not then, and says her thanks each time, but not later.</summary>
    [Fact]
    public void MrsFairlyThanksWhoeverBringsWhatSheAskedFor()
    {
        const string Wood = "mur_resourse_primary_wood_1";
        using var play = PlaySession.AtHome();
        Take(play, "mur_quest_story_t1_fair");
        var fairly = play.Battle.Characters.Values.Single(static each => each.Model.AvatarView.Id == "mur_npc_fairly");
        var storage = play.World.GlobalMap.HomeBuilder!.StorageInventories;
        // Wood already in the home's storage is taken out, so that the first delivery starts from
        // what Bring hands over.
        storage.RemoveStackAmount(Wood, storage.StackAmount(Wood), allowPayFromInbox: false);

        RunErrand();
        play.Until(() => play.Shows("+ 3 Wooden Murdie"), 10).Pass(0.3).Picture("errand_paid");
        play.Pass(10);
        // Right after being paid she must not have the thanks ready again; having no conversation
        // at all passes too.
        Assert.NotEqual("fairly_thanks", play.World.Conversations.GetAvailableForAvatarView(fairly.AvatarView, play.Player)?.Id);
        // The second round repeats each check inside RunErrand, which shows that the thanks come
        // back with a new errand.
        RunErrand();

        void RunErrand()
        {
            var errand = Take(play, "mur_quest_daily_kindling");
            // Ten are too few and leave the errand open; the twenty that follow complete it and
            // collect its reward.
            Bring(10, "still missing");
            Assert.False(errand.IsComplete);
            Bring(20, "That is all of it");
            Assert.True(errand.IsRewardCollected);
        }

        // Hands over the wood, speaks to her and waits for the expected answer before hearing the
        // talk out, so the errand is checked only after the conversation.
        void Bring(int amount, string answer) => play.Give(new Dictionary<string, int> { [Wood] = amount })
            .StandAt(fairly).Press(Key.E).Until(() => play.Shows(answer), 5).HearTalk();
    }

    [Fact]
    public void AFullPageOfTheDiaryIsCollectedOnceOnBothLines()
    {
        using var play = PlaySession.InMidGame(world => world.Award("""{ "type": "donut", "coin_id": "earn_coin_soft_100" }"""));
        WindowVisit.CloseAll(play.Pass(1));
        // Completes each step of every quest in the first chapter, which fills one page and leaves
        // the later ones alone.
        foreach (var step in Diary().GetChapterQuests(Diary().Chapters[0]).SelectMany(quest => quest.Subjects))
            step.SetComplete();
        play.Until(() => play.Shows("This page of the diary is full"), 10).Picture("diary_notice");

        play.Press(Key.K).Pass(0.3).Click(play.All<BattlepassLeftPanelButton>()[1]).Pass(0.3);
        play.Until(() => play.Shows("Collect all"), 3); // The diary leafs through its pages first.
        // The third page was not filled, so the button for collecting must be missing there.
        play.Click(play.All<SettlerDiaryChapterItem>()[2]).Pass(0.3);
        Assert.False(play.Shows("Collect all"));
        var donuts = play.Player.Donut.Amount;
        Assert.Empty(play.All<CombinedPriceButton>()); // What is for sale stands on the last page.
        play.Click(play.All<SettlerDiaryChapterItem>()[^1]).Pass(0.3);
        play.Click(play.All<CombinedPriceButton>()[0]).Pass(0.6).Picture("diary_offer");
        // The offer is picked by its price label, and exactly one button may carry it; the same 40
        // is taken from the balance below.
        play.Click(play.TopWindow!.Owner.Down<Button>().Single(button => button.Owner.Down<Text>().Exists(text => text.Value == "40"))).Pass(0.6);
        // The purchase may or may not ask for confirmation, and both ways must end in the same
        // state.
        if (play.TopWindow is ShowMessageNotifyDialog)
            play.Click("confirmButton").Pass(0.6);
        Assert.Equal((true, donuts - 40), (Diary().IsPremiumUnlocked, play.Player.Donut.Amount));

        // Closes whatever the purchase left on top, one window for each Escape, until the journal
        // itself is in front.
        for (; play.TopWindow is not BattlepassDialog; play.Pass(0.4))
            play.Press(Key.Escape);
        var boxes = play.Carried("mur_lootbox_resourse_unique_craft_1");
        play.Picture("diary").Click("collectButton").Pass(0.3).Picture("diary_reward");
        Assert.IsType<CompleteDialog>(play.TopWindow);
        // The balance was down by 40 after the purchase and is now down by 34, so collecting gave
        // 6 back: 100 becomes 60, then 66. One box comes with it.
        Assert.Equal((donuts - 34, boxes + 1), (play.Player.Donut.Amount, play.Carried("mur_lootbox_resourse_unique_craft_1")));

        play.Restart().Pass(1);
        // After a restart both lines stand at chapter 1 and the purchase is kept, so the page
        // can't be collected a second time.
        Assert.Equal((1, 1, true, false), (Diary().CollectedChapter, Diary().CollectedChapterPremium, Diary().IsPremiumUnlocked, Diary().HasRewardsToCollect(false)));

        // Asks the session's player each time, so that the checks after Restart don't read a diary
        // kept from before it.
        SettlerDiaryModel Diary() => play.Player.SettlerDiary;
    }

    [Fact]
    public void ABoardThatIsBuiltTooEarlySaysSo()
    {
        using var play = PlaySession.AtHome().InTheOpen().ClearPlot();
        var board = play.Provide("mur_building_quest_board_1");
        play.Pass(1).StandAt(play.Builder.GetBuildingController(board)!).Press(Key.E).Until(() => play.Shows("Learn to stand before you run errands"), 3);
    }

    [Fact]
    public void TheEndOfAChapterIsNamedForAMoment()
    {
        using var play = PlaySession.AtHome();
        var (last, banner) = (Take(play, "mur_quest_epilogue"), play.Hud.CompleteChapterWidget);
        foreach (var step in last.Subjects)
            step.SetComplete();
        // Finishing the steps is enough for this quest; its reward is collected without a click in
        // the journal.
        Assert.True(last.IsRewardCollected);

        // What opens at the end of the story comes before it.
        for (var i = 0; i < 100 && !play.Pass(0.3).Hud.CompleteChapterWidget.CheckAnimationActive(); i++)
        {
            if (play.Battle.BattleUiController.Container.ConversationController.IsActive)
                play.Press(Key.E);
            else if (play.TopWindow is not null)
                play.Press(Key.Escape);
        }

        Assert.True(banner.CheckAnimationActive());
        Assert.True(play.Pass(1).Picture("chapter").Shows("Further Outlook"));
        // The banner is still up after one wait and must be gone after two more, which bounds how
        // long it may stay.
        Assert.False(play.Pass(2).Hud.CompleteChapterWidget.CheckAnimationActive());
    }

    [Fact]
    public void TheStorysHuntsLeadToTheirValley()
    {
        using var play = PlaySession.InMidGame();
        var hunts = play.References.BattlepassTasks.Values.Where(task => task is { BattlepassLevel: > 0, Type: "kill_mobs" }).ToList();
        // A hunt without a location would give the pointer nowhere to lead, so each one in the
        // story has to name a place.
        Assert.All(hunts, task => Assert.NotEmpty(task.LocationIds));

        var story = play.World.BattlepassSystem.BattlepassStory.BattlepassModel;
        var hunt = hunts.First(task => task.BattlepassLevel > story.Level);
        // Gains only the difference, so the story lands on the level of the hunt: from 12 to a
        // hunt at 15 is a gain of 3.
        story.GainLevel(hunt.BattlepassLevel - story.Level, new("test", ""));
        // Windows may follow one another after the gain, so they are closed in thirty short rounds
        // and not just once.
        for (var i = 0; i < 30; i++)
            WindowVisit.CloseAll(play.Pass(0.2));
        play.Player.NavigationMap.SetTeleportationUnlocked(play.References.GlobalMapLocations[hunt.LocationIds[0]]);
        play.World.BattlepassSystem.PinnedTask.Pin(story.AllTasks.Single(task => task.Description == hunt));

        // The valley's teleport is open, and the player stands beside the one at the nexus.
        var tracking = play.Battle.PlayerController.PinnedTaskBehaviour!;
        var stone = play.Battle.LocationController.Teleports.Single(static teleport => teleport.UseTeleportEntry);
        // Puts the player 3 further out on the line from the centre through the teleport: a stone
        // at (10, 0, 0) gives (13, 0, 0). The stone must not stand at the centre itself, which has
        // no direction.
        play.PutAt(stone.GetOrigin().Position + 3 * Vector3.Normalize(stone.GetOrigin().Position)).Pass(1);
        // The pattern asks for exactly one target, and for that to be a teleport.
        play.Until(() => tracking.Followed is [TeleportTargetController], 10);
        WindowVisit.CloseAll(play);

        play.Travel("field_to_arena");
        // Fetched again because the journey may have replaced the battle whose behaviour was
        // followed before.
        tracking = play.Battle.PlayerController.PinnedTaskBehaviour!;
        WindowVisit.CloseAll(play);
        play.Until(() => tracking.Followed.Count > 0, 10).UntilArrived(session => session.StandAt(tracking.Followed[0]).Press(Key.E));
        Assert.Contains("field", play.World.GlobalMapMovement.GlobalMapLocationDescription.Id);
    }

    [Fact]
    public void ATreePointsAtATaskUntilItIsTouchedAndAtALevel()
    {
        using var play = PlaySession.InMidGame();
        var story = play.World.BattlepassSystem.BattlepassStory.BattlepassModel;
        var odo = play.Spawn("mur_npc_odo", new(3, 0, 0));
        // The character's own trees are detached, so that the ones run and stepped below are what
        // decides the highlight.
        odo.BehaviorTrees!.RemoveIntegration();
        var task = story.AllTasks.First();
        // The full amount makes the task complete but not yet claimed, which is the status that
        // the tree looks for.
        task.SetProgressAmount(task.Description.Amount);
        play.Open(new BattlepassDialogContext()).Pass(0.6);

        var tree = odo.Owner.Run("", "<BpHighlightTask enable='true' battlepassTaskStatus='Completed' localizationId='ui_hud_use'/>");
        // The tree keeps running as long as its highlight waits to be touched; once the click has
        // claimed the task, the next step must end it and clear the row.
        Assert.Equal(BehaviorStatus.Running, tree.Step());
        var row = play.All<BattlepassTaskController>().Single(one => one.Highlight.IsHighlighted);
        Assert.Same(task, row.Model);
        play.Pass(0.3).Click(row.Owner.Find("task") ?? row.Owner);
        Assert.True(task.IsRewardCollected);
        Assert.NotEqual(BehaviorStatus.Running, tree.Step());
        Assert.DoesNotContain(play.All<BattlepassTaskController>(), one => one.Highlight.IsHighlighted);

        tree = odo.Owner.Run("", $"<BpHighlightReward checkLevel='true' level='{story.Level}' battlepassRewardStatus='{Status()}'/>");
        // The level is brought into view before the step, as the highlight is looked for among the
        // level rows on screen.
        play.Window<BattlepassDialog>().ScrollToLevel(story.Level);
        play.Pass(0.8);
        Assert.Equal(BehaviorStatus.Running, tree.Step());
        Assert.Single(play.All<BattlepassLevelController>(), one => one.Highlight.IsHighlighted);

        // The status is worked out from the level itself, so that the tree's condition holds
        // whether or not the start of the session left something to collect there.
        BattlepassRewardStatus Status() => story.Levels.GetLevel(story.Level).CanCollectAnyLine
            ? BattlepassRewardStatus.RewardAvailable
            : BattlepassRewardStatus.RewardClaimed;
    }

    [Fact]
    public void ThePostboxAtHomeOpensTheDeliveriesAndStoresNothing()
    {
        using var play = PlaySession.InMidGame();
        var postbox = (ContainerBuildingModel)play.Provide("mur_building_postbox_1");
        // A building of the container kind, yet with the default container type.
        Assert.Equal(default, postbox.Description.ContainerType);

        play.Pass(0.5).StandAt(play.All<PostboxBuildingController>().Single()).Picture("postbox").Press(Key.E);
        play.Until(() => play.TopWindow is PostboxDialogController, 5);
    }

    [Fact]
    public void ClaimedTasksRaiseTheStoryAndItsItemsWaitInTheInboxUntilThereIsRoom()
    {
        using var play = PlaySession.InMidGame();
        var story = play.World.BattlepassSystem.BattlepassStory.BattlepassModel;
        var next = story.Levels.GetLevel(story.LevelInProgress);
        // Takes the first recipe on any line of the level in progress; lines without technologies
        // count as empty, and the test fails here if there is none at all.
        var recipe = next.Lines.Values.SelectMany(line => line.GetTechRewards() ?? []).First().Recipe;
        // A copy is walked, because the items are removed from the same inbox in the loop.
        foreach (var item in play.Player.ShopInbox.Items.ToList())
            play.Player.ShopInbox.RemoveItem(item);
        // Puts an axe in each empty cell, so that the rewards find no free place and must go to
        // the inbox.
        foreach (var cell in play.Bag.Cells.ToList().Where(cell => cell.Stack is null))
            play.Bag.Add(play.NewStack("mur_tools_axe_2"));
        foreach (var task in story.AllTasks.ToList())
            task.SetProgressAmount(task.Description.Amount);
        // The recipe has to be out of reach before the claims, or the level checked after them
        // would prove nothing.
        Assert.True(play.Player.BattlepassLevel < recipe.RequiredMinBpLevel);

        play.Open(new BattlepassDialogContext()).Pass(0.6).Click("task").Pass(0.2).Click("task");
        play.Until(() => play.TopWindow is CompleteDialog, 5).Pass(0.3).Picture("story_level");
        Assert.Equal(recipe.RequiredMinBpLevel, play.Player.BattlepassLevel);
        // The recipe must be seen inside the reward window and not in the journal that lies under
        // it.
        Assert.Contains(play.All<RewardItemController>(), cell => cell.Owner.IsWithin(play.TopWindow!.Owner)
            && cell.GetTooltipModel() is TechnologyTooltipModel shown && shown.Description.Recipe == recipe);

        play.Click("toOrdersButton").Pass(0.6).Press(Key.E).Pass(0.2).Picture("inbox");
        Assert.False(play.Shows("Take all"));
        // Picks an ordinary item of which none is carried, so that the amount carried later came
        // from this delivery alone.
        var row = play.All<ShopV2InboxItemController>()
            .First(one => !one.Model!.IsLootbox(out _) && one.Model.GetStackDescription() is not null && play.Carried(one.Model.Id) == 0);
        var (delivery, count) = (row.Model!, row.Model!.Count);
        Assert.True(play.Click(row.Owner.Find("take")!).Shows("Your backpack is full"));
        // A refusal must leave the delivery whole.
        Assert.Equal(count, delivery.Count);

        play.Bag.RemoveStackAmount("mur_tools_axe_2", 3);
        play.Click(row.Owner.Find("take")!);
        // Nothing is lost or made on the way: if 3 of 5 fit, 3 are carried and 2 still wait. The
        // next check asks that at least one was taken.
        Assert.Equal(count, play.Carried(delivery.Id) + delivery.Count);
        Assert.True(delivery.Count < count);

        play.Open(new BattlepassDialogContext()).Pass(0.8).Picture("story");
        Assert.Equal(story.Level - 1, play.All<BattlepassLevelsScrollListAdapter>().Single().LeftLevel);
    }

    /// <summary>But for the first, which fill by themselves. No number is left out after those.</summary>
    [Theory]
    [InlineData(6, 6, 20)]
    [InlineData(45, 6, 60)]
    [InlineData(80, 6, 80)]
    public void TheStorysLevelsAreListedToTheEndOfTheTierAndThenABanner(int level, int first, int banner)
    {
        var test = new TestWorld();
        test.SetStoryLevel(level);
        var cells = BattlepassLevelCell.ListOf(test.Story, test.World.BattlepassSystem.BattlepassStory.Description);
        // Range takes a count, not an end: first 6 and banner 20 give 14 numbers, 6 to 19, and the
        // banner adds 20. At level 80 the count is 75, so 80 is listed as a level and then once
        // more as the banner.
        var open = Enumerable.Range(first, (level == 80 ? 81 : banner) - first);
        Assert.Equal(open.Append(banner), cells.Select(static cell => cell.Level));
        Assert.All(cells.SkipLast(1), static cell => Assert.Equal(BattlepassLevelCell.Kinds.Level, cell.Kind));
        Assert.NotEqual(BattlepassLevelCell.Kinds.Level, cells[^1].Kind);
    }

    [Fact]
    public void ASeasonsLevelsAndLinesAreBoughtAndClaimedAndATaskIsSwapped()
    {
        using var play = PlaySession.InMidGame(world => world.Award("""{ "type": "donut", "coin_id": "earn_coin_soft_500" }"""))
            .GiveGold(100);
        var season = play.World.BattlepassSystem.Battlepasses.Battlepasses[Season];
        play.Open(new BattlepassDialogContext(Season)).Pass(0.6);

        var row = play.All<BattlepassTaskController>().First(static one => one.Model!.IsActive);
        var before = row.Model;
        play.Click(row.Owner.Find("task")!).Click("rerollButton");
        // The swap must remove the old task from the season, not just redraw its row.
        Assert.DoesNotContain(before, season.AllTasks);

        var (level, gold) = (season.Level, play.GoldOnServer);
        play.Click("purchaseLevelBtn").Pass(0.4).Click(play.All<BattlepassBuyLevelItem>()[1].Owner.Down<CombinedPriceButton>()[0])
            .Pass(0.4);
        if (play.TopWindow is SpendCoinsWarningDialog)
            play.Click("confirmButton");
        // The second offer is the one for five levels, and the price is checked below under the
        // key "5".
        play.Until(() => season.Level == level + 5, 5).Pass(0.4);
        Assert.Equal(gold - play.References.ShopV2BattlepassLevelup["5"].Coins, play.GoldOnServer);

        play.Click(play.All<CombinedPriceButton>()[0]).Pass(0.4).Click(play.Find("right").Down<CombinedPriceButton>()[0]).Pass(0.4);
        if (play.TopWindow is ShowMessageNotifyDialog)
            play.Click("confirmButton").Pass(0.4);
        // Looks at all lines of the first level, so a purchase that opened just one of them would
        // fail.
        Assert.All(season.Levels.GetLevel(1).Lines.Values, line => Assert.True(line.IsUnlocked));

        play.Pass(0.6).Picture("season").Click("claimRewardButton").Until(() => play.TopWindow is CompleteDialog, 5);
        Assert.False(season.Levels.HasRewardsAvailableToCollect());
    }

    [Fact]
    public void WhoHasOneLineOfASeasonIsOfferedTheOtherWithLevelsOnTop()
    {
        using var play = PlaySession.InMidGame(world => world.Award("""{ "type": "donut", "coin_id": "earn_coin_soft_500" }"""));
        var season = play.World.BattlepassSystem.Battlepasses.Battlepasses[Season];
        var level = season.Level;
        play.Open(new BattlepassDialogContext(Season)).Pass(0.6);
        Buy("left");
        // The left card opens a line without raising the level, in contrast to the right one,
        // which adds five on top.
        Assert.Equal(level, season.Level);

        Buy("right");
        Assert.All(season.Levels.GetLevel(1).Lines.Values, line => Assert.True(line.IsUnlocked));
        Assert.Equal(level + 5, season.Level);

        // Opens the offer again for each purchase, since its cards are searched by name among what
        // is then shown, and confirms only if asked.
        void Buy(string card)
        {
            play.Click(play.All<CombinedPriceButton>()[0]).Pass(0.6).Picture("offer_" + card);
            if (play.Click(play.Find(card).Down<CombinedPriceButton>()[0]).Pass(0.6).TopWindow is ShowMessageNotifyDialog)
                play.Click("confirmButton").Pass(0.6);
        }
    }

    [Theory]
    [InlineData(25, 40, BattlepassLevelCell.Kinds.TierCapBanner)]
    [InlineData(70, 80, BattlepassLevelCell.Kinds.Level)]
    [InlineData(80, 80, BattlepassLevelCell.Kinds.MaxLevelBanner)]
    public void TheStoryListsItsLevelsUpToTheEndOfItsTier(int level, int last, BattlepassLevelCell.Kinds kind)
    {
        var test = new TestWorld();
        test.SetStoryLevel(level);
        // Checks the number and the kind of the last cell together: level 25 ends in a banner at
        // 40, level 70 in a plain level 80, and level 80 in the banner for the highest level.
        Assert.Equal(new(last, kind), BattlepassLevelCell.ListOf(test.Story, test.References.BattlepassStory)[^1]);
    }

    [Fact]
    public void AFullShowcaseRefusesAndAnEmptiedPlaceIsFreeAgain()
    {
        using var play = PlaySession.InMidGame(static test =>
        {
            // One finished stage for each achievement is set before the session begins, so that
            // enough of them are open to overfill the showcase.
            foreach (var achievement in test.Profile.Player.Achievements.Achievements.Values)
                achievement.StagesComplete = 1;
        });
        var (home, system) = (play.Battle.Location, play.Player.AchievementsSystem);
        var places = system.SharedAchievements.GetMaxSharedAchievementsCount();
        // One more than there are places: with 3 places, 4 are switched on in turn and only the
        // first 3 may stay.
        var earned = system.GetAchievements().Where(one => one.IsOpened).Take(places + 1).ToList();
        play.Open(new EncyclopediaDialogContext(AchievementsPanel.Id, home.Buildings.Get<PetodexBuildingModel>().First(), home)).Pass(0.3);
        earned.ForEach(Switch);
        Assert.Equal(earned[..places], system.SharedAchievements.Get());
        Assert.True(play.Picture("showcase").Shows("The showcase is full") || play.Shows("THE SHOWCASE IS FULL"));

        Switch(earned[0]);
        Switch(earned[^1]);
        // After the first is taken out, the one refused before gets in. Sets are compared, as the
        // order of the places doesn't matter here.
        Assert.Equal(earned[1..].ToHashSet(), [.. system.SharedAchievements.Get()]);

        // The same click puts an achievement in or takes it out, depending on whether it is
        // already shown.
        void Switch(Achievement achievement)
        {
            play.All<CodexController>().Single().Select(achievement.Description.Id);
            play.Frames(2).Click("visibilityToggle");
        }
    }

    [Fact]
    public void AfterEightHoursTheWorkersReportAndTheirGatheringIsDoubledOnce()
    {
        using var play = PlaySession.AtHome(world => world.PopulateBusyHome(), new() { Report = true }).GiveGold(50);
        play.Pass(2).Restart(8 * TimeSpan.SecondsPerHour).Pass(0.4).Picture("welcome_back");
        // The largest entry is followed through the rest of the test, both on screen and in the
        // stores.
        var mined = play.Player.Afk.WelcomeBack.MinedItems.MaxBy(entry => entry.Amount)!;
        Assert.True(play.Shows("away for 8h") && play.Shows($"{mined.Amount}"));
        // Escape must not dismiss the report while the offer to double is open.
        Assert.IsType<WelcomeBackDialog>(play.Press(Key.Escape).TopWindow);

        var (owned, gold) = (Owned(), play.GoldOnServer);
        if (play.Click("x2Button").Pass(0.4).TopWindow is SpendCoinsWarningDialog)
            play.Click("confirmButton");
        play.Until(() => play.Shows($"{mined.Amount * 2}"), 5);
        // The plain amount was already stored when the report appeared, so doubling adds it just
        // once more: 120 mined shows as 240, while the stock grows by 120.
        Assert.Equal((owned + mined.Amount, gold - play.References.AfkWelcomeBack.GoldPriceForX2Afk), (Owned(), play.GoldOnServer));
        Assert.False(play.Shows("Let the crew double it"));
        Assert.IsNotType<WelcomeBackDialog>(play.Press(Key.E).TopWindow);

        // Counts storage and inbox together, because the goods may lie in either.
        int Owned() => play.Battle.Location.Builder!.StorageInventories.StackAmount(mined.Stack!.Id)
            + play.Player.ShopInbox.GetStackItems(mined.Stack.Id).Sum(item => item.Count);
    }

    [Fact]
    public void AMemberNarrowsAutoModeFromItsButtonOnTheHud()
    {
        using var play = PlaySession.InMidGame(world => world.SetVip(TimeSpan.SecondsPerDay));
        play.Press(Key.Q).Click(play.Hud.AutoUseSettingsButton).Pass(0.4);
        var kind = play.References.AutoUseSettingsDescription.Types.Values.First();
        play.Click(play.All<AutoUseSettingsCheckBox>()[0]).Picture("auto_use");
        // One click on the first box turns its kind off, checked by the first item of that kind.
        Assert.False(play.Player.AutoUseSettings.IsStackEnabled(kind.StackIds[0]));
    }

    /// <summary>
    /// Creates the quest by the game's clock, adds it as active and returns the same object, so
    /// that a test can complete its steps directly and watch the result.
    /// </summary>
    private static Quest Take(PlaySession play, string questId)
    {
        var quests = play.World.QuestSystem;
        var quest = quests.CreateQuest(questId, new(), init: true, play.Game.TsNow.Now)!;
        quests.AddQuest(quest, activate: true);
        return quest;
    }
}
