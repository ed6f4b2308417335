/*
 * Plays a session that begins in the middle of a game, and checks that a restart after two hours
 * and a loss of focus both leave it whole. Counts and times are noted before the event and
 * compared afterwards.
 */
using Murvel.Platform.Objects;

namespace Murvel.Client.Tests.Core;

public sealed class MidGameTests
{
    [Fact]
    public void AGameInItsMiddleIsFoundAgainAfterHoursAway()
    {
        using var play = PlaySession.InMidGame();
        var (pets, buildings) = (play.Player.Pets.Pets.AllPets.Count, play.World.GlobalMap.GetHomeLocation()!.Buildings.Values.Count());
        var left = play.Pass(1).Skip(60).Game.TsNow.Now;

        play.Restart(secondsAway: 7200).Pass(1).Picture("mid-game");

        Assert.Equal(MidGame.Level, play.Player.BattlepassLevel);
        Assert.Equal(pets, play.Player.Pets.Pets.AllPets.Count);
        Assert.Equal(buildings, play.World.GlobalMap.GetHomeLocation()!.Buildings.Values.Count());
        // The time away counts in full; the 60 seconds on top leave room for starting and for
        // Pass(1).
        Assert.InRange(play.Game.TsNow.Now - left, 7200, 7260);
    }

    [Fact]
    public void ADesktopsGameGoesOnBehindOtherWindows()
    {
        using var play = PlaySession.InMidGame();
        var (left, save) = (play.Pass(5).Game.TsNow.Now, play.Game.CryptoManager.TsLastSave);
        play.Stage.Notify(ApplicationEvent.FocusLost);
        // Losing the focus must not cause a save, and the clock below has to run on by the two
        // seconds played.
        Assert.Equal(save, play.Game.CryptoManager.TsLastSave);
        Assert.Equal(2, play.Pass(2).Game.TsNow.Now - left, 0.1);
    }
}
