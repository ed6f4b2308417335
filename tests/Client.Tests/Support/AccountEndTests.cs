/*
 * Checks the two dialogs around deleting an account: the notice of how many days are left, and the
 * confirmation that first asks for patience. Both run in a shared WindowStage, whose clock the
 * tests move by hand.
 */
using Murvel.Client.Tests.Interface;
using Murvel.Client.Interface;

namespace Murvel.Client.Tests.Support;

public sealed class AccountEndTests : IDisposable
{
    private const double Now = 1_800_000_000;
    private const int Day = 86_400;

    private readonly WindowStage _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// The 30 days count from the request and are cut to whole days: one second later shows 29, and
    /// 31 days later shows 0, not -1.
    /// </summary>
    [Theory]
    [InlineData(Now, "30")]
    [InlineData(Now - 1, "29")]
    [InlineData(Now - 31 * Day, "0")]
    public void ThePlayerLearnsHowLongTheAccountLives(double requestTs, string days)
    {
        _game.Game.StartClock(Now);
        var (window, closed) = (_game.Get<DeleteAccountNotificationDialog>(), 0);
        window.Show(requestTs, () => closed++);
        Assert.Contains($" {days} days", WindowStage.Seen(window, "description"));
        _game.Dialogs.HandleNativeReturn();
        Assert.Equal(1, closed);
    }

    [Fact]
    public void ANewBeginningNeedsPatience()
    {
        var window = _game.Get<DeleteAccountConfirmationDialog>();
        window.Show(DeleteAccountDialogState.ResetProgress);
        // In the ResetProgress state only the reset button is on show.
        Assert.Null(WindowStage.Seen(window, "deleteButton"));
        WindowStage.Click(window, "resetButton");
        Assert.Equal(0, _game.Quits);
        _game.Pass(5.5);
        WindowStage.Click(window, "resetButton");
        Assert.Equal((1, 1), (_game.Quits, _game.Stage.Preferences.GetInt("reset_progress")));
    }
}
