/*
 * Plays through quests, the pinned task and conversations and checks what the HUD makes of them.
 * Most tests set a story level or start a new game, complete quest steps directly on the model,
 * let time pass and then read the quest panel's texts or the pinned task. The pinned task is one
 * object whose quest and subject change as the story moves on, so a test that compares steps keeps
 * the old subject in a variable. Conversations get in the way of this, and Listen clicks through
 * them before the next check.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Home;
using Murvel.Model.Story;
using Murvel.Platform.Audio;
using Murvel.Platform.Input;
using Murvel.Platform.Ui;
using Murvel.Playing.Visits;

namespace Murvel.Client.Tests.Interface;

public class QuestHudTests
{
    private const string Sword = "mur_weapon_melee_sword_1_common";

    /// <summary>With the first talk, which follows the first look at the valley.</summary>
    private static PlaySession NewGame()
    {
        var play = new PlaySession(new PlayOptions { Tutorial = true });
        return play.Until(() => play.BattleUi.ConversationController.IsActive, seconds: 12);
    }

    /// <summary>
    /// Presses E until the conversation ends and does nothing if none is active. The limit of 40
    /// presses keeps a talk that will not end from hanging the test, and the two frames after each
    /// press let the panel react before it is asked again.
    /// </summary>
    private static PlaySession Listen(PlaySession play)
    {
        for (var i = 0; i < 40 && play.BattleUi.ConversationController.IsActive; i++)
            play.Press(Key.E).Frames(2);
        return play;
    }

    [Fact]
    public void ThePanelTellsANewPlayerWhatToDoAndMovesOnWithTheQuest()
    {
        using var play = Listen(NewGame().Pass(1));
        // The pinned task is read only after the opening talk is over and the panel has had time
        // to appear.
        var pinned = play.Pass(0.7).Picture("hud_quest_new").Pass(6).World.BattlepassSystem.PinnedTask;
        var first = pinned.QuestSubject!;
        Assert.Contains(first.GenerateDescription(), play.Picture("hud_quest").TextsIn(play.Hud.QuestBookHudWidget));

        first.SetComplete();
        // Finishing a step can start a talk, so that is heard out first, and the 8 seconds after
        // it let the panel change to the next step.
        Listen(play.Pass(0.6).Picture("hud_quest_done")).Pass(8);

        Assert.NotSame(first, pinned.QuestSubject);
        Assert.Contains(pinned.QuestSubject!.GenerateDescription(), play.TextsIn(play.Hud.QuestBookHudWidget));
        Assert.DoesNotContain(first.GenerateDescription(), play.TextsIn(play.Hud.QuestBookHudWidget));
    }

    [Fact]
    public void TheNoticeListsWhatThePlayerHasJustDoneAndWhatIsLeft()
    {
        using var play = PlaySession.AtHome(static test => test.SetStoryLevel(7));
        var quest = play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t1_firststep", replaceExisting: false)!;
        var step = quest.Subjects[0];
        step.SetComplete();
        // Loads the clip that belongs to this quest's notification, so that the check at the end
        // can look for a source playing exactly this one.
        var sound = play.Game.AssetManager.Load<AudioClip>(play.References.QuestSystemDescription.GetNotificationSound(quest.Notification)!.Path);

        play.Until(() => play.All<QuestNotifyPanel>().Count > 0, 10);
        var texts = play.TextsIn(play.All<QuestNotifyPanel>()[0]);
        Assert.Contains(step.GenerateDescription(), texts);
        Assert.Contains(quest.GetOpenSubject()!.GenerateDescription(), texts);
        play.Until(() => play.All<AudioSource>().Exists(source => source.IsPlaying && source.Clip == sound), 2);
    }

    [Fact]
    public void AnObjectiveTellsItsLastStepBeforeItLeavesTheTrackedQuest()
    {
        using var play = PlaySession.AtHome();
        var quests = play.World.QuestSystem;
        // The query is lazy: quests are added one at a time until First finds one with a counted
        // objective and more than one open step. Those tried before it stay in the world. The
        // second open step keeps the quest running after the counted one is completed.
        var quest = play.References.QuestSystemDescription.Quests.Values
            .Where(static each => each.Category is QuestCategory.Side or QuestCategory.Main && each.Subjects.Count > 1)
            .Select(each => quests.TryCreateAndAddQuest(each.Id, replaceExisting: true))
            .First(static each => each?.Subjects.Any(IsCounted) == true && each.Subjects.Count(static subject => !subject.IsComplete) > 1)!;
        quests.SetQuestTracked(quest, true);
        // The widget is built here under the HUD's canvas and started by Init and Enable, so the
        // test reads this instance and not one the HUD shows.
        var panel = play.Game.AssetManager.Instantiate<QuestsSideWidget>("hud/TrackedQuest", play.BattleUi.HudCanvas.Owner)!;
        panel.Init(play.Game);
        panel.Enable(true);
        var subject = quest.Subjects.First(IsCounted);
        Assert.Contains(Counter(subject.GetCurrentAmount()), play.Frames(2).TextsIn(panel));

        subject.SetComplete();
        // Two frames after completion the full count, such as 5/5, still has to be on the panel; a
        // step removed at once would never show it.
        Assert.Contains(Counter(subject.GetRequiredAmount()), play.Frames(2).TextsIn(panel));

        string Counter(int amount) => "ui_slash_counter".ToLocalized(amount, subject.GetRequiredAmount());

        // Amounts of 1 are left out, and the step must be subscribed and still open when the test
        // picks it.
        static bool IsCounted(QuestSubjectModel subject) =>
            subject is { IsSubscribed: true, IsComplete: false } && subject.IsAmount() && subject.GetRequiredAmount() > 1;
    }

    [Fact]
    public void WithNothingPinnedThePanelLeadsToWhatWaitsInTheBooks()
    {
        // A page with two tasks.
        using var play = PlaySession.AtHome(static test => test.SetStoryLevel(26));
        var passes = play.Pass(2).World.BattlepassSystem;
        passes.PinnedTask.Unpin();
        // Unpinning alone would leave room for another task to be pinned, so pinning is switched
        // off as well.
        passes.PinnedTask.SetPinAllowed(false);
        Assert.Equal(["ui_hud_nothing_pinned".ToLocalized()], Texts());

        var task = passes.BattlepassStory.TaskGroup!.Tasks.Values.First();
        // Reaching the amount completes the task but does not collect its reward, which is what
        // the "1" in the next check counts.
        task.SetProgressAmount(task.Description.Amount);
        Assert.Equal(["ui_hud_nothing_pinned".ToLocalized(), "1", "N"], Texts());

        // A press ticks off one line, however long the key is held.
        var next = passes.BattlepassStory.TaskGroup.Tasks.Values.ElementAt(1);
        next.SetProgressAmount(next.Description.Amount);
        // One press held for a second collects the first reward only; the second task is just as
        // ready but waits for the separate press below.
        play.Open(new BattlepassDialogContext()).Pass(0.4).Hold(Key.E, 1);
        Assert.Equal((true, false), (task.IsRewardCollected, next.IsRewardCollected));
        play.Picture("log_one_ticked").Press(Key.E).Pass(1).Picture("log_both_ticked");
        Assert.True(next.IsRewardCollected);

        // Lets the panel settle for 0.3 seconds, then drops empty texts and the single letter K,
        // so that the lists above compare only what matters here.
        List<string> Texts() => [.. play.Pass(0.3).TextsIn(play.Hud.QuestBookHudWidget).Where(static text => text is not ("" or "K"))];
    }

    /// <summary>The end of one quest fills the page for which the next one waits, and the Log hears of it last.</summary>
    [Fact]
    public void AStepThatWaitsForAFullPageIsFollowed()
    {
        using var play = PlaySession.AtHome(static test =>
        {
            test.SetStoryLevel(66);
            // The steps beside it are done already.
            test.Employ("dog_2", test.Place<WorkbenchBuildingModel>("mur_building_production_chemical_4"));
            test.Employ("licker_2", test.Place<WorkbenchBuildingModel>("mur_building_production_rod_4"));
            var nexus = test.Home.Buildings.Get<NexusBuildingModel>().Single();
            test.Home.BuilderWriter.ReplaceBuilding(nexus, test.References.Buildings["mur_building_funcitonal_nexus_14"]);
        }).Pass(2);
        // Fills the one task on the page that does not ask for a finished quest, so that the quest
        // completed below is the last thing the page needs. Single fails if the page ever holds
        // more than one such task.
        var other = play.World.BattlepassSystem.BattlepassStory.TaskGroup!.Tasks.Values.Single(static task => task.Description.Objective is not QuestCompleteObjective);
        other.SetProgressAmount(other.Description.Amount);
        var quest = play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t4_tide", replaceExisting: true)!;
        // Completing a step opens the next, so the open one is fetched anew each time round.
        while (!quest.IsComplete)
            quest.GetOpenSubject()!.SetComplete();

        Assert.Equal("mur_quest_story_t4_causeway_subject_level", play.Pass(1).World.BattlepassSystem.PinnedTask.QuestSubject?.Description.Id);
    }

    /// <summary>Whoever was away for a while arrives at home before its scene is there.</summary>
    [Fact]
    public void TheQuestThatBeginsAsThePlayerComesHomeIsFollowed()
    {
        const string Quest = "mur_quest_story_t1_mill";
        using var play = PlaySession.AtHome(static test => test.SetStoryLevel(11)).Travel("home_to_field");
        var quest = play.World.QuestSystem.TryCreateAndAddQuest(Quest, replaceExisting: true)!;
        var home = quest.GetSubject(Quest + "_subject_home")!;
        // Everything but the homecoming and the step "word" is completed out in the field, which
        // leaves coming home as the open step. Finishing these two here would end the quest before
        // the journey.
        foreach (var step in quest.Subjects.Where(step => step.Description.Id is not (Quest + "_subject_home" or Quest + "_subject_word")))
            step.SetComplete();
        play.World.BattlepassSystem.PinnedTask.Pin(quest, home);

        // A minute is skipped before the journey, and the quest then has to complete by itself
        // within 5 seconds of arriving.
        play.Skip(60).Travel("field_to_home").Until(() => quest.IsComplete, 5);
        Assert.Equal("mur_quest_story_t1_rounds", play.Pass(1).World.BattlepassSystem.PinnedTask.Quest?.Id);
    }

    [Fact]
    public void AMurvelIsNoLongerWantedOnceItIsCaughtWhoeverAsksFirst()
    {
        const string Quest = "mur_quest_tutorial_t1_murcatch";
        using var play = PlaySession.AtHome(static test => test.SetStoryLevel(7));
        var quest = play.World.QuestSystem.TryCreateAndAddQuest(Quest, replaceExisting: false)!;
        var step = quest.GetSubject(Quest + "_subject_getworkers_1")!;
        // Goes through the earlier steps one by one, since the wanted step becomes active only
        // when its turn comes.
        while (!step.IsActive)
            quest.GetOpenSubject()!.SetComplete();
        var pinned = play.World.BattlepassSystem.PinnedTask;
        pinned.Pin(quest, step);
        Assert.Contains(play.Pass(8).TextsIn(play.Hud.QuestBookHudWidget), IsWanted);

        // The pet is handed over directly with the source of a catch, so the objective counts it
        // although no ball is thrown.
        play.Player.Pets.Pets.AddPetFromPetPreset("preset_murvel_lizard_1", "test", "test", play.References.BuiltinPetSources.FromCatch);
        Assert.DoesNotContain(play.Frames(2).TextsIn(play.Hud.QuestBookHudWidget), IsWanted);

        // Builds the start of the objective's text by putting the murvel's name in place of
        // {avatarId}; whatever follows the name does not matter.
        bool IsWanted(string text) => text.StartsWith(
            "mur_quest_subject_catch_name".ToLocalized().Replace("{avatarId}", play.References.ProtoPets["murvel_lizard_1"].PetSkin.GetAvatarView().Name.ToLocalized()));
    }

    [Fact]
    public void APanelThatMadeWayForANoticeIsSeenAgainAfterAConversation()
    {
        using var play = PlaySession.InMidGame().Pass(2);
        // A talk of a single line is enough, as it is only needed to interrupt the fade.
        var (widget, talk) = (play.Hud.QuestBookHudWidget, play.References.Conversations.Values.First(each => each.Lines.Count == 1));
        var panel = play.All<PinnedQuestPanel>()[0].Owner.Get<CanvasGroup>()!;
        Assert.Equal(1, panel.Alpha);

        // Met while it is fading.
        widget.AnimateQuestUpdate(play.World.QuestSystem.GetActiveQuests()[0]);
        // Two frames into the quest update the panel is partly faded, so the talk begins while its
        // alpha is on the way down. After the talk it must return to 1 and not stay where it was
        // caught.
        play.Frames(2).BattleUi.ConversationController.Show(talk.Id);
        Listen(play.Pass(1)).Pass(3);
        Assert.Equal(1, panel.Alpha);
    }

    [Fact]
    public void TheLockerThatTheTaskWantsIsUsedBeforeTheBargeBesideIt()
    {
        using var play = Listen(NewGame().Pass(1));
        var pinned = play.World.BattlepassSystem.PinnedTask;
        // Completes steps until the locker is asked for, at most 12 of them, hearing out the talks
        // in between.
        for (var i = 0; i < 12 && !pinned.QuestSubject!.Description.Id.EndsWith("fallenship_subject_locker"); i++)
        {
            pinned.QuestSubject!.SetComplete();
            Listen(play.Pass(1));
        }

        // From this spot both the locker and the barge can be used, so the target shows which of
        // them the task prefers.
        play.PutAt(new Vector3(-30.2f, 0, 9.8f)).Pass(6);

        Assert.IsType<LocationChestController>(play.Battle.PlayerController.TargetDetection.UseTarget);
    }

    [Fact]
    public void TheTaskWaitsAtTheBenchUntilTheNewWeaponIsTaken()
    {
        using var play = Listen(NewGame().Pass(1));
        var pinned = play.World.BattlepassSystem.PinnedTask;
        var bench = (WorkbenchBuildingModel)play.Provide("mur_building_workshop_equipworkbench_1");
        var workbench = (RegularWorkbench)bench.Workbench;
        for (var i = 0; i < 20 && !IsAt("sword"); i++)
        {
            pinned.QuestSubject!.SetComplete();
            Listen(play.Pass(1));
        }

        play.Give(play.References.Recipes[Sword].Ingredients);
        // The sword is made without waiting: the recipe is queued, the bench updated, 600 added to
        // its craft time and the bench updated again to take that in. The result then lies in the
        // bench, not yet taken.
        workbench.AddToCraftQueue(play.Storage, Sword);
        workbench.UpdateTo(play.Storage);
        workbench.AddManualCraftTime(600);
        workbench.UpdateTo(play.Storage);
        // A word of Mrs Fairly's comes before it.
        for (var i = 0; i < 15 && !IsAt("take"); i++)
            Listen(play.Pass(1));
        play.Picture("hud_weapon_made");
        Assert.True(IsAt("take"));
        // The markers that lead the player must point at this bench alone, even though the weapon
        // is already made.
        Assert.Equal([bench], play.Battle.PlayerController.PinnedTaskBehaviour!.Followed.OfType<IBuildingUseTarget>().Select(it => it.Building));

        workbench.TryTakeCraftResult(out _, out _, out _);
        play.Pass(1);
        Assert.False(IsAt("take"));

        // Reads the pinned subject at each call, so the loops above see the task move on.
        bool IsAt(string step) => pinned.QuestSubject!.Description.Id == "mur_quest_story_t1_obstacle_subject_" + step;
    }

    [Fact]
    public void AConversationGoesLineByLineAndOnlyItsEndFinishesIt()
    {
        using var play = PlaySession.AtHome();
        var talk = play.References.Conversations.Values.First(each => each.Lines.Count >= 3 && each.AvatarView?.Id.Contains("odo") == true);
        // The player starts out immortal for a while, and that has to be over before the talk, or
        // the check below could not tell who made them immortal.
        var panel = play.UntilMortal().BattleUi.ConversationController;
        play.Spawn("mur_npc_odo", new Vector3(1.5f, 0, -1));

        panel.Show(talk.Id);
        play.Press(Key.E);
        // The key pressed straight after opening is ignored, so the step is still 0, while the
        // talk already protects the player and hides the HUD.
        Assert.Equal((0, true, false), (panel.Step, play.Character.Immortal.IsImmortal, play.Hud.RootGo.ActiveSelf));
        play.Pass(4).Picture("hud_conversation").Press(Key.E);
        Assert.Equal(1, panel.Step);

        // Nobody has read that yet.
        play.Pass(0.4).Press(Key.E);
        // 0.4 seconds after a line appears is too soon for the key, so the step stays at 1.
        Assert.Equal(1, panel.Step);

        // Escape leaves the talk without marking it complete, which is why it can be shown again
        // and heard to its end below.
        play.Pass(1.5).Press(Key.Escape).Frames(2);
        Assert.Equal((false, false), (panel.IsActive, play.World.Conversations.IsComplete(talk.Id)));
        Assert.Null(play.TopWindow);

        panel.Show(talk.Id);
        Listen(play).Pass(1);
        Assert.True(play.World.Conversations.IsComplete(talk.Id));
        Assert.Equal((false, true), (play.Character.Immortal.IsImmortal, play.Hud.RootGo.ActiveSelf));
    }

    [Fact]
    public void APocketKeyLetsThePetOutAndCallsItBack()
    {
        using var play = PlaySession.InMidGame();
        var pets = play.Player.Pets;
        // Whether a pet is out depends on the prepared game, so both checks compare with this
        // starting state: one press turns it round and the next restores it.
        var wasOut = pets.Pets.SpawnedPet is not null;

        play.Pass(2).Press(Key.Digit1).Pass(3).Picture("hud_pet");
        Assert.Equal(!wasOut, pets.Pets.SpawnedPet is not null);

        play.Press(Key.Digit1).Pass(3);
        Assert.Equal(wasOut, pets.Pets.SpawnedPet is not null);
    }
}
