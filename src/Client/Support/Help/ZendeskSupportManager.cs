using Murvel.Client.Core;
using Murvel.Client.Interface;

namespace Murvel.Client.Support;

/// <summary>The player's way to help: the articles, and requests to whoever supports the game.</summary>
public sealed class ZendeskSupportManager(GameManager manager)
{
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

    /// <summary>An article led the player to the form. The report's picture is to show the game.</summary>
    public void OnBugReportClicked()
    {
        HideHelpCenter();
        manager.DialogsManager.Get<BugReportDialog>()?.CreateReport();
    }
}
