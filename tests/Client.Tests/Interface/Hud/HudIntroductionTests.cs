using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Platform.Objects;

namespace Murvel.Client.Tests.Interface;

public class HudIntroductionTests
{
    [Fact]
    public void AButtonComesWhenItIsFirstOfUseWithALineAndStays()
    {
        using var play = PlaySession.AtHome(options: new() { Tutorial = true });
        Component[] later = [play.Hud.AutoUseController, play.Hud.SneakController, play.Hud.CodexHudButtonController, play.Hud.PetConsoleHudButton];
        Assert.DoesNotContain(later, IsSeen);

        for (var i = 0; i < 12; i++)
            play.World.WorldEventBus.SendGather(play.Character, "tree_1", new StaticResourceRewardResult("", "", 1));
        play.Until(() => play.Shows("tutorial_new_auto".ToLocalized()), 60).Picture("hud_new_button");
        Assert.Equal([play.Hud.AutoUseController], later.Where(IsSeen));
        play.Until(() => !play.Shows("tutorial_new_auto".ToLocalized()));

        play.Restart().Pass(1);
        Assert.True(IsSeen(play.Hud.AutoUseController));
        Assert.False(IsSeen(play.Hud.SneakController));
    }

    private static bool IsSeen(Component part) => part.Owner.ActiveInTree;
}
