/*
 * Checks the conversations that reach the player without anybody standing there: when they are
 * heard, when they count as heard, and when they are left out. Most tests start a quest, let
 * ConversationController begin a conversation, and then look at the text on the screen or at
 * GetUnheardLine, which gives null when nothing is left to say. Quest steps are completed
 * directly, so that a conversation meets its quest in just the state that matters.
 */
using Murvel.Client.Interface;
using Murvel.Model.Story;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;

namespace Murvel.Client.Tests.Story;

public sealed class WirelessTests
{
    [Fact]
    public void MrsFairlyCallsWhereverThePlayerIs()
    {
        using var play = PlaySession.AtHome();
        play.Travel("home_to_field");
        // Takes the steps that name no location and whose conversation names that very step in
        // return. A conversation that is tied to another step is left out, as hearing it needn't
        // complete this one.
        var calls = (from quest in play.References.Quests.Values
                     from step in quest.Subjects
                     where step.Objective is FinishConversationObjective { LocationIds.Count: 0 } talk
                         && play.References.Conversations[talk.ConversationId].QuestSubjectId == step.Id
                     select (QuestId: quest.Id, StepId: step.Id)).ToList();
        // Without this the loop would pass with nothing to check if the data no longer held such a
        // step.
        Assert.NotEmpty(calls);

        foreach (var (questId, stepId) in calls)
        {
            var quest = play.World.QuestSystem.TryCreateAndAddQuest(questId, replaceExisting: true)!;
            var step = quest.GetSubject(stepId)!;
            while (!step.IsActive)
                quest.Subjects.First(static before => before is { IsActive: true, IsComplete: false }).SetComplete();

            // A quest that ended with the last call may begin the next one, whose opening comes first.
            for (var talk = 0; talk < 3 && !step.IsComplete; talk++)
            {
                // Waits for either, since the step may be complete without another conversation
                // opening. In that case the loop below ends after its first half second.
                play.Until(() => step.IsComplete || play.BattleUi.ConversationController.IsActive, what: stepId);
                while (play.Pass(0.5).BattleUi.ConversationController.IsActive)
                    play.Press(Key.E);
            }
            Assert.True(step.IsComplete, stepId);
        }
    }

    [Fact]
    public void ACallIsOverForItsQuestOnlyOnceItIsHeard()
    {
        using var play = PlaySession.AtHome();
        // Stands in the way of the call: as long as it exists, five seconds pass without the
        // conversation being complete. Destroying it is all that the test does to let the call
        // through.
        var other = new SceneObject(play.Stage, "other").Add<Announcement>();
        var quest = play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_tutorial_t1_incubator_2", replaceExisting: true)!;
        var call = quest.GetSubjects<FinishConversationObjective>().First();
        // Completes what comes before the call but not the call itself, which has to be completed
        // by being heard.
        quest.Subjects.TakeWhile(step => step != call).ToList().ForEach(static step => step.SetComplete());
        Assert.False(play.Pass(5).World.Conversations.IsComplete(quest.Id + "_conversation_1"));

        other.Owner.Destroy();
        play.Until(() => play.Shows("quest_tutorial_t1_incubator_2_conversation_1_1".ToLocalized()), 5);
        Assert.True(call.IsComplete);
    }

    [Fact]
    public void WhatIsSaidInPassingStopsNobodyAndIsHeardToItsEnd()
    {
        using var play = PlaySession.AtHome();
        var talk = play.References.Conversations["mur_quest_tutorial_t1_incubator_2_conversation_1"];
        var (first, second) = (talk.Lines[0].LocalizationId.ToLocalized(), talk.Lines[1].LocalizationId.ToLocalized());
        // Noted before the talk begins, so that the later comparison shows the player walking
        // while the first line is on the screen.
        var from = play.Pass(1).Character.Position;
        play.BattleUi.ConversationController.Begin(talk.Id);

        play.Until(() => play.Shows(first), 3);
        play.Hold(Key.S, 0.5).Picture("wireless");
        Assert.NotEqual(from, play.Character.Position);

        // A window cuts it short, so the rest of it comes after that.
        play.Pass(2.5).Press(Key.Tab).Pass(6).Press(Key.Escape);
        // The first line has to be on the screen after the window is closed, and the second after
        // it, so the cut doesn't skip anything.
        play.Until(() => play.Shows(first), 5);
        play.Until(() => play.Shows(second), 4.5);
        // The three seconds more leave time for a line to come back, which the last check would
        // then catch.
        play.Until(() => !play.Shows(second), 10).Pass(3);
        Assert.False(play.Shows(first) || play.Shows(second));
    }

    [Fact]
    public void WhoeverSpeaksAfterALineThatWasLeftBehindIsHeard()
    {
        using var play = PlaySession.AtHome();
        var quest = play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t2_murcorp", replaceExisting: false)!;
        play.BattleUi.ConversationController.Begin(quest.Id + "_opening");
        play.Until(() => play.Shows("quest_story_t2_murcorp_opening_1".ToLocalized()), 5);

        quest.Cancel(expire: false);
        // Cancelling has to clear the waiting line at once, before charge_packed begins. A line
        // left over here could hold up the one that follows.
        Assert.Null(play.World.Conversations.GetUnheardLine());
        play.BattleUi.ConversationController.Begin("charge_packed");

        play.Until(() => play.Shows("charge_packed_1".ToLocalized()), 15);
    }

    /// <summary>Whoever is quicker than the one who speaks isn't told of what is done.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnOpeningIsLeftOutOnceItsQuestGoesOn(bool isOver)
    {
        using var play = PlaySession.AtHome();
        var quest = play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t2_murcorp", replaceExisting: false)!;
        play.BattleUi.ConversationController.Begin(quest.Id + "_opening");
        var talk = quest.GetSubjects<FinishConversationObjective>().First();
        // Makes sure that a line is waiting, or the null at the end would prove nothing.
        Assert.NotNull(play.World.Conversations.GetUnheardLine());

        // Two ways past the opening: the quest is cancelled, or its steps are completed up to and
        // including its first conversation. TakeWhile stops before that step, so it is appended.
        if (isOver)
            quest.Cancel(expire: false);
        else
            quest.Subjects.TakeWhile(step => step != talk).Append(talk).ToList().ForEach(static step => step.SetComplete());

        Assert.Null(play.World.Conversations.GetUnheardLine());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void NobodyIsAskedToCarryAChargeGentlyThatHasBeenSet(bool isSet)
    {
        using var play = PlaySession.AtHome();
        var quest = play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t1_bombparts", replaceExisting: true)!;
        // With isSet every step is completed. Without it the step ending in _bomb stays open, and
        // only then may charge_packed be heard within the 25 seconds below.
        foreach (var step in quest.Subjects.Where(step => isSet || !step.Description.Id.EndsWith("_bomb", StringComparison.Ordinal)).ToList())
            step.SetComplete();

        Assert.Equal(!isSet, play.Pass(25).World.Conversations.IsComplete("charge_packed"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void NobodyIsToldHowToCatchWhoHasAMurvel(bool hasMurvel)
    {
        using var play = PlaySession.AtHome(test =>
        {
            // The pet is given before play begins, so it is there when the opening chooses its
            // lines.
            if (hasMurvel)
                test.GivePet("cat_1");
        });
        play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t1_preparing", replaceExisting: true);
        play.BattleUi.ConversationController.Begin("mur_quest_story_t1_preparing_opening");
        // Marks one line of the opening as heard. What is left after it tells the cases apart:
        // nothing for whoever has cat_1, a further line for whoever has no pet.
        play.World.Conversations.SetLineHeard();

        Assert.Equal(hasMurvel, play.World.Conversations.GetUnheardLine() is null);
    }
    [Fact]
    public void WhoeverLeavesBeforeTheirQuestIsExplainedHearsItNextTime()
    {
        using var play = PlaySession.AtHome();
        var quest = play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t2_murcorp", replaceExisting: true)!;
        // Puts the opening back to unheard while its quest goes on, as if the player had left too
        // early. After the restart the test begins no conversation, so the game has to bring it up
        // by itself.
        play.Pass(1).World.Conversations.Reset(quest.Id + "_opening");

        play.Restart().Until(() => play.World.Conversations.IsComplete(quest.Id + "_opening"), 5);
    }
}
