using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Support;

/// <summary>A battle pass has begun.</summary>
[TypeKey<PushNotificationDescription>("battlepass_start")]
public sealed class BattlepassStartNotificationDescription(string id, RawNode node) : BattlepassPushNotificationDescription(id, node);
