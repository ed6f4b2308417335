using Murvel.Client.Characters;
using Murvel.Client.Company;
using Murvel.Platform.Input;
using Murvel.Playing;

namespace Murvel.Client.Tests.Company;

public sealed class QuestionTests
{
    [Fact]
    public void MissQuillLooksItUpWhileTheCameraWatches()
    {
        using var play = PlaySession.AtHome().Travel("home_to_fair");
        var model = play.Player.AIChat;
        play.Until(() => model.Limits is not null);
        Assert.True(play.Shows("Questions left: 10 of 10"));

        play.StandAt(play.Nearest<GameCharacterController>(static one => one.ControllerTag == "ai_chat")).Press(Key.E);
        play.Until(() => play.TopWindow is AIChatQuestionDialogController).Pass(1);
        Assert.True(play.Shows("Ask me about a thing"));
        Assert.False(play.Battle.CameraSystemController.FollowCharacter);
        play.Picture("question");

        play.Type("What is the fair?").Press(Key.Enter).Until(() => play.Shows("Held every year."));
        play.Pass(0.3).Picture("answer");
        Assert.True(play.Shows("Questions left: 9 of 10"));

        play.Click("askButton").Type(" ").Press(Key.Enter);
        Assert.Equal(1, model.Limits!.DailyAmount);
        play.Click("close").Pass(0.5);
        Assert.Null(play.TopWindow);
        Assert.True(play.Battle.CameraSystemController.FollowCharacter);
    }
}
