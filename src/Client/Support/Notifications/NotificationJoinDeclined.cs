/*
 * Shows one fixed message without arguments through ShowNotice, which calls onComplete once the
 * pop-up has closed; its constant id lets HasNotification find it.
 */
using Murvel.Client.Core;

namespace Murvel.Client.Support;

/// <summary>A clan has turned the player down.</summary>
public sealed class NotificationJoinDeclined : IGameNotification
{
    private const string Header = "ui_clan_error_dialog_header";
    private const string Body = "ui_clan_notification_join_declined";

    public string Id => "clan_join_declined";

    public void Show(GameManager manager, Action onComplete) => manager.ShowNotice(Header, Body, null, onComplete);
}
