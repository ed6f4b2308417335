/*
 * Checks which window is on top, which one receives input, and which ones may be closed. The
 * window stage supplies the dialogs manager, the user interface and a record of played sounds.
 * Pop-ups are fetched from the stage and shown directly, while fullscreen windows go through
 * OpenTall, which registers a test dialog first. Closing is mostly done through the native return,
 * which works from the top down and reports whether it had anything to do.
 */
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Interface;

public sealed class DialogsManagerTests : IDisposable
{
    private readonly WindowStage _game = new();

    private DialogsManager Dialogs => _game.Dialogs;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void OfSeveralPopUpsTheUpperOneIsUsed()
    {
        var (lower, upper) = (_game.Get<OkNotifyDialog>(), _game.Get<SystemMessageDialog>());
        Assert.Same(lower, Dialogs.Get<OkNotifyDialog>());
        lower.Show();
        // Showing a visible window again must do nothing. The sounds below prove it, with two
        // openings for three calls.
        lower.Show();
        upper.ShowCloseApp();
        Assert.Same(upper, Dialogs.GetTopmostModalDialog());
        Assert.True(upper.Owner.Index > lower.Owner.Index);
        Assert.Same(upper.Owner, _game.Stage.Ui.NavigationRoot);

        Assert.True(Dialogs.HandleNativeReturn());
        Assert.False(upper.IsShow);
        // Once the upper window has closed, navigation must go back to the one below it, and to
        // nothing when that has closed as well.
        Assert.Same(lower.Owner, _game.Stage.Ui.NavigationRoot);
        Assert.True(Dialogs.HandleNativeReturn());
        Assert.False(Dialogs.HandleNativeReturn());
        Assert.Null(_game.Stage.Ui.NavigationRoot);
        Assert.Equal(
            ["modal_dialog_window", "modal_dialog_window", "dialog_window_close", "cancel_click", "dialog_window_close"], _game.Sounds);
    }

    [Fact]
    public void MessagesThatEndTheGameCantBeClosed()
    {
        _game.Get<OkNotifyDialog>().Show();
        Dialogs.SetSessionExpiredState(null);
        // Neither closing everything nor the native return may remove the message. The ordinary
        // pop-up shown earlier stays as well.
        Dialogs.CloseAllModalDialogs();
        Dialogs.HandleNativeReturn();
        Assert.True(_game.Get<SystemMessageDialog>().IsShow);
        Assert.True(_game.Get<OkNotifyDialog>().IsShow);

        Dialogs.SetUserBannedState("me");
        Dialogs.CloseAllModalDialogs();
        Assert.True(_game.Get<BanDialog>().IsShow);
        Assert.Contains("me", WindowStage.Seen(_game.Get<BanDialog>(), "description"));

        // The window is fetched before the manager is disposed, to show that hiding it afterwards
        // still works.
        var ban = _game.Get<BanDialog>();
        Dialogs.Dispose();
        Assert.False(Dialogs.HasDialogs);
        Assert.Null(_game.Stage.Ui.NavigationRoot);
        _game.Pass(0.1);
        ban.Hide();
        Assert.False(ban.IsShow);
    }

    [Fact]
    public void AFullscreenWindowRestsBelowPopUps()
    {
        var window = OpenTall(new DialogContext("tall_test"));
        Assert.True(IsUsable(window));
        _game.Get<OkNotifyDialog>().Show();
        // The window stays open under the pop-up but takes no input until the pop-up is gone.
        Assert.False(IsUsable(window));
        Dialogs.HandleNativeReturn();
        Assert.True(IsUsable(window));
        // With no pop-up left, the same return closes the fullscreen window and clears its
        // context.
        Assert.True(Dialogs.HandleNativeReturn());
        Assert.False(Dialogs.HasDialogs);
        Assert.Null(Dialogs.FullscreenDialogHost!.ContextManager.Current);
    }

    [Fact]
    public void AContextThatAWindowCantUseIsReplacedByItsOwn()
    {
        var errors = new List<string>();
        _game.Stage.Log.Written += (_, text, _) => errors.Add(text);
        // The id fits the window but the type of the context doesn't, so the window falls back to
        // a context of its own and logs one error. The cheat context below is accepted without
        // one.
        var shop = new ShopV2DialogContext(null, "", "", preload: false) { DialogId = "tall_test" };
        Assert.Equal("tall_test", OpenTall(shop).Context!.DialogId);
        Assert.Equal("tall_test", OpenTall(new CheatDialogContext("tall_test")).Context!.DialogId);
        Assert.Equal("Error setting context ShopV2DialogContext for dialog tall_test", Assert.Single(errors));
    }

    [Fact]
    public void AWindowThatFailsToCloseIsClosed()
    {
        var context = new DialogContext("tall_test");
        var window = OpenTall(context);
        // Emptying the ids while the window is open makes its context invalid for closing. The
        // window must still go away and its root be switched off.
        context.AllowedDialogIds.Clear();
        Dialogs.CloseAllDialogs();
        Assert.False(Dialogs.HasDialogs);
        Assert.False(window.Owner.Find("root")!.ActiveSelf);
    }

    [Fact]
    public void OnlyPreloadedWindowsSurviveAPartialClear()
    {
        var window = OpenTall(new DialogContext("tall_test"));
        // Preloading an id that is already open marks the existing window instead of making
        // another, as the check for the same object shows.
        Dialogs.PreloadDialog(new DialogContext("tall_test"));
        var notice = _game.Get<OkNotifyDialog>();
        Dialogs.ClearDialogs(clearPreloaded: false);
        // Frames have to pass before the check, so that removed windows are really gone.
        _game.Pass(0.1);
        Assert.False(notice.Alive());
        Assert.Same(window, Dialogs.GetById("tall_test"));
        Dialogs.ClearDialogs(clearPreloaded: true);
        _game.Pass(0.1);
        Assert.False(window.Alive());
    }

    /// <summary>
    /// Registers the test dialog and starts the manager on the first call only, recognised by the
    /// missing host, so a test can open several contexts in turn. The cast holds because the
    /// context's id leads to the registered dialog.
    /// </summary>
    private TallTestDialog OpenTall(DialogContext context)
    {
        if (Dialogs.FullscreenDialogHost is null)
        {
            Dialogs.DialogDataList.Add(new DialogData("TallTestDialog", "TallTestDialog", "tall_test"));
            Dialogs.Init(_game.Game);
            Dialogs.Preload();
        }
        Dialogs.ShowFullscreenDialog(context);
        return (TallTestDialog)Dialogs.GetFullscreenDialog()!;
    }

    /// <summary>
    /// Reads the canvas group because a covered window stays active and only stops being
    /// interactable.
    /// </summary>
    private static bool IsUsable(DialogController window) => window.Get<CanvasGroup>()!.Interactable;
}
