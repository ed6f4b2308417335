/*
 * Shows a button that leads to the clan dialog and carries the number of clan notices. Each added
 * or removed notice has the count read again from the notification controller, so the notice
 * itself is ignored.
 */
using Murvel.Client.Interface;
using Murvel.Client.Support;
using Murvel.Model.Interface;
using Murvel.Shared.Factories;

namespace Murvel.Client.Company;

/// <summary>Leads to the player's clan from other windows.</summary>
[TypeKey<RightPanelButtonModel>("clans_social")]
public sealed class ClanSocialRightPanelButtonModel(RightPanelButtonDescription description)
    : PermanentRightPanelButtonModel<ClanDialogContext>(description)
{
    private IClanManager Clans => Manager.ClanManager;

    protected override void OnShow()
    {
        var notices = Clans.NotificationController;
        ListenWhileShown(notices, nameof(notices.OnNotificationAdded), (IGameNotification _) => UpdateNotify());
        ListenWhileShown(notices, nameof(notices.OnNotificationRemoved), (IGameNotification _) => UpdateNotify());
        // Notices that were there before the subscription raise no event here, so the first count
        // is taken by hand.
        UpdateNotify();
    }

    protected override bool CheckIsVisible() => Clans.MyClan is not null && Clans.IsPlayerOnSafeLocation() && base.CheckIsVisible();

    private void UpdateNotify() => Notify.Set(Clans.NotificationController.Count > 0, Clans.NotificationController.Count);
}
