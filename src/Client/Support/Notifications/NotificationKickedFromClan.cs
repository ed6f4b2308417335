/*
 * Shows a message with the leader's name and then the clan's as its arguments, both passed through
 * ShowWritten, and calls onComplete once the pop-up has closed.
 */
using Murvel.Client.Core;

namespace Murvel.Client.Support;

/// <summary>The player was removed from a clan.</summary>
public sealed class NotificationKickedFromClan(string leaderName, string clanName) : IGameNotification
{
    private const string Header = "ui_clan_kick_confirm_header";
    private const string Body = "ui_clan_kick_you";

    public string Id => "clan_kicked";

    public void Show(GameManager manager, Action onComplete) =>
        manager.ShowNotice(Header, Body, [manager.ShowWritten(leaderName), manager.ShowWritten(clanName)], onComplete);
}
