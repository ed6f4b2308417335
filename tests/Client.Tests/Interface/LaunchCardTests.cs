using Murvel.Client.Interface;
using Murvel.Platform.Input;
using Murvel.Playing.Visits;

namespace Murvel.Client.Tests.Interface;

public sealed class LaunchCardTests
{
    [Fact]
    public void EveryLadderThatBeginsIsAnnouncedOnceAndNotUnderAWindow()
    {
        using var play = PlaySession.InMidGame();
        var ladders = play.Game.LadderManager;
        play.Game.DialogsManager.Get<SettingsDialog>()!.Show();
        play.Until(() => ladders.GetLaddersToNotifyStart().Count > 0).Pass(6);
        Assert.Empty(play.All<LadderStartNotificationWidget>());
        var count = ladders.GetLaddersToNotifyStart().Count;

        play.Press(Key.Escape).Until(() => play.All<LadderStartNotificationWidget>().Count == Math.Min(2, count)).Picture("ladder-cards");
        var clicked = play.All<LadderStartNotificationWidget>()[0];
        var ladder = clicked.Ladder!;
        play.Click(clicked);
        Assert.False(ladders.NeedStartNotify(ladder.Id));

        WindowVisit.CloseAll(play);
        play.Until(() => ladders.GetLaddersToNotifyStart().Count == 0, seconds: 36 * count).Pass(6);
        Assert.Empty(play.All<LadderStartNotificationWidget>());
    }

    [Fact]
    public void ACardThatHasBeenReadDoesNotComeBackInTheNextLocation()
    {
        using var play = PlaySession.InMidGame();
        var seen = play.Until(() => play.All<LadderStartNotificationWidget>().Count > 0, 20).All<LadderStartNotificationWidget>()[0].Ladder!;

        play.Pass(4).Travel("home_to_field");

        Assert.False(play.Game.LadderManager.NeedStartNotify(seen.Id));
    }
}
