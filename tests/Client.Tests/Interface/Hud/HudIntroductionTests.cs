using Murvel.Client.Interface;
using Murvel.Client.Pets;
using Murvel.Client.Story;
using Murvel.Model.Core;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Interface;

public class HudIntroductionTests
{
    [Fact]
    public void AButtonComesWhenItIsFirstOfUseWithALineAndStays()
    {
        using var play = PlaySession.AtHome(options: new() { Tutorial = true });
        Component[] later = [play.Hud.AutoUseController, play.Hud.SneakController, play.Hud.CodexHudButtonController, play.Hud.PetConsoleHudButton];
        Assert.DoesNotContain(later, IsSeen);
        Assert.IsType<CodexBookDialog>(play.Pass(2).Press(Key.J).Pass(0.8).TopWindow);
        play.Press(Key.Escape).Pass(1);

        for (var i = 0; i < 150; i++)
            play.World.WorldEventBus.SendGather(play.Character, "tree_1", new StaticResourceRewardResult("", "", 1));
        play.Until(() => play.Shows("tutorial_new_auto".ToLocalized()), 60).Picture("hud_new_button");
        Assert.Equal([play.Hud.AutoUseController], later.Where(IsSeen));
        play.Until(() => !play.Shows("tutorial_new_auto".ToLocalized()));

        play.Restart().Pass(1);
        Assert.True(IsSeen(play.Hud.AutoUseController));
        Assert.False(IsSeen(play.Hud.SneakController));
    }

    [Fact]
    public void ALineKeepsOffTheMinimapAndTheOtherButtons()
    {
        using var play = PlaySession.AtHome(options: new() { Tutorial = true }).Travel("home_to_field");
        play.Until(() => play.Shows("tutorial_new_zoom".ToLocalized()), 90).Frames(2).Picture("hud_zoom_line");

        var line = play.Game.UiManager.TutorialHighlightRoot.Down<TutorialUiText>().Single(static bubble => bubble.IsSeen);
        var words = ((Rect)line.Owner.Down<Text>().Single().Owner.Parent!.Transform).ScreenArea();
        Component[] others = [play.Hud.MinimapController, play.Hud.WeatherHudButtonController, .. play.All<SettingsController>()];
        Assert.DoesNotContain(others, other => !((Rect)other.Transform).ScreenArea().Clip(words).IsEmpty);
    }

    private static bool IsSeen(Component part) => part.Owner.ActiveInTree;
}
