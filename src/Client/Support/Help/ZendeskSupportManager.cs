using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Core;

namespace Murvel.Client.Support;

/// <summary>The player's way to help: the articles, and requests to whoever supports the game.</summary>
public sealed class ZendeskSupportManager(GameManager manager)
{
    // Numbers that the desk has given to its fields.
    private const long UidField = 360017560817;
    private const long EmailField = 360017560797;
    private const long QuantileField = 5303632626705;

    public bool IsHelpCenterActive => manager.DialogsManager.FullscreenDialogHost?.Current is Brk_ZendeskHelpCenterUI;

    public void OpenHelpCenter()
    {
        if (IsHelpCenterActive)
            return;
        manager.DialogsManager.CloseAllDialogs();
        manager.DialogsManager.ShowFullscreenDialog(new DialogContext(Brk_ZendeskHelpCenterUI.Id));
        manager.AnalyticsManager.SendWikiPressed();
    }

    public void HideHelpCenter()
    {
        if (IsHelpCenterActive)
            manager.DialogsManager.CloseAllDialogs();
    }

    /// <summary>Files a ticket. Without a support desk nothing is sent.</summary>
    /// <param name="onSendingCompleted">Called whether or not it was taken.</param>
    public void SendReport(ZendeskReportingParams report, Action? onSendingCompleted = null)
    {
        if (manager.Settings.Outside.SupportDesk is not { } desk)
            return;

        var (uid, quantile) = (manager.PlayerUid, manager.Player?.Quantile.Id ?? "");
        var comment = $"""
            {report.Description}

            Service information
            E-mail: {report.Email}
            Report: {report.UserReportId}
            Report link: {(report.UserReportId.Length > 0 ? manager.Settings.Servers.UserReportsUrl + report.UserReportId : "")}
            DeviceId: {DeviceFacts.GetDeviceId(manager.Stage.Preferences)}
            SocialId: {manager.SocialId}
            StoreId: {GameRuntimePlatform.CurrentPlatform}
            Paid: {quantile}

            """;
        var fields = new Dictionary<long, string> { [UidField] = uid, [EmailField] = report.Email, [QuantileField] = quantile };
        desk.CreateRequest(
            new SupportTicket(report.Summary, comment, manager.Player?.Name ?? "", report.Email, fields), report.ScreenshotBytes,
            manager.TakeAnswer<string?>(error =>
            {
                if (error is not null)
                    manager.Stage.Log.Warning("the support desk took no ticket: " + error);
                onSendingCompleted?.Invoke();
            }));
    }

    /// <summary>An article led the player to the form. The report's picture is to show the game.</summary>
    public void OnBugReportClicked()
    {
        HideHelpCenter();
        manager.DialogsManager.Get<BugReportDialog>()?.CreateReport();
    }
}
