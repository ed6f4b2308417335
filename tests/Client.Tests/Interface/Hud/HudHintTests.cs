using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Client.Story;
using Murvel.Platform.Input;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Interface;

public sealed class HudHintTests
{
    [Fact]
    public void KeysReachTheTooltipsOfTheHud()
    {
        using var play = PlaySession.InMidGame();
        var tooltips = play.Game.UiManager.TooltipsController;
        var things = play.All<TooltipSelectable>().FindAll(static thing => ((Rect)thing.Transform).Size.X > 0);
        Assert.Contains(things, thing => thing.Owner == play.Hud.WeatherHudButtonController.Owner);
        Assert.Contains(things, static thing => thing.Owner.Name == "playerLevel");

        play.Press(Key.H).Frames(2);
        foreach (var thing in things)
        {
            Assert.Equal(NavigationMode.Automatic, thing.Navigation);
            play.Stage.Ui.Select(thing.Owner);
            play.Frames(2).Picture($"hud_tooltip_{things.IndexOf(thing)}");
            Assert.True(tooltips.Shown is not null, thing.Owner.Path);
        }

        play.Press(Key.Escape).Frames(2);
        Assert.Null(tooltips.Shown);

        // The mouse still opens and closes them.
        play.Click("playerLevel").Pass(0.4);
        Assert.NotNull(tooltips.Shown);
        play.Click("playerLevel").Frames(2);
        Assert.Null(tooltips.Shown);
    }

    [Fact]
    public void AConversationTellsHowToGoOnOnlyToOneWhoWaits()
    {
        using var play = PlaySession.InMidGame();
        var talk = play.BattleUi.ConversationController;
        talk.Show(play.References.Conversations.Values.First(static each => each.Lines.Count > 2).Id);
        var hint = "next_conversation".ToLocalized();

        Assert.False(play.Pass(0.8).Shows(hint));
        Assert.True(play.Pass(2).Picture("conversation_hint").Shows(hint));
        Assert.False(play.Press(Key.E).Frames(2).Shows(hint));
        Assert.Equal(1, talk.Step);
    }

    [Fact]
    public void AHintInAWindowLeavesFreeWhatItPointsAt()
    {
        using var play = PlaySession.InMidGame();
        var cross = play.OpenBackpack().All<Button>().Find(static button => button.Owner.Name == "closeButton")!;
        var bubble = TutorialUiText.Create(play.Game)!;

        bubble.Show(show: true, TextPosition.Top, (Rect)cross.Transform, "ui_workbench_status_no_ingredients");
        play.Pass(0.6).Picture("hint_at_the_cross");

        Assert.True(bubble.IsSeen);
        Assert.True(((Rect)bubble.Owner.Down<Text>()[0].Transform).ScreenArea().Clip(((Rect)cross.Transform).ScreenArea()).IsEmpty);
    }

    [Fact]
    public void AHintLeavesTheNewsOfANewLevelFree()
    {
        using var play = PlaySession.InMidGame();
        var bubble = TutorialUiText.Create(play.Game)!;
        bubble.Show(show: true, TextPosition.Top, (Rect)play.Hud.AttackController.Transform, "tutorial_attack");

        play.Pass(0.6).Character.SetLevel(play.Character.Level + 1);

        var news = (Rect)play.Pass(0.6).Picture("hint_beside_level").All<LevelUpPanelController>().Single().Transform;
        Assert.True(((Rect)bubble.Owner.Down<Text>()[0].Transform).ScreenArea().Clip(news.ScreenArea()).IsEmpty);
    }

    [Fact]
    public void AWindowShowsTheHealthThatItsHudWouldShow()
    {
        using var play = PlaySession.InMidGame();
        var health = play.Character.Stats.Health;
        var label = play.OpenBackpack().All<HostHealthView>().Single().Owner.Down<Text>().Single();
        var healthy = label.Color;

        health.Set(10);
        var low = label.Color;
        Assert.Equal(("10", true), (label.Value, low != healthy));

        health.Set(12);
        Assert.NotEqual(low, label.Color);
        play.Pass(0.6);
        Assert.Equal(low, label.Color);
    }
}
