/*
 * Checks by their alpha which of two signs on the HUD's canvas are seen while they overlap, stand
 * apart, or lie under the health panel.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Interface;

public sealed class WorldSignTests
{
    [Fact]
    public void OfSignsOnEachOtherOneIsSeenAndNoneUnderTheHud()
    {
        using var play = PlaySession.AtHome();
        var middle = play.Stage.Screen.Size / 2;
        // The second sign is only 60 across and 20 along y from the first, so they overlap. Moving
        // it by another 60 along y parts them.
        var (near, far) = (Sign(middle + new Vector2(0, 100)), Sign(middle + new Vector2(60, 120)));
        Assert.Equal((true, false), Seen());

        far.Transform.Position += new Vector3(0, 60, 0);
        Assert.Equal((true, true), Seen());

        near.Transform.Position = new Vector3(((Rect)play.Hud.HealthController.Transform).ScreenArea().Center, 0);
        Assert.Equal((false, true), Seen());

        WorldSign Sign(Vector2 place)
        {
            var sign = new SceneObject(play.Stage, "Sign", new Rect());
            sign.Attach(play.BattleUi.HudCanvas.Owner);
            sign.Transform.Position = new Vector3(place, 0);
            return sign.Add<WorldSign>();
        }

        (bool, bool) Seen()
        {
            // Signs get half a second to fade before their alpha is read.
            play.Pass(0.5);
            return (near.Get<CanvasGroup>()!.Alpha > 0, far.Get<CanvasGroup>()!.Alpha > 0);
        }
    }
}
