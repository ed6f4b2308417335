/*
 * Covers asking a character at the fair questions: the dialog, the daily allowance and a service
 * that fails. The helpers find her by a tag, open the dialog with a key and read the counter as
 * the player sees it. The tests compare that counter with the count in the model, where only
 * answered questions are added. They wait for the limits to arrive before talking to her.
 */
using Murvel.Client.Characters;
using Murvel.Client.Company;
using Murvel.Client.Interface;
using Murvel.Platform.Input;
using Murvel.Platform.Ui;
using Murvel.Playing;

namespace Murvel.Client.Tests.Company;

public sealed class QuestionTests
{
    [Fact]
    public void MissQuillLooksItUpWhileTheCameraWatches()
    {
        using var play = PlaySession.AtHome().Travel("home_to_fair");
        var model = play.Player.AIChat;
        // The allowance arrives some time after the journey, so the test waits for the full 30.
        play.Until(() => QuestionsLeft(play) == Left(30));

        var quill = FindQuill(play);
        Assert.Equal("common_quest_exclamation", quill.CharacterMarker.CurrentMarkerId);
        play.StandAt(quill).Pass(1).Picture("quill");
        Ask(play, quill);
        Assert.True(play.Shows("Ask me about a thing"));
        // While the dialog is open the camera leaves the player, and closing it must give the
        // camera back.
        Assert.False(play.Battle.CameraSystemController.FollowCharacter);
        play.Picture("question");

        play.Type("What is the fair?").Press(Key.Enter).Until(() => play.Shows("Held every year."));
        play.Pass(0.3).Picture("answer");
        Assert.Equal(Left(29), QuestionsLeft(play));

        // A question of blanks isn't sent, so the count stays at 1.
        play.Click("askButton").Type(" ").Press(Key.Enter);
        Assert.Equal(1, model.Limits!.DailyAmount);
        play.Type("What is wariness?").Press(Key.Enter).Until(() => play.Shows("How hard a murvel is to catch"));
        // The key E leads from an answer to the next question, just as the button does.
        play.Pass(0.3).Press(Key.E).Pass(0.3).Type("Who is Clive?").Press(Key.Enter).Until(() => play.Shows("An icicle"));
        Assert.Equal(3, model.Limits!.DailyAmount);
        play.Click("close").Pass(0.5);
        Assert.Null(play.TopWindow);
        // Three questions were answered, and 30 less 3 leaves 27.
        Assert.Equal(Left(27), QuestionsLeft(play));
        Assert.True(play.Battle.CameraSystemController.FollowCharacter);
    }

    /// <summary>Long answers are read in pages, and the last question of the day ends the talk until the next one.</summary>
    [Fact]
    public void TheQuestionsOfADayAreUsedUp()
    {
        using var play = PlaySession.AtHome(options: new()
        {
            Settings = static settings => settings with { Development = settings.Development with { TestQuestions = true } },
        }).Travel("home_to_fair");
        var (model, quill) = (play.Player.AIChat, FindQuill(play));
        play.Until(() => model.Limits is not null);
        Ask(play, quill);
        for (var question = 1; question <= MockAIChatManager.MockDailyLimit; question++)
        {
            play.Type("Will it rain?").Press(Key.Enter).Until(() => model.Limits!.DailyAmount == question).Pass(0.5);
            Assert.True(play.Shows("Lorem ipsum"));
            // After the last question the dialog offers its inactive button instead, so the model
            // is asked which of the two to click.
            play.Click(model.IsRequestLimit() ? "askInactiveButton" : "askButton").Pass(0.3);
        }

        Assert.True(play.Shows("That's all for today"));
        Assert.Null(quill.CharacterMarker.CurrentMarkerId);
        // Once a mock day has gone by, the count must be back at 0 and the input open again.
        play.Picture("questions_used_up").Click("close").Pass(MockAIChatManager.MockDay);
        Assert.Equal(0, model.Limits!.DailyAmount);
        Ask(play, quill);
        Assert.True(play.Find("inputField").Get<InputField>()!.IsInteractable);
    }

    /// <summary>The service at that address doesn't answer.</summary>
    [Fact]
    public void AQuestionWithoutAnAnswerCanBeAskedAgain()
    {
        using var play = PlaySession.AtHome(options: new()
        {
            Server = static server => server with { Answers = new Uri("http://127.0.0.1:1") },
        }).Travel("home_to_fair");
        play.Until(() => play.Player.AIChat.Limits is not null);
        Ask(play, FindQuill(play));
        // The failure is shown to the player, the input stays usable, and the question isn't taken
        // off the allowance.
        play.Type("Will it rain?").Press(Key.Enter).UntilDone(() => play.Shows("That page is stuck"));
        Assert.True(play.Find("inputField").Get<InputField>()!.IsInteractable);
        Assert.Equal(0, play.Player.AIChat.Limits!.DailyAmount);
    }

    /// <summary>
    /// Reads the first text under a counter that is visible now, and gives null if none is, so a
    /// wait can poll it before the counter appears.
    /// </summary>
    private static string? QuestionsLeft(PlaySession play) =>
        play.All<AIChatLimitsController>().Find(static shown => shown.Owner.ActiveInTree)?.Owner.Down<Text>()[0].Value;

    /// <summary>
    /// Builds the expected text from the same localised entry, so the tests don't depend on its
    /// wording.
    /// </summary>
    private static string Left(int questions) => "brk2_bk_day_23_request_limit_counter".ToLocalized(questions);

    private static GameCharacterController FindQuill(PlaySession play) =>
        play.Nearest<GameCharacterController>(static one => one.ControllerTag == "ai_chat");

    private static void Ask(PlaySession play, GameCharacterController quill) =>
        play.StandAt(quill).Press(Key.E).Until(() => play.TopWindow is AIChatQuestionDialogController).Pass(1);
}
