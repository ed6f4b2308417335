/*
 * Adds a lead time in days to the battle pass notification, and is registered under the key
 * "battlepass_end_soon".
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Support;

/// <summary>A battle pass is about to end.</summary>
[TypeKey<PushNotificationDescription>("battlepass_end_soon")]
public sealed class BattlepassEndSoonNotificationDescription(string id, RawNode node) : BattlepassPushNotificationDescription(id, node)
{
    public int DaysBeforeEnd { get; } = node.GetInt("days_before_end");
}
