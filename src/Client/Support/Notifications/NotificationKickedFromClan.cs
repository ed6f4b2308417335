using Murvel.Client.Core;

namespace Murvel.Client.Support;

/// <summary>The player was removed from a clan.</summary>
public sealed class NotificationKickedFromClan(string leaderName, string clanName) : IGameNotification
{
    public string Id => "clan_kicked";

    public void Show(GameManager manager, Action onComplete) => manager.SystemMessageDialog.ShowClanError(
        "ui_clan_kick_confirm_header", "ui_clan_kick_you", [manager.ShowWritten(leaderName), manager.ShowWritten(clanName)], onComplete, "ui_ok_button");
}
