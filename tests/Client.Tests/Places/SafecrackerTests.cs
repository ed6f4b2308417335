/*
 * Pays for cracking a safe in both ways, by waiting and at once with donuts, and checks the price,
 * the state and the closing of the window. AtTheBench brings up the dialog and Pay presses a
 * button in it.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Platform.Input;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Places;

public sealed class SafecrackerTests
{
    [Fact]
    public void TheSlowWayCountsDownAndClosesTheWindow()
    {
        using var play = AtTheBench();
        var donuts = play.Player.Donut.Amount;
        var safe = play.World.Safecracker;

        Pay(play.Picture("safe"), "crackButton").Pass(2).Picture("safe-cracking");
        Assert.True(safe.IsSafeCracking);
        Assert.Equal(donuts - safe.Description.SlowUnlockPrice.Price, play.Player.Donut.Amount);

        // The extra 1.1 seconds give the open dialog time to notice that the skipped time is over.
        play.Skip(safe.Description.UnlockTime).Pass(1.1);
        Assert.Null(play.TopWindow);
    }

    [Fact]
    public void TheFastWayCostsWhatItsButtonSays()
    {
        using var play = AtTheBench();
        var donuts = play.Player.Donut.Amount;
        // The price is taken from the last text inside the button, which must be a bare whole
        // number or the parse throws.
        var price = int.Parse(play.Find("crackWithCoinsButton").Down<Text>()[^1].Value, null);

        Pay(play, "crackWithCoinsButton");

        Assert.True(play.World.Safecracker.IsSafeOpen);
        Assert.Equal(donuts - price, play.Player.Donut.Amount);
        Assert.Null(play.TopWindow);
    }

    private static PlaySession AtTheBench()
    {
        var play = PlaySession.InMidGame();
        play.World.Safecracker.SetSafe(play.World.Safecracker.Description.SafeDragObjectId);
        play.StandAt(play.Spawn("mur_npc_safecracker", new Vector3(2, 0, 0))).Press(Key.E).Until(() => play.TopWindow is SafecrackerDialog);
        return play.Pass(0.5);
    }

    private static PlaySession Pay(PlaySession play, string button)
    {
        play.Click(button).Pass(0.5);
        // A confirmation may or may not come up, so it's answered only when it's the top window.
        return play.TopWindow is ShowMessageNotifyDialog ? play.Click("confirmButton").Pass(0.5) : play;
    }
}
