/*
 * Checks when the cards that announce a newly begun ladder appear, and when a ladder counts as
 * announced. The tests compare two things: the cards on screen and the LadderManager's list of
 * ladders still to be announced, which fills first while the cards may have to wait. Most sessions
 * start with KnowsSpiritCave, because without that visit the list stays empty.
 */
using Murvel.Client.Interface;
using Murvel.Platform.Input;
using Murvel.Playing.Visits;
using Murvel.Worlds;

namespace Murvel.Client.Tests.Interface;

public sealed class LaunchCardTests
{
    [Fact]
    public void EveryLadderThatBeginsIsAnnouncedOnceAndNotUnderAWindow()
    {
        using var play = PlaySession.InMidGame(KnowsSpiritCave);
        var ladders = play.Game.LadderManager;
        play.Game.DialogsManager.Get<SettingsDialog>()!.Show();
        // Waits until there is something to announce and then 6 seconds more, so that the missing
        // cards are due to the window.
        play.Until(() => ladders.GetLaddersToNotifyStart().Count > 0).Pass(6);
        Assert.Empty(play.All<LadderStartNotificationWidget>());
        var count = ladders.GetLaddersToNotifyStart().Count;

        // At most two cards show at once: with five ladders waiting 2 are expected, with one just
        // 1.
        play.Press(Key.Escape).Until(() => play.All<LadderStartNotificationWidget>().Count == Math.Min(2, count)).Picture("ladder-cards");
        var clicked = play.All<LadderStartNotificationWidget>()[0];
        var ladder = clicked.Ladder!;
        play.Click(clicked);
        Assert.False(ladders.NeedStartNotify(ladder.Id));

        WindowVisit.CloseAll(play);
        // The remaining cards run out unclicked, so the time allowed grows with their number:
        // three ladders get 108 seconds.
        play.Until(() => ladders.GetLaddersToNotifyStart().Count == 0, seconds: 36 * count).Pass(6);
        Assert.Empty(play.All<LadderStartNotificationWidget>());
    }

    [Fact]
    public void ACardThatHasStayedForHalfAMinuteDoesNotComeBackInTheNextLocation()
    {
        using var play = PlaySession.InMidGame(KnowsSpiritCave);
        // Keeps the ladder and not the card, as the card does not outlast the journey.
        var seen = play.Until(() => play.All<LadderStartNotificationWidget>().Count > 0, 20).All<LadderStartNotificationWidget>()[0].Ladder!;

        play.Pass(31).Travel("home_to_field");

        Assert.False(play.Game.LadderManager.NeedStartNotify(seen.Id));
    }

    [Fact]
    public void NewsOfASeasonWaitsUntilThePlayerIsAtHome()
    {
        using var play = PlaySession.InMidGame(KnowsSpiritCave);
        play.Until(() => play.Game.LadderManager.GetLaddersToNotifyStart().Count > 0, 20).Travel("home_to_field").Pass(12);
        Assert.Empty(play.All<LadderStartNotificationWidget>());

        play.Travel("field_to_home").Until(() => play.All<LadderStartNotificationWidget>().Count > 0, 20);
    }

    [Fact]
    public void WhoOnlyGoesToTheArenaForTheStoryHearsOfNoSeason()
    {
        using var play = PlaySession.InMidGame(
            static test => test.World.QuestSystem.TryCreateAndAddQuest("mur_quest_tutorial_t1_arena", replaceExisting: true));
        // More than one ladder must be running, or the empty list below would prove nothing.
        play.Until(() => play.Game.LadderManager.Ladders.Count(static ladder => ladder.State.IsRunning) > 1);

        Assert.Empty(play.Game.LadderManager.GetLaddersToNotifyStart());
    }

    /// <summary>The story has already led to the arena.</summary>
    private static void KnowsSpiritCave(TestWorld test) =>
        test.Player.VisitedLocations.SetLocationVisited("mur_loc_special_spirit_cave_hub", test.Clock.Now);
}
