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

        play.Press(Key.Escape).Pass(7).Picture("ladder-cards");
        Assert.Equal(Math.Min(2, count), play.All<LadderStartNotificationWidget>().Count);
        play.Click(play.All<LadderStartNotificationWidget>()[0]);
        Assert.Equal(count - 1, ladders.GetLaddersToNotifyStart().Count);

        WindowVisit.CloseAll(play);
        play.Until(() => ladders.GetLaddersToNotifyStart().Count == 0, seconds: 36 * count).Frames();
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
