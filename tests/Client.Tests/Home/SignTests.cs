/*
 * Moves the player around a feeder so that its floating signs would fall under the fixed HUD, then
 * checks on screen that they have come out. Both tests ask the UI manager's Edges whether the
 * sign's screen area is free.
 */
using System.Numerics;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Home;

public sealed class SignTests
{
    [Fact]
    public void AWorkbenchsSignComesOutFromUnderTheHud()
    {
        using var play = PlaySession.InMidGame().InTheOpen().ClearPlot();
        var feeder = play.All<FeederBuildingController>().Single();
        // 0.46 of a full turn puts the player about 1.5 along X and -5.7 along Z from the feeder.
        var (sin, cos) = MathF.SinCos(0.46f * MathF.Tau);
        play.PutAt(feeder.Transform.Position + 5.9f * new Vector3(sin, 0, cos)).Pass(0.7).Picture("sign_at_the_edge");

        var area = ((Rect)play.All<FeederHudPanelController>().Single().Transform).ScreenArea();
        var place = play.BattleUi.MainCamera.WorldToScreen(feeder.Origin.Position + feeder.HudOffset * Vector3.UnitY);
        Assert.True(play.Game.UiManager.Edges.IsFree(area, withReserved: false));
        // Guards the check above: a sign still hanging straight over its building would pass it
        // without having had to move.
        Assert.True(area.Center.Y < place.Y + 30 || MathF.Abs(area.Center.X - place.X) > 10, "The HUD is elsewhere: the sign had no need to move.");
    }
    [Fact]
    public void ALongNoticeComesOutFromUnderTheHudWhereverItsBuildingStands()
    {
        using var play = PlaySession.InMidGame().InTheOpen().ClearPlot();
        var feeder = play.All<FeederBuildingController>().Single();
        // Steps of 0.3 give 21 directions around the feeder.
        for (var angle = 0f; angle < MathF.Tau; angle += 0.3f)
        {
            play.PutAt(feeder.Transform.Position + 6.5f * new Vector3(MathF.Sin(angle), 0, MathF.Cos(angle))).Pass(0.5);
            feeder.ShowNotify("Field Bridge Level 2: comes on page 19 of the Ship's Log", NotifyHudType.Bad);
            // Single also demands that the notice from the previous direction is gone.
            var line = play.Pass(0.4).All<FollowNotifyHudController>().Single().Owner.FindChildrenByName("line").Single();
            Assert.True(play.Game.UiManager.Edges.IsFree(((Rect)line.Transform).ScreenArea(), withReserved: false), $"{angle}");
        }
    }
}
