using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Support;

/// <summary>Tells the player that a wait is over.</summary>
[TypeKey<PushNotificationDescription>("cooldown")]
public sealed class CooldownPushNotificationDescription(string id, RawNode node, References references)
    : TextPushNotificationDescription(id, node)
{
    /// <summary>Seconds until the notification.</summary>
    public IAmount Cooldown { get; } = node.GetRule<IAmount>("cooldown", references);

    /// <summary>Seconds; a shorter wait isn't worth a notification.</summary>
    public int RequiredMinCooldownTime { get; } = node.GetInt("required_min_cooldown_time");
}
