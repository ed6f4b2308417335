namespace Murvel.Model.Services.Notifications;

/// <summary>A notification whose text and time the client decides.</summary>
[TypeKey<PushNotificationDescription>("special")]
public sealed class SpecialPushNotificationDescription(string id, RawNode node) : PushNotificationDescription(id, node);
