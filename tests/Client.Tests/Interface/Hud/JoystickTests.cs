/*
 * Drives the walk with held keys in a running play session and reads the outcome from the
 * character's position and from Movement.Direction, which is null while no key moves it.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Platform.Input;

namespace Murvel.Client.Tests.Interface;

public class JoystickTests
{
    [Fact]
    public void UpOnTheScreenWalksAwayFromTheCameraUntilTheKeyIsLetGo()
    {
        using var play = PlaySession.AtHome();
        var start = play.Pass(1).Picture("hud_new").Character.Position;

        play.Hold(Key.W, 0.5).Pass(0.5);

        // Height is dropped and both vectors are normalized, so slope and speed do not count; a
        // gap under 0.1 allows about six degrees.
        var way = Vector3.Normalize((play.Character.Position - start) with { Y = 0 });
        Assert.True(Vector3.Distance(way, Vector3.Normalize(new Vector3(1, 0, 1))) < 0.1f, $"{way}");
        Assert.Null(play.Character.Movement.Direction);
    }

    [Fact]
    public void AWindowStopsTheWalk()
    {
        using var play = PlaySession.InMidGame();
        play.Pass(1).Picture("hud_mid").Down(Key.D).Pass(0.3).Press(Key.O).Frames(2);

        play.Window<SettingsDialog>();
        Assert.Null(play.Character.Movement.Direction);
        // D is let go before the window closes, so the last check shows that closing it does not
        // revive the walk.
        play.Up(Key.D).Press(Key.Escape).Frames(2);
        Assert.Null(play.Character.Movement.Direction);
    }

    [Fact]
    public void AfterATeleportAHeldKeyRestsUntilItIsPressedAgain()
    {
        using var play = PlaySession.AtHome();
        play.Down(Key.W).Pass(0.2);

        play.BattleUi.DpadController.Supress();
        Assert.Null(play.Frames(3).Character.Movement.Direction);
        Assert.NotNull(play.Up(Key.W).Frames(2).Down(Key.W).Frames(2).Character.Movement.Direction);
    }
}
