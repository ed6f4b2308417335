/*
 * Shows the system messages one after another in several languages and screen widths and measures
 * whether they fit. The language and the screen size are set before the dialog is fetched, and
 * Check then shows, measures and hides the same dialog for each message.
 */
using Murvel.Client.Tests.Interface;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Characters;

public sealed class FittingTests : IDisposable
{
    /// <summary>
    /// The test framework makes a new instance for each case, so no stage is shared between
    /// languages or widths.
    /// </summary>
    private readonly WindowStage _game = new();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData("en", 1440)]
    [InlineData("ru", 1440)]
    [InlineData("ar", 1440)]
    [InlineData("ru", 2520)]
    public void EverySystemMessageFitsTheScreen(string language, int width)
    {
        Translator.CurrentLanguage = Language.Find(language)!;
        _game.Stage.Screen.Resize(width, 1080);
        _game.Game.StartClock(1_800_000_000);
        var message = _game.Get<SystemMessageDialog>();
        Action[] messages =
        [
            message.ShowNotEnoughSpace, () => message.ShowConnectionNotFound(() => { }), () => message.ShowUpdateGameIsAvailable(() => { }),
            message.ShowMaintenance, message.ShowInternalError, message.ShowCloseApp, () => message.ShowSessionExpired(null),
        ];
        foreach (var show in messages)
            Check(message, show);
    }

    private void Check(DialogController window, Action show)
    {
        show();
        // Measured only after the window has had time to open and lay out its text.
        _game.Pass(0.4);
        var panel = ((Rect)window.Owner.Find("panel")!.Transform).ScreenArea();
        Assert.True(panel.Min.X >= 0 && panel.Min.Y >= 0 && panel.Max.X <= _game.Stage.Screen.Width && panel.Max.Y <= 1080, $"{window.DialogId} is too large");
        Assert.All(window.Owner.Down<Text>().Where(static text => text.Value.Length > 0), text =>
        {
            Assert.True(text.PageCount == 1, $"{window.DialogId}: no room for '{text.Value}'");
            // Wrapping is fine in a wide box but not in a narrow one: two lines pass at a width of
            // 300 and fail at 150.
            Assert.True(text.Lines.Count == 1 || text.Rect.Size.X > 200, $"{window.DialogId}: '{text.Value}' is broken into pieces");
        });
        window.Hide();
    }
}
