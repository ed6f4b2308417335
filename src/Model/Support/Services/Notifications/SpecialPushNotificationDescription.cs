using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Support;

/// <summary>A notification whose text and time the client decides.</summary>
[TypeKey<PushNotificationDescription>("special")]
public sealed class SpecialPushNotificationDescription(string id, RawNode node) : PushNotificationDescription(id, node);
