using Murvel.Shared.Serialization;

namespace Murvel.Model.Support;

/// <summary>A notification about the battle passes.</summary>
public class BattlepassPushNotificationDescription(string id, RawNode node) : TextPushNotificationDescription(id, node)
{
    /// <summary>How many may be scheduled at once.</summary>
    public int MaxNotifications { get; } = node.GetInt("max_notifications", 1);
}
