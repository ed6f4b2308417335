/*
 * Plays through a lost server, a lost reply and a clock that jumps, and checks that nothing is
 * lost or paid twice. A Busybody does the errands and Holdings.Of notes what the player has before
 * and after. GoesOn ends two of the tests: it does one more round of errands, balances the books
 * against the very first holdings and restarts to see that all was saved. It leaves the windows
 * closed, so that it can be called again in the same session.
 */
using Murvel.Client.Interface;
using Murvel.Model.Story;
using Murvel.Platform.Input;
using Murvel.Playing.Endurance;
using Murvel.Playing.Visits;

namespace Murvel.Client.Tests.Core;

/// <summary>The server is gone for a while, or its clock jumps. MURVEL_OUTAGE_MINUTES=30 keeps it away so long.</summary>
public sealed class OutageTests
{
    private const double Hour = 3600, Day = 24 * Hour;

    /// <summary>
    /// Without the variable, or with one that isn't a whole number, the outage lasts one minute.
    /// </summary>
    private static readonly int Minutes = int.TryParse(Environment.GetEnvironmentVariable("MURVEL_OUTAGE_MINUTES"), out var m) ? m : 1;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatIsDoneWithoutTheServerIsKept(bool quitsMeanwhile)
    {
        using var play = Busybody.Begin();
        var (player, first) = (new Busybody(play), Holdings.Of(play));
        player.TendIncubator();
        play.ExpectError("The network is down");
        play.ExpectError("/save failed");

        play.Network.IsDown = true;
        player.Craft();
        player.Stow();
        player.BuyDonuts();
        // Noted after the errands, so it holds what was crafted and stowed while the server was
        // away.
        var before = Holdings.Of(play);
        play.Pass(60 * Minutes).Picture("server_lost");
        Assert.NotNull(play.TopWindow);
        if (quitsMeanwhile)
            play.Restart();
        play.Network.IsDown = false;
        // Each round waits four seconds and answers the window that is still open with Enter. It
        // ends as soon as none is left, or after ten rounds.
        for (var tries = 0; tries < 10 && play.Pass(4).TopWindow is not null; tries++)
            play.Press(Key.Enter);

        // The purchase may go through after all.
        Assert.Equal((1, before), (before.Stowed, Holdings.Of(play) with { Donuts = before.Donuts }));
        GoesOn(play, first);
    }

    [Fact]
    public void GoldOfTheLogThatTheServerDoesNotConfirmComesOnceWithTheNextPage()
    {
        const string Claim = "get_battlepass_level_reward";
        // Of this page and the next two, only the next brings gold.
        using var play = PlaySession.AtHome(static test => test.SetStoryLevel(29));
        var (pass, wallet) = (play.Pass(1).World.BattlepassSystem.BattlepassStory.BattlepassModel, play.World.ServerWallets);
        var gold = wallet.GoldAmount;
        play.ExpectError("The reply was lost");
        play.ExpectError(Claim);
        // Replies to this one claim are lost and others arrive, so the page can be filled while
        // its gold stays unconfirmed.
        play.Network.LosesReply = static request => request.Contains(Claim);

        FillPage();
        play.Until(() => play.TopWindow is ShowMessageNotifyDialog, 60);
        // The level has risen to 30 and the message is shown, but the wallet must not have moved.
        Assert.Equal((30, gold), (pass.Level, wallet.GoldAmount));
        List<BattlepassReward> owed = [];
        // What is owed is added up while the claim is still open, and checked to be more than
        // nothing, or the last comparison would prove nothing.
        pass.Levels.CollectRewards(owed, onlyServerRewards: true, preview: true);
        var owedGold = owed.Sum(static reward => reward.GetDescriptionOrNull()!.Reward.GoldAmount);
        Assert.True(owedGold > 0);

        play.Network.LosesReply = null;
        play.Press(Key.Escape).Pass(1);
        FillPage();
        play.Until(() => pass.Level == 31 && !pass.Levels.HasRewardsAvailableToCollect(), 60);
        // The next page brings no gold of its own, so the wallet may grow by the owed sum exactly
        // once; a second payment would show here.
        Assert.Equal(gold + owedGold, wallet.GoldAmount);

        void FillPage()
        {
            // The walk goes over a copy, so it doesn't depend on the list staying the same while
            // tasks are completed.
            foreach (var task in pass.AllTasks.ToList())
                task.SetProgressAmount(task.Description.Amount);
            pass.CollectAllTaskScores();
        }
    }

    [Theory]
    [InlineData(-Hour, false)]
    [InlineData(-30 * Day, false)]
    [InlineData(-30 * Day, true)]
    [InlineData(400 * Day, false)]
    [InlineData(400 * Day, true)]
    public void AClockThatJumpsAndIsPutRightAgainTakesNothingAndHoldsNothingUp(double error, bool restarts)
    {
        using var play = Busybody.Begin();
        var (player, first) = (new Busybody(play), Holdings.Of(play));

        // The first round sets the clock wrong and the second puts it right, which is a jump the
        // other way: after -30 days it leaps 30 days ahead.
        foreach (var jump in (double[])[error, 0])
        {
            // The incubator is seen to before the holdings are noted, so that its changes aren't
            // taken for an effect of the jump.
            player.TendIncubator();
            var before = Holdings.Of(play);
            play.SetClockError(jump);
            if (restarts)
                play.Restart();
            WindowVisit.CloseAll(play);
            // The jump by itself, with or without a restart, must neither give nor take anything.
            Assert.Equal(before, Holdings.Of(play.Pass(0.5)));
            GoesOn(play, first);
        }
    }

    /// <summary>The egg hatches in its time, crafting and buying work, and all of it is saved.</summary>
    private static void GoesOn(PlaySession play, Holdings first)
    {
        var (player, before) = (new Busybody(play), Holdings.Of(play));
        player.TendIncubator();
        player.Craft();
        player.BuyDonuts();

        var after = Holdings.Of(play);
        // One egg, one axe and one pack of 50 donuts, each exactly once.
        Assert.Equal((before.PetCount + 1, before.Axes + 1, before.Donuts + 50), (after.PetCount, after.Axes, after.Donuts));
        // first dates from the start of the test, so errors that add up over several rounds show
        // as well.
        Books.Check(first, after, play.GoldOnServer);
        Assert.Equal(after, Holdings.Of(play.Restart().Pass(1)));
        WindowVisit.CloseAll(play);
        play.Pass(0.5);
    }
}
