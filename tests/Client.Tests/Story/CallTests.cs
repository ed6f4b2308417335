/*
 * Checks when a quest's conversation starts by itself, what makes it wait, and what is shown or
 * said around it. Many tests add a quest, complete the steps before its first conversation step
 * and then watch whether the ConversationController becomes active. Where a call must not come,
 * time passes and the controller has to stay inactive; where it must come, Until waits for it up
 * to a limit. Others follow notices, words in passing, the compass line, or the sky and effects
 * during a talk. Conversations are heard out by pressing E until the controller is inactive.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Pets;
using Murvel.Model.Story;
using Murvel.Platform.Input;

namespace Murvel.Client.Tests.Story;

public sealed class CallTests
{
    [Fact]
    public void MrsFairlyCallsWhereverThePlayerIs()
    {
        using var play = PlaySession.AtHome();
        play.Travel("home_to_field");
        // Picks the conversation steps that are bound to no location and whose conversation names
        // the same step in return.
        var calls = (from quest in play.References.QuestDescriptions.Values
                     from step in quest.Subjects
                     where step.Objective is FinishConversationObjective { LocationIds.Count: 0 } talk
                         && play.References.Conversations[talk.ConversationId].QuestSubjectId == step.Id
                     select (QuestId: quest.Id, StepId: step.Id)).ToList();
        // Without this check an empty list would let the test pass without trying a single call.
        Assert.NotEmpty(calls);

        foreach (var (questId, stepId) in calls)
        {
            var quest = play.World.QuestSystem.TryCreateAndAddQuest(questId, replaceExisting: true)!;
            var step = quest.GetSubject(stepId)!;
            // Completes whatever step is active until the wanted one becomes active. First throws
            // when no step is left to complete, so the loop can't run forever.
            while (!step.IsActive)
                quest.Subjects.First(static before => before is { IsActive: true, IsComplete: false }).SetComplete();

            // A quest that ended with the last call may begin the next one, whose opening comes first.
            for (var talk = 0; talk < 3 && !step.IsComplete; talk++)
            {
                // Another conversation may come before the one that completes the step, so up to
                // three are heard. The wait also ends if the step is completed without one.
                play.Until(() => step.IsComplete || play.BattleUi.ConversationController.IsActive, 30, stepId);
                while (play.Pass(0.5).BattleUi.ConversationController.IsActive)
                    play.Press(Key.E);
            }

            Assert.True(step.IsComplete, stepId);
        }
    }

    [Fact]
    public void WhoeverHangsUpIsCalledAgain()
    {
        using var play = PlaySession.AtHome();
        var quest = play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t1_furclue", replaceExisting: true)!;
        var call = quest.GetSubjects<FinishConversationObjective>().First();
        // Completes the steps in front of the call in their order, which leaves the conversation
        // as the next one. TakeWhile stops at the call itself, so that step stays open.
        quest.Subjects.TakeWhile(step => step != call).ToList().ForEach(static step => step.SetComplete());
        var talks = play.BattleUi.ConversationController;

        play.Until(() => talks.IsActive, 9).Press(Key.Escape).Pass(1);
        // Hanging up ends the talk but not the step. Only because the step is still open can the
        // caller try again.
        Assert.Equal((false, false), (talks.IsActive, call.IsComplete));
        play.Until(() => talks.IsActive, 8);
    }

    [Fact]
    public void TheEndOfAQuestTellsWhatItHasBrought()
    {
        using var play = PlaySession.AtHome();
        var quest = play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t1_bombparts", replaceExisting: true)!;
        play.Pass(1);
        // A quest that has only begun must not show the notice, so its later appearance belongs to
        // the end.
        Assert.False(play.Shows("Quest complete"));

        quest.Subjects.ToList().ForEach(static step => step.SetComplete());
        play.Until(() => play.Shows("+ 2 Thaw Tonic"), 9).Pass(0.3).Picture("quest_end");

        play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_daily_postscript", replaceExisting: true)!.Subjects[0].SetComplete();
        play.Until(() => play.Shows("Errand run, and paid: P.S."), 9).Pass(0.3).Picture("errand_end");
    }

    [Fact]
    public void TheNoticeOfAQuestsEndIsReadBeforeTheNextOnesCall()
    {
        using var play = PlaySession.AtHome(static world => world.SetStoryLevel(28)).InTheOpen();
        var quest = play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t2_lakeside", replaceExisting: true)!;
        // The opening has to be heard to the end first. Otherwise the measurement below would stop
        // at this conversation and not at the next quest's call.
        while (play.Pass(1).BattleUi.ConversationController.IsActive)
            play.Press(Key.E);
        quest.Subjects.ToList().ForEach(static step => step.SetComplete());

        // The notice needs more than 2.5 seconds on the screen before the next conversation covers
        // it.
        Assert.True(SecondsUntilCall(play, "Quest complete: A Light on the Water") > 2.5);
    }

    [Fact]
    public void WordsInPassingAreHeardOutBeforeACall()
    {
        using var play = PlaySession.AtHome(static world => world.SetStoryLevel(28), new PlayOptions { Tutorial = true }).InTheOpen();
        var word = "tutorial_level_waits".ToLocalized();
        play.Player.AddExp(1_000_000, "test", "");
        // The quest is added only once the words are on the screen, so its call finds them already
        // being said.
        play.Until(() => play.Shows(word), 40);
        play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t2_eggs", replaceExisting: true);

        Assert.True(SecondsUntilCall(play, word) > 5);
    }

    /// <summary>Somebody who waits for the call should hear it first.</summary>
    [Fact]
    public void WordsOnSomethingNewWaitForACall()
    {
        using var play = PlaySession.AtHome(static world => world.SetStoryLevel(28), new PlayOptions { Tutorial = true }).InTheOpen().ClearPlot();
        // A murvel with 1 health, two units away, holds the call back. That leaves time to see
        // whether the words on the new level push in front of it.
        var wild = play.Spawn("mur_avatar_murvel_01_lizard_1", 2 * Vector3.UnitX);
        wild.BehaviorTrees!.RemoveIntegration();
        wild.Model.Stats.Health.Set(1);
        var quest = play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t1_furclue", replaceExisting: true)!;
        var call = quest.GetSubjects<FinishConversationObjective>().First();
        quest.Subjects.TakeWhile(step => step != call).ToList().ForEach(static step => step.SetComplete());
        play.Pass(1).Player.AddExp(1_000_000, "test", "");
        var word = "tutorial_level_waits".ToLocalized();
        // For 15 seconds the call is due but can't come, and the words must not use the gap.
        for (var second = 0; second < 15; second++)
            Assert.False(play.Pass(1).Shows(word));

        // With the murvel gone the call comes first; the words follow only after the conversation
        // was heard out.
        play.Battle.Location.RemoveLocationObject(wild.Model);
        play.Until(() => play.BattleUi.ConversationController.IsActive, 8);
        while (play.Pass(0.5).BattleUi.ConversationController.IsActive)
            play.Press(Key.E);
        play.Until(() => play.Shows(word), 60);
    }

    /// <returns>How long the text was seen.</returns>
    private static double SecondsUntilCall(PlaySession play, string text)
    {
        // Adds up the frames in which the text is visible, so gaps don't count. With frames of
        // 1/60 second, 180 of them give 3 seconds. The sum is right only as long as the condition
        // is evaluated once per frame.
        var seen = 0.0;
        play.Until(
            () =>
            {
                seen += play.Shows(text) ? PlaySession.FrameTime : 0;
                return play.BattleUi.ConversationController.IsActive;
            },
            40);
        return seen;
    }

    /// <summary>While it is dizzy, or has just got out of a die, there is no fight for a moment.</summary>
    [Fact]
    public void NobodyCallsWhileAMurvelNearbyIsHurt()
    {
        using var play = PlaySession.AtHome().InTheOpen().ClearPlot();
        play.Game.Scope.Enter();
        var wild = play.Battle.Location.CreateCharacter(new CharacterSettingsProvider
        {
            World = play.World, Location = play.Battle.Location, AvatarContainer = play.References.AvatarContainers["mur_spawn_haystack"],
            Position = play.Character.Position + 2 * Vector3.UnitX, InitialPositionEnabled = true,
        })!;
        wild.Stats.Health.Set(1);
        // A frame passes before the lookup, so that the new character can have its controller in
        // Characters.
        play.Frames().Battle.Characters[wild].BehaviorTrees!.RemoveIntegration();
        var quest = play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t1_furclue", replaceExisting: true)!;
        var call = quest.GetSubjects<FinishConversationObjective>().First();
        quest.Subjects.TakeWhile(step => step != call).ToList().ForEach(static step => step.SetComplete());

        // A call would come within the 12 seconds allowed below, so 20 seconds of silence show
        // that the low health holds it back.
        Assert.False(play.Pass(20).BattleUi.ConversationController.IsActive);
        // Nothing but the health changes here, so the call that follows can be put down to it.
        wild.Stats.Health.Set(wild.Stats.Health.Maximum);
        play.Until(() => play.BattleUi.ConversationController.IsActive, 12);
    }

    [Fact]
    public void NobodyCallsWhileAMurvelStrugglesInADieBehindAnother()
    {
        using var play = PlaySession.AtHome().InTheOpen().ClearPlot();
        // Both stand in the same direction, at two and five units. The nearer one is unhurt, so a
        // check of just the nearest murvel would miss the one in the die.
        var (near, caught) = (play.Spawn("mur_avatar_murvel_01_lizard_1", 2 * Vector3.UnitX), play.Spawn("mur_avatar_murvel_01_lizard_1", 5 * Vector3.UnitX));
        near.BehaviorTrees!.RemoveIntegration();
        caught.BehaviorTrees!.RemoveIntegration();
        caught.Model.States.Stasis.Activate();
        var quest = play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t1_furclue", replaceExisting: true)!;
        var call = quest.GetSubjects<FinishConversationObjective>().First();
        quest.Subjects.TakeWhile(step => step != call).ToList().ForEach(static step => step.SetComplete());

        Assert.False(play.Pass(20).BattleUi.ConversationController.IsActive);
        // Only the caught one is removed. The call then comes although the other still stands
        // there, which shows that a healthy murvel doesn't hold it back.
        play.Battle.Location.RemoveLocationObject(caught.Model);
        play.Until(() => play.BattleUi.ConversationController.IsActive, 12);
    }

    [Fact]
    public void WhoeverHasJustBeenCaughtIsSeenBeforeTheCall()
    {
        using var play = PlaySession.AtHome().InTheOpen().ClearPlot();
        var quest = play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t1_furclue", replaceExisting: true)!;
        var wild = play.Spawn("mur_avatar_murvel_01_lizard_1", 2 * Vector3.UnitX);
        wild.BehaviorTrees!.RemoveIntegration();
        wild.Model.Stats.Health.Set(1);
        var call = quest.GetSubjects<FinishConversationObjective>().First();
        quest.Subjects.TakeWhile(step => step != call).ToList().ForEach(static step => step.SetComplete());
        // The murvel with 1 health keeps the call waiting during these seconds, so the call is
        // already due when the catch succeeds.
        play.Pass(6);
        play.Player.Pets.CatchSystem.TryCatch(new(wild.Model, play.Player, 3, 100000, "mur_tools_murdice_1", 0), null, out var chance);
        // A failed throw would make the rest meaningless, so the result is checked before the
        // notice is awaited.
        Assert.Equal(CatchResult.Success, chance.Result);

        // The call must still be silent 2.8 seconds after the notice appeared, and come within the
        // next 6.
        play.Until(() => play.Shows("ui_pet_caught".ToLocalized()), 10).Pass(2.8);
        Assert.False(play.BattleUi.ConversationController.IsActive);
        play.Until(() => play.BattleUi.ConversationController.IsActive, 6);
    }

    /// <summary>Who stops for a moment on the way, or between two trees, still has a finger on a key.</summary>
    [Fact]
    public void NobodyCallsWhoeverIsOnTheWay()
    {
        using var play = PlaySession.AtHome().InTheOpen().ClearPlot();
        play.Game.Scope.Enter();
        var quest = play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t1_furclue", replaceExisting: true)!;
        var call = quest.GetSubjects<FinishConversationObjective>().First();
        quest.Subjects.TakeWhile(step => step != call).ToList().ForEach(static step => step.SetComplete());

        // Twelve rounds of 1 second walking and half a second standing make 18 seconds. W and S
        // take turns, so the player stays near the same spot, and the short stops must not be
        // enough for a call.
        for (var turn = 0; turn < 12; turn++)
            Assert.False(play.Hold(turn % 2 == 0 ? Key.W : Key.S, 1).Pass(0.5).BattleUi.ConversationController.IsActive);
        play.Until(() => play.BattleUi.ConversationController.IsActive, 12);
    }

    [Fact]
    public void AnOpeningThatWasClosedDoesNotComeBackWithTheNextPlace()
    {
        using var play = PlaySession.AtHome();
        play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t2_eggs", replaceExisting: true);
        var talks = play.BattleUi.ConversationController;

        play.Until(() => talks.IsActive, 20).Press(Key.Escape).Pass(1);
        play.Travel("home_to_field");
        // Escape has dismissed the opening for good, unlike the call of a conversation step, which
        // comes again. The new place must stay silent for 12 seconds.
        for (var second = 0; second < 12; second++)
            Assert.False(play.Pass(1).BattleUi.ConversationController.IsActive);
    }

    /// <summary>Whoever is on the way hasn't been called yet, and may come by the speaker.</summary>
    [Fact]
    public void AnOpeningThatThePlayerHasAskedForIsNotHeardAgain()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t1_obstacle", replaceExisting: true);
        var talks = play.BattleUi.ConversationController;
        // Four seconds on the move keep the opening from starting by itself, so the player can
        // hear it first in another way.
        for (var turn = 0; turn < 4; turn++)
            play.Hold(turn % 2 == 0 ? Key.W : Key.S, 1);
        Assert.False(talks.IsActive);

        // Shown directly, as if the player had asked for it. Once it has been heard like this, the
        // 20 seconds below must not bring it a second time.
        talks.Show("mur_quest_story_t1_obstacle_opening");
        while (play.Pass(0.5).BattleUi.ConversationController.IsActive)
            play.Press(Key.E);
        for (var second = 0; second < 20; second++)
            Assert.False(play.Pass(1).BattleUi.ConversationController.IsActive);
    }

    [Fact]
    public void NobodySpeaksOfHalfABridgeOnceItIsWhole()
    {
        using var play = PlaySession.AtHome().Travel("home_to_field");
        var quest = play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t1_footbridge", replaceExisting: true)!;
        // With the bridge step done, the words about the unfinished bridge no longer fit and must
        // stay away although they were never said.
        quest.GetSubject("mur_quest_story_t1_footbridge_subject_bridge")!.SetComplete();
        for (var second = 0; second < 15; second++)
            Assert.False(play.Pass(1).Shows("quest_story_t1_footbridge_word_1".ToLocalized()));
    }

    [Fact]
    public void TheLineLeadsOverTheNewBridgeBeforeAnybodyIsSentHome()
    {
        using var play = PlaySession.AtHome().Travel("home_to_field");
        var location = play.Battle.Location;
        var bridge = location.Buildings.Values.Single(static each => each.Description.Id == "mur_construction_region_1_field_bridge");
        // Each upgrade returns the building of the next tier, so the variable has to be set again
        // or the condition would go on reading the old tier. The loop ends at the tier that has no
        // next one.
        while (bridge.Description.NextTier is not null)
            bridge = location.BuilderWriter.UpgradeBuilding(bridge, skipConstructionTime: true);
        const string Steps = "mur_quest_story_t1_footbridge_subject_";
        var quest = play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t1_footbridge", replaceExisting: true)!;
        foreach (var done in (string[])["bridge", "species", "seeds"])
            quest.GetSubject(Steps + done)!.SetComplete();
        var (islet, home) = (quest.GetSubject(Steps + "islet")!, quest.GetSubject(Steps + "home")!);

        play.PutAt(new Vector3(38, 0, -22)).Until(() => play.BattleUi.TutorialUi.Compass.IsShown, 20).Picture("islet_line");
        // The way home must not be open while the islet is still to be visited.
        Assert.False(home.IsActive);
        // Steers towards the first point of the compass line and reads it anew each time, because
        // the line changes on the way. 60 steps of 0.2 seconds give the player 12 seconds at most.
        for (var step = 0; step < 60 && !islet.IsComplete; step++)
            play.Steer(play.WayTo(play.BattleUi.TutorialUi.Compass.Way[0])).Pass(0.2);
        // A zero direction stops the player, who would otherwise keep walking.
        play.Steer(Vector3.Zero).Picture("islet");
        Assert.True(home.IsActive);
    }

    [Fact]
    public void WhoeverWentHomeBeforeTheIsletWasAskedForIsNotSentBack()
    {
        using var play = PlaySession.AtHome().InTheOpen();
        const string Steps = "mur_quest_story_t1_footbridge_subject_";
        var quest = play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t1_footbridge", replaceExisting: true)!;
        foreach (var done in (string[])["bridge", "species", "seeds", "home"])
            quest.GetSubject(Steps + done)!.SetComplete();
        // The islet is the only one of these steps that wasn't completed by hand. It has to
        // complete by itself, or the player would be sent back over the bridge.
        play.Until(() => quest.GetSubject(Steps + "islet")!.IsComplete, 10);
    }

    [Fact]
    public void WhatIsSaidInPassingStopsNobodyAndIsSaidOnce()
    {
        using var play = PlaySession.AtHome().InTheOpen().ClearPlot();
        play.Game.Scope.Enter();
        play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t1_rounds", replaceExisting: true);
        foreach (var line in (string[])["quest_story_t1_rounds_word_1", "quest_story_t1_rounds_word_2"])
        {
            play.Until(() => play.Shows(line.ToLocalized()), 60).Pass(0.5).Picture(line);
            var start = play.Character.Position;
            // The player must be able to walk while the line is shown, which a conversation would
            // prevent. So the position has to change and the controller has to stay inactive.
            Assert.NotEqual(start, play.Hold(Key.W, 0.5).Character.Position);
            Assert.False(play.BattleUi.ConversationController.IsActive);
            // Each line must vanish before the next is awaited, so the two are checked one after
            // the other.
            play.Until(() => !play.Shows(line.ToLocalized()), 12);
        }

        for (var second = 0; second < 12; second++)
            Assert.False(play.Pass(1).Shows("quest_story_t1_rounds_word_1".ToLocalized()));
    }

    [Fact]
    public void WhoeverClosesAWindowHasAMomentBeforeTheCall()
    {
        using var play = PlaySession.AtHome();
        play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t2_eggs", replaceExisting: true);
        var talks = play.BattleUi.ConversationController;

        // The window stays open for 12 seconds, so the call is probably due when it closes. Even
        // so, one second after Escape it must not have come yet.
        play.Press(Key.Tab).Pass(12).Press(Key.Escape).Pass(1);
        Assert.False(talks.IsActive);
        play.Until(() => talks.IsActive, 10);
    }

    [Fact]
    public void TheNoonIsTurnedDownWhileSomebodySpeaksOfIt()
    {
        using var play = PlaySession.AtHome(static world => world.SetStoryLevel(21)).Travel("field_to_forest");
        var quest = play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t2_technologia", replaceExisting: true)!;
        var call = quest.GetSubjects<FinishConversationObjective>().First();
        var talks = play.BattleUi.ConversationController;
        // Steps are chosen by their group and not by their place in the list, so those that share
        // the call's group stay open.
        quest.Subjects.Where(step => step.Description.Group < call.Description.Group).ToList().ForEach(static step => step.SetComplete());

        // Whoever has caught the owl isn't told of it any more. A murvel that strolls past keeps the caller waiting.
        play.Until(() => talks.IsActive, 120).Pass(3).Picture("noon_turned_down");
        Assert.Equal("mur_quest_story_t2_technologia_conversation_1", talks.Current?.Id);
        // The talk must be running with its step still open, as the sky is meant to change during
        // the words and not after them.
        Assert.Equal((true, false), (talks.IsActive, call.IsComplete));
        Assert.Contains(play.All<PetCatStoryController>(), static story => story.View.Id == "sky_noon_dusk");
    }

    [Fact]
    public void LeavesFlyWhileSomebodySpeaksOfThem()
    {
        using var play = PlaySession.AtHome(static world => world.SetStoryLevel(41)).Travel("forest_to_foothill");
        var quest = play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t3_leaffall", replaceExisting: true)!;
        var call = quest.GetSubjects<FinishConversationObjective>().First();
        quest.Subjects.Where(step => step.Description.Group < call.Description.Group).ToList().ForEach(static step => step.SetComplete());

        var talks = play.BattleUi.ConversationController;
        // The first conversation is closed with Escape, and then the one with this id is awaited.
        // The effect has to appear within a second of it. The name is compared by case, so only
        // lower-case leaves match.
        play.Until(() => talks.IsActive, 30).Press(Key.Escape).Until(() => talks.Current?.Id == "mur_quest_story_t3_leaffall_conversation_1", 60)
            .Until(() => play.All<FxObject>().Exists(static fx => fx.Owner.Name.Contains("leaves", StringComparison.Ordinal)), 1).Pass(0.7).Picture("leaves_fly");
    }
}
