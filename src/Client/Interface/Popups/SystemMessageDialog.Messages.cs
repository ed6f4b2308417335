using Murvel.Client.Core;
using Murvel.Client.Support;
using Murvel.Platform.Ui;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Interface;

public sealed partial class SystemMessageDialog
{
    private const string QuitButton = "ui_close_app_dialog_quit_button";
    private const string RetryButton = "ui_loading_error_button_retry";
    private const string ReportButton = "ui_loading_error_button";
    private const string ProblemHeader = "system_requirements_dialog_title";
    private const string ErrorHeader = "ui_loading_error_header";

    /// <summary>Whoever has tried so often would like to tell somebody.</summary>
    private const int ConnectionNotFoundRetryMaxCount = 50;

    private int _retries;

    /// <summary>Nobody needs to be asked for another report.</summary>
    private bool _bugReportWasClicked;

    /// <summary>The disk is full or refuses to be written.</summary>
    public void ShowNotEnoughSpace() => Show(
        ProblemHeader, "ui_disk_write_error", IconType.IconSystem, true, QuitButton, null, _manager.CloseApp, null, false, Stage.Folders.Persistent);

    public void ShowConnectionNotFound(Action onRetry)
    {
        var canReport = _retries >= ConnectionNotFoundRetryMaxCount && !_bugReportWasClicked;
        Show(
            ProblemHeader, "ui_connection_lost_dialog_text", IconType.IconConnectNotFound, true, canReport ? ReportButton : null, RetryButton,
            () => OnErrorSendReport(() => Retry(onRetry), "#ServerLoadingError"), () => Retry(onRetry), false);
    }

    /// <summary>The server no longer speaks with this build.</summary>
    public void ShowUpdateGame() => ShowUpdate(null, null);

    public void ShowUpdateGameIsAvailable(Action onSkipUpdate) => ShowUpdate("ui_update_game_dialog_skip_update_button", onSkipUpdate);

    /// <summary>Asks whether to quit, or to go on.</summary>
    public void ShowCloseApp()
    {
        Show(
            "ui_close_app_dialog_caption", "ui_close_app_dialog_question", IconType.IconCloseApp, false,
            QuitButton, "ui_cancel_button", ConfirmQuit, _manager.Settings.Development.HideBattleCanvasBackdoor ? OnMarketingUiBackdoor : null, true);
        ShowAsMain(_confirmButton!, _firstButtonText, false);
        ShowAsMain(_secondButton, _secondButtonText, true);
        // Whoever presses the back key once too often, and then walks on and strikes, mustn't quit by that.
        _confirmButton!.Navigation = NavigationMode.None;
        _quitKey.SetActive(true);
        _secondButton.Select();
        _secondKey.SetActive(true);
    }

    public void ShowMaintenance()
    {
        var news = StoreConfig.Of(Stage).DevBlogUrl.Length > 0 ? "ui_patch_note_dialog_go_to_out_page" : null;
        Show("ui_maintenance_dialog_title", "ui_maintenance_dialog_text", IconType.IconSystem, false, QuitButton, news, _manager.CloseApp, ReadNews, false);
    }

    public void ShowAuthenticationError(Action onRetry) => Show(
        "ui_loading_error_header_auth", "ui_loading_error_description_auth", IconType.IconSystem, false, RetryButton, null, onRetry, null, false);

    /// <param name="reason">Texts of the server's own, under "header" and "description".</param>
    public void ShowSessionExpired(RawNode? reason) => ShowFatal(
        reason?.GetString("header", "") is { Length: > 0 } header ? header : "ui_session_expired_header",
        reason?.GetString("description", "") is { Length: > 0 } description ? description : "ui_session_expired_text",
        IconType.IconSystem, red: false);

    /// <summary>Whoever runs the server has changed the progress.</summary>
    /// <param name="view">Tells the support what was done.</param>
    public void ShowCleanup(int view, Action onClose) =>
        Show("ui_cleanup_header", "ui_cleanup_text", IconType.IconSystem, false, "ui_ok_button", null, onClose, null, false, view);

    public void ShowNewServer() =>
        Show("ui_new_server_header", "ui_new_server_text", IconType.IconSystem, false, "ui_ok_button", null, null, null, true);

    public void ShowSaveIncorrect() => Show(
        "ui_save_error_dialog_caption", "ui_save_error_dialog_message", IconType.IconSaveFail, true, "ui_save_error_dialog_ok", null, null, null, true);

    /// <summary>Loading failed for a reason that a newer build or another start may mend.</summary>
    public void ShowBugReport() => Show(
        ErrorHeader, "ui_loading_error_description", IconType.IconSystem, true, ReportButton, null,
        () => _manager.DialogsManager.Get<BugReportDialog>()!.CreateReport(onClose: ShowBugReport), null, false);

    public void ShowInternalError() => Show(
        ErrorHeader, "ui_loading_error_description_internal", IconType.IconSystem, true, QuitButton, _bugReportWasClicked ? null : ReportButton,
        _manager.CloseApp, () => OnErrorSendReport(ShowInternalError, "#InternalLoadingError"), false);

    /// <summary>The purchase waits for someone's permission.</summary>
    public void ShowPurchaseDefer() => Show(
        "permission_dialog_title", "ui_purchase_deferred", IconType.None, false, "ui_ok_button", null, null, null, true);

    public void ShowClanError(string headerTerm, string descriptionTerm, object[]? args, Action? onOk, string buttonTerm) =>
        ShowSystemError(headerTerm, descriptionTerm, args, onOk, buttonTerm);

    public void ShowSystemError(string headerTerm, string descriptionTerm, object[]? args, Action? onOk, string buttonTerm) =>
        Show(headerTerm, descriptionTerm, IconType.IconSystem, true, buttonTerm, null, onOk, null, true, args ?? []);

    /// <summary>For developers: both texts are shown as they are.</summary>
    public void ShowForTestPurposes(string header, string description, Action? onOkClicked)
    {
        Show("", "", IconType.None, false, "ui_ok_button", null, onOkClicked, null, true);
        _header.SetLocalizedText(header);
        _description.SetLocalizedText(description);
    }

    /// <summary>Tells of the error by itself, while the player goes on.</summary>
    private void OnErrorSendReport(Action onRetry, string hashTag)
    {
        _bugReportWasClicked = true;
        onRetry();
        _manager.BugReporting.CreateUserReport(hashTag, "", () =>
        {
            // The report may arrive when the window is gone.
            if (_manager is null)
                return;
            Stage.Log.Info("OnReportSubmitted");
            _manager.UiManager.NotifyManager.ShowComplete("ui_bug_report_success".ToLocalized(), this.NoticePlace());
        });
    }

    /// <summary>Leaves only the way out.</summary>
    private void ShowFatal(string header, string description, IconType icon, bool red) =>
        Show(header, description, icon, red, QuitButton, null, _manager.CloseApp, null, false);

    private void ShowUpdate(string? skipButton, Action? onSkip) => Show(
        "ui_update_game_dialog_caption", "ui_update_game_dialog_message", IconType.IconUpdate, false,
        "ui_update_game_dialog_update_button", skipButton, GetUpdate, onSkip, false);

    private void GetUpdate()
    {
        StoreConfig.Of(Stage).RedirectToStore();
        _manager.CloseApp();
    }

    private void ReadNews()
    {
        StoreConfig.Of(Stage).RedirectToDevBlog();
        _manager.CloseApp();
    }

    /// <summary>Each try gives the server more time than the last.</summary>
    private void Retry(Action onRetry)
    {
        _retries++;
        _manager.RequestManager.Timeout.SetNextTimeoutStage();
        onRetry();
    }

    /// <summary>For pictures of the bare scene.</summary>
    private void OnMarketingUiBackdoor()
    {
        foreach (var canvas in _manager.BattleController?.BattleUiController.Container.Owner.Children ?? [])
        {
            var group = canvas.Get<CanvasGroup>() ?? canvas.Add<CanvasGroup>();
            group.Alpha = 1 - group.Alpha;
        }
    }

    private void ConfirmQuit()
    {
        _manager.AnalyticsManager.SendQuit();
        _manager.CloseApp();
    }
}
