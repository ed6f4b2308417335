using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Support;

/// <summary>Calls back a player who has been away.</summary>
[TypeKey<PushNotificationDescription>("return_to_game")]
public sealed class ReturnToGamePushNotificationDescription(string id, RawNode node) : TextPushNotificationDescription(id, node)
{
    public int DelayInDays { get; } = node.GetInt("delay_in_days");
}
