using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Support;

/// <summary>A battle pass has new weekly tasks.</summary>
[TypeKey<PushNotificationDescription>("battlepass_weekly_refresh")]
public sealed class BattlepassWeeklyRefreshNotificationDescription(string id, RawNode node)
    : BattlepassPushNotificationDescription(id, node);
