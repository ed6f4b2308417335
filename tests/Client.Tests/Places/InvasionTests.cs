/*
 * Plays raids on the player's home from the announcement to the result. A raid begins either by
 * filling the fury, which goes through the start dialog, or by Invade, which hands back the
 * raiders directly. To watch the raiders undisturbed, AloneWithStores makes the player immortal,
 * sends the pet away and empties stores through EmptyStores, so what they do depends on the stores
 * left. Attackers reads the living raiders afresh from the location on each call, and many tests
 * end on a wait with a time limit that serves as the check.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Home;
using Murvel.Platform.Input;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Places;

public sealed class InvasionTests
{
    [Fact]
    public void ARaidIsAnnouncedSurvivesARestartAndIsBeaten()
    {
        using var play = PlaySession.InMidGame();
        play.Player.Invasion.TutorialSetMaxFury();
        play.Window<InvasionStartDialog>();
        // Escape must not get rid of the announcement; it is still there afterwards and goes by
        // itself within 13 seconds.
        play.Press(Key.Escape).Window<InvasionStartDialog>();
        play.Until(() => play.TopWindow is null, 13).Picture("raid_preparation");
        Assert.True(play.Shows("Get ready for the raid"));

        play.Skip(60).Until(() => play.Player.Invasion.IsUnderAttack, 1).Pass(1).Picture("raid_pointers");
        var count = play.Player.Invasion.GetCurrentDifficulty().Attackers.Count;
        Assert.Equal(count, Attackers(play).Count);
        var half = play.Stage.Screen.Size / 2;
        var arrows = play.All<InvaderPointer>().Where(static pointer => pointer.Arrow.Owner.ActiveInTree).ToList();
        Assert.NotEmpty(arrows);
        // Dividing by half the screen and taking 1 away gives 0 in the middle and 1 at an edge. On
        // a screen 1600 wide, x = 1360 gives 1360 / 800 - 1 = 0.7. The larger of both axes must be
        // 0.7, so the arrows lie on a rectangle within the screen.
        Assert.All(arrows, arrow => Assert.Equal(
            0.7f, Math.Max(Math.Abs(arrow.Transform.Position.X / half.X - 1), Math.Abs(arrow.Transform.Position.Y / half.Y - 1)), 0.01f));
        // One raider dies before the restart, so the count afterwards shows that the raid was
        // resumed with its losses and not begun anew.
        Attackers(play)[0].Stats.Health.Kill();

        play.Restart();
        Assert.Equal(count - 1, Attackers(play).Count);
        // Here all pointers are counted, whether or not their arrow is showing, since a raider on
        // the screen needs none.
        Assert.Equal(count - 1, play.All<InvaderPointer>().Count);
        Attackers(play).ForEach(attacker => attacker.Stats.Health.Kill());
        play.Pass(1.5);
        // The result doesn't come at once: no window is open 1.5 seconds after the last raider has
        // died.
        Assert.Null(play.TopWindow);
        play.Window<InvasionCompleteDialog>();
        Assert.True(play.Picture("raid_beaten").Shows("Raid beaten"));

        play.Click("confirmButton");
        Assert.False(play.Player.Invasion.IsInvasionResults);
        Assert.False(play.Shows("Stop the raiders"));

        // A second raid in the same session shows that the first left nothing behind. Unlike
        // Escape, the E key does close the announcement.
        play.Player.Invasion.TutorialSetMaxFury();
        play.Window<InvasionStartDialog>();
        Assert.Null(play.Press(Key.E).Pass(1).TopWindow);
        // A widget without a CanvasGroup counts as fully visible.
        Assert.Equal(1, play.All<InvasionSideWidget>().Single().Get<CanvasGroup>()?.Alpha ?? 1);
    }

    [Fact]
    public void RaidersWhoGetAwayKeepWhatTheyTook()
    {
        using var play = PlaySession.InMidGame();
        // An immortal player and an absent pet leave the raiders free to steal and get away.
        play.Character.Immortal.SetImmortalBehavior(true);
        play.Battle.PetController.LeaveLocation();
        play.Invade();
        play.Until(() => play.All<InvaderStealMarker>().Count > 0, 90).Picture("raid_theft");
        play.Until(() => play.Shows("raider_leaves".ToLocalized()), 90).Picture("raid_leaving");
        play.Until(() => play.TopWindow is InvasionCompleteDialog, 150).Pass(0.5).Picture("raid_robbed");

        Assert.True(play.Shows("The raid is over"));
        Assert.NotEmpty(play.All<InvasionLostItemView>());
        Assert.Empty(play.All<InvaderStealMarker>());
    }

    [Fact]
    public void RaidersWaitForTheirTurnAtTheOnlyStore()
    {
        using var play = AloneWithStores(1);
        // From the far corner the first is on its way for longer than the others stand and wait.
        play.Invade().ForEach(static one => one.Teleport(new Vector3(-44, 0, -62)));
        // Every registered raider must have taken something, though there is just one store, so
        // none may give up while another is busy at it.
        var raiders = play.Player.Invasion.StatisticsModel.RegisteredAttackers.Values;
        play.Until(() => raiders.All(static one => one.StolenStacks.Count > 0), 90);
    }

    [Fact]
    public void RaidersComeForThePlayerIfThereIsNothingToSteal()
    {
        using var play = AloneWithStores(0);
        var raiders = play.Invade();
        play.Until(() => raiders.TrueForAll(one => Vector3.Distance(one.Position, play.Character.Position) < 10), 60);
    }

    [Fact]
    public void RaidersDontWaitForAStoreThatHasBeenEmptied()
    {
        using var play = AloneWithStores(1);
        var raiders = play.Invade();
        // The raiders are already in the location when their only store is emptied, so they have
        // to drop a goal they may have chosen.
        EmptyStores(play, 0);
        // Starting points are kept in the raiders' order, so that Zip pairs each raider with its
        // own.
        var start = raiders.ConvertAll(static one => one.Position);
        play.Until(() => raiders.Zip(start).All(static one => Vector3.Distance(one.First.Position, one.Second) > 5), 35);
    }

    [Fact]
    public void RaidersWhoHaveFoundNothingComeForThePlayerOnlyOnce()
    {
        using var play = AloneWithStores(0);
        var raiders = play.Invade();
        play.Until(() => raiders.Exists(one => Vector3.Distance(one.Position, play.Character.Position) < 5), 60);
        // The player is mortal only until a raider turns to fight, and immortal again right after,
        // so that the raid isn't lost by their death.
        play.Character.Immortal.SetImmortalBehavior(false);
        play.Until(() => raiders.Exists(one => one.States.Agro.Activated), 20);
        var fighters = raiders.FindAll(static one => one.States.Agro.Activated);
        play.Character.Immortal.SetImmortalBehavior(true);
        // Nobody kills the fighters, so they vanish from the living raiders only by leaving.
        play.Until(() => !Attackers(play).Exists(fighters.Contains), 55);
    }

    [Fact]
    public void ThePlayersDeathLosesTheRaidAndTheResultWaitsUntilTheyWake()
    {
        using var play = PlaySession.InMidGame(static test => test.SetStoryLevel(50));
        play.Invade();
        play.Character.Stats.Health.Kill();
        play.Pass(3);
        // The raiders are gone while the player is still dead, but the result must wait for the
        // revival.
        Assert.Empty(Attackers(play));
        Assert.Null(play.TopWindow);

        play.Click("reviveButton").UntilDone(() => play.TopWindow is InvasionCompleteDialog).Pass(0.5);
        Assert.True(play.Picture("raid_lost").Shows("Overrun"));
        play.Click("confirmButton").Until(() => play.Shows("From the Neighbours"), 20).Pass(0.3).Picture("raid_gift");
        play.Press(Key.Escape).UntilPlaying();
        // A lost raid shifts the difficulty of the next by 1.
        Assert.Equal(1, play.Player.Invasion.NextDifficultyOffset);
    }

    /// <summary>All but so many stores are empty, and nobody defends them.</summary>
    private static PlaySession AloneWithStores(int count)
    {
        var play = PlaySession.InMidGame();
        play.Character.Immortal.SetImmortalBehavior(true);
        play.Battle.PetController.LeaveLocation();
        EmptyStores(play, count);
        return play;
    }

    /// <summary>
    /// Empties every store that raiders could steal from except the exceptFor fullest ones, counted
    /// in cells to steal.
    /// </summary>
    private static void EmptyStores(PlaySession play, int exceptFor)
    {
        var stealing = play.Player.Invasion.StealModel;
        // The list is made before anything is emptied, because emptying changes the very counts it
        // is filtered and sorted by.
        var stores = play.Place.Buildings.Values.Where(building => stealing.GetCellsCountToSteal(building, out _) > 0)
            .OrderByDescending(building => stealing.GetCellsCountToSteal(building, out _)).ToList();
        // With exceptFor 1 there must be at least two stores, and the one that is spared must
        // offer more than 2 cells. With 0 a single store is enough, so a call after
        // AloneWithStores(1) also proves that one was really left.
        Assert.True(stores.Count > exceptFor && (exceptFor == 0 || stealing.GetCellsCountToSteal(stores[0], out _) > 2));
        foreach (var building in stores.Skip(exceptFor))
        {
            (building as WarehouseBuildingModel)?.WarehouseInventory.Cells.ToList().ForEach(static cell => cell.DepleatAmount(cell.Amount));
            (building as ContainerBuildingModel)?.Inventories.ClearCells();
        }
    }

    /// <summary>
    /// The list is a new one on each call, so killing raiders while going through it doesn't
    /// disturb the loop.
    /// </summary>
    private static List<CharacterModel> Attackers(PlaySession play) =>
        [.. play.Battle.Location.Characters.GetValues().Where(character => character is { InvasionAttacker: true, IsDead: false })];
}
