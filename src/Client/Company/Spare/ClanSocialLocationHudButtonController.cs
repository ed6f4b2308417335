using Murvel.Client.Interface;
using Murvel.Client.Support;

namespace Murvel.Client.Company;

/// <summary>On the clan's own grounds: opens the clan's window. Its badge counts the news from the clan.</summary>
public sealed class ClanSocialLocationHudButtonController : HudButtonController
{
    private GameNotificationController Notices => Manager.ClanManager.NotificationController;

    protected override void Subscribe()
    {
        Listen(Notices, nameof(Notices.OnNotificationAdded), (IGameNotification _) => UpdateState());
        Listen(Notices, nameof(Notices.OnNotificationRemoved), (IGameNotification _) => UpdateState());
    }

    protected override void UpdateState()
    {
        SetWanted(Battle.Location.IsMyClanBase);
        SetCount(Notices.Count);
    }

    protected override DialogContext CreateDialogContext() => new ClanDialogContext();
}
