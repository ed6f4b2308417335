using Murvel.Client.Core;

namespace Murvel.Client.Support;

/// <summary>A clan has turned the player down.</summary>
public sealed class NotificationJoinDeclined : IGameNotification
{
    public string Id => "clan_join_declined";

    public void Show(GameManager manager, Action onComplete) => manager.SystemMessageDialog.ShowClanError(
        "ui_clan_error_dialog_header", "ui_clan_notification_join_declined", null, onComplete, "ui_ok_button");
}
