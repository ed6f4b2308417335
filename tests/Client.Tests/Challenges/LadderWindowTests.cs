/*
 * Plays the arena's ladder: runs that bring a score, and the windows with places, prizes and
 * history. Run wins some waves and stops at the altar, UseAltar opens the arena's window, and
 * OpenLadders the ladder's after closing what was open. Two sessions meet on one ladder in the
 * first test, and the other tests that play get along with one.
 */
using Murvel.Client.Challenges;
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Platform.Input;
using Murvel.Playing.Visits;

namespace Murvel.Client.Tests.Challenges;

public sealed class LadderWindowTests
{
    [Fact]
    public void TwoPlayersRunTheArenaMeetOnTheLadderAndTheWinnerIsPaidOnce()
    {
        using var play = PlaySession.InMidGame(world => world.Player.SetPlayerName("Juniper"));
        // Beside ties this session to the first, so that both scores reach the same ladder. The
        // rival is gone before the first player runs.
        using (var rival = PlaySession.InMidGame(
            world => world.Player.SetPlayerName("Bracken"), new() { Beside = play, Seed = 77, Draws = false }))
        {
            Assert.NotEqual(play.Game.PlayerUid, rival.Game.PlayerUid);
            Run(rival, 3);
        }

        // Four waves against the rival's three put Juniper above Bracken.
        Run(play.Restart(120), 4);
        Assert.True(play.Pass(0.4).Picture("arena_finish").Shows("You have qualified!"));
        play.Click("leaderboard").Until(() => play.Window<LeaderboardDialog>().IsFullyLoaded(), 10).Pass(0.6).Picture("ladder");
        Assert.Equal(["Juniper", "Bracken"], play.Game.LadderManager.GetLadderModelByViewId("canyon")!.Records.Select(one => one.Name));
        Assert.True(play.Shows("Bracken"));

        // Noted before the prize, to be compared after the ladder has been opened twice.
        var gold = play.GoldOnServer;
        // A day later the ladder opens with the reward on top.
        OpenLadders(play.Restart(TimeSpan.SecondsPerDay)).Until(() => play.TopWindow is LadderGetRewardDialog, 10).Pass(0.4)
            .Picture("ladder_paid");
        Assert.Equal(3, Tins(play));
        Assert.IsType<LadderPromotionDialog>(play.Press(Key.E).Pass(0.4).TopWindow);
        play.Click("confirmButton").Pass(0.4).Click("toHistoryLadderButton").Picture("ladder_history");
        Assert.True(play.Shows("Bracken"));
        play.Click("scoreButton").Window<LadderRewardsListDialog>();
        play.Picture("ladder_rewards");

        // The second opening goes straight to the leaderboard. Gold is up by 40 in all and there
        // are still 3 tins, so nothing was paid twice.
        OpenLadders(play.Restart()).Until(() => play.TopWindow is LeaderboardDialog window && window.IsFullyLoaded(), 10);
        Assert.Equal((gold + 40, 3), (play.GoldOnServer, Tins(play)));
    }

    [Fact]
    public void ALostWaveIsTriedAgainForGold()
    {
        using var play = PlaySession.InMidGame().GiveGold(50).Travel("field_to_arena");
        var (challenge, gold) = (play.Player.CanyonChallengeModel, play.GoldOnServer);
        UseAltar(play).Press(Key.Y).Until(() => challenge.IsWaveActive, 5).Pass(6).Character.Hit(new HitParams { Damage = 100000 });
        play.Until(() => challenge.IsCanceled, 5).Pass(4);
        // The loss may have left the player dead or not; only the dead have to be revived before
        // they can walk.
        if (play.Character.IsDead)
            play.UntilArrived(session => session.Click("reviveButton"));
        WindowVisit.CloseAll(play.Pass(2)); // Whoever has lost is made an offer.

        // The warning about spending may come or not, and is confirmed if it does.
        if (UseAltar(play).Picture("arena_lost").Click("retryButton").Pass(0.4).TopWindow is SpendCoinsWarningDialog)
            play.Click("confirmButton");
        play.Until(() => challenge.IsWaveActive, 5);
        // The retry cost 10 gold and was counted once, and the wave is still the first.
        Assert.Equal((1, 1, gold - 10), (challenge.WaveNumber, challenge.RetryCount, play.GoldOnServer));
    }

    [Fact]
    public void AGameThatStartsFarFromHomeShowsTheLaddersToo()
    {
        using var play = PlaySession.InMidGame().Travel("field_to_forest").Restart();
        // Makes sure that the restart left the player away from home, without which the test would
        // show nothing.
        Assert.False(play.World.GlobalMapMovement.IsInsideHomeLocation);
        OpenLadders(play).Until(() => play.Window<LeaderboardDialog>().IsFullyLoaded(), 10);

        // Who isn't ranked yet looks through the prizes, with keys too.
        var prizes = play.Window<LeaderboardDialog>().Owner.Down<LadderRewardsScrollListAdapter>().Single();
        Assert.True(play.Stage.Ui.Selected?.IsWithin(prizes.Owner));
    }

    [Fact]
    public void AGamepadHasTheChosenRowInTheMiddle()
    {
        using var play = PlaySession.InMidGame();
        WindowVisit.All(play).Single(static visit => visit.Name == "leaderboard").Open(play);
        // Lists without rows may be about too, so the one that has some is taken.
        var list = play.All<LadderRecordsScrollListAdapter>().Single(static list => list.ItemsCount > 0);
        list.ScrollTo(8);
        play.Frames(2).Press(PadButton.Down).Pass(0.1);
        Assert.True(play.Game.GamepadManager.IsGamepadConnected);

        // The third visible row from the end: with 10 in view, the one at index 7.
        var chosen = list.VisibleHolders[^3];
        chosen.Item.Select();
        play.Pass(0.5);
        // The last number is a tolerance, so the two centres may be up to 2 apart.
        Assert.Equal(list.Viewport.ScreenArea().Center.Y, chosen.Root.ScreenArea().Center.Y, 2f);
    }

    [Fact]
    public void WithoutTheServerTheWindowOffersToTryAgain()
    {
        using var play = PlaySession.InMidGame();
        play.ExpectError("The network is down");
        play.Pass(1).Network.IsDown = true;
        // The network is back before the button is clicked, so that the same window can load.
        OpenLadders(play).Until(() => play.Shows("can't be reached"), 60).Network.IsDown = false;
        play.Click("retryButton").Until(() => play.Window<LeaderboardDialog>().IsFullyLoaded(), 10);
    }

    /// <summary>
    /// A former place of 0 plays no move, as in 4 after 0. Otherwise a smaller number is a rise: 1
    /// after 5 has the first place's own animation, and 3 after 9 that of the top. Going from 2 to
    /// 3 is a fall within the top, and from 3 to 4 one out of it.
    /// </summary>
    [Theory]
    [InlineData(4, 0, LadderRecordView.AnimationType.PositionSame)]
    [InlineData(1, 5, LadderRecordView.AnimationType.PositionUpFirstPlace)]
    [InlineData(3, 9, LadderRecordView.AnimationType.PositionUpTop)]
    [InlineData(3, 2, LadderRecordView.AnimationType.PositionDownTop)]
    [InlineData(4, 3, LadderRecordView.AnimationType.PositionDown)]
    public void AChangeOfPlaceIsPlayedByWhereItEnds(int now, int before, LadderRecordView.AnimationType expected) =>
        Assert.Equal(expected, LadderRecordView.ChooseAnimation(now, before));

    /// <summary>
    /// Closes whatever lies over the game first, so that the ladder's window isn't hidden by
    /// another.
    /// </summary>
    private static PlaySession OpenLadders(PlaySession play)
    {
        WindowVisit.CloseAll(play.Pass(1));
        return play.Open(new LeaderboardDialogContext("canyon"));
    }

    /// <summary>
    /// Holds the key until the window is there, because things that lie near the altar are taken
    /// with the same key.
    /// </summary>
    private static PlaySession UseAltar(PlaySession play) => play.StandAt(play.Nearest<CanyonChallengeAltarController>())
        .HoldUntil(Key.E, () => play.TopWindow is CanyonChallengeDialog).Pass(0.4);

    /// <summary>
    /// Adds up the counts of all matching items; 0 if the inbox has none.
    /// </summary>
    private static int Tins(PlaySession play) =>
        play.Player.ShopInbox.Items.Where(static item => item.Id == "mur_donut_tin_1").Sum(static item => item.Count);

    /// <summary>
    /// Wins the given number of waves without a loss and ends with the finish window on top. The
    /// altar's key begins the first wave, and the button of the window the later ones.
    /// </summary>
    private static void Run(PlaySession play, int waves)
    {
        WindowVisit.CloseAll(play.Travel("field_to_arena").Pass(1));
        play.Character.Immortal.SetImmortalBehavior(true);
        var challenge = play.Player.CanyonChallengeModel;
        UseAltar(play).Press(Key.Y);
        for (var wave = 1; wave <= waves; wave++)
        {
            if (wave > 1)
                play.Click("nextWaveButton").Pass(1.2).Picture("arena_countdown");
            // KillAll strikes each time the condition is asked, so groups that come later fall
            // too, until the wave is over.
            play.Until(() => challenge.IsWaveActive, 10).Until(() => KillAll(play) && !challenge.IsWaveActive, 60).Pass(1)
                .Picture("arena_won");
            Assert.Equal((wave, false), (challenge.WaveNumber, challenge.IsCanceled));
        }

        UseAltar(play).Picture("arena_altar").Click("stop").Pass(0.4).Click("confirmButton");
        play.Until(() => play.TopWindow is CanyonChallengeFinishDialog, 10);
    }

    /// <summary>
    /// Returns true in any case, so that Run can call it within a condition. It goes through a
    /// copy, since deaths may change the characters of the place.
    /// </summary>
    private static bool KillAll(PlaySession play)
    {
        foreach (var enemy in play.Battle.Location.Characters.GetValues().ToList())
        {
            if (enemy is { IsDead: false, IsPet: false } && play.Battle.CheckCharacterIsActiveInBattle(enemy))
                enemy.Hit(new HitParams { Damage = 100000, Attacker = play.Character });
        }

        return true;
    }
}
