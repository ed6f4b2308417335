namespace Murvel.Model.Services.Notifications;

/// <summary>A notification that brings its own texts.</summary>
public abstract class TextPushNotificationDescription(string id, RawNode node) : PushNotificationDescription(id, node)
{
    public string Title { get; } = node.GetTerm("title");

    public string Text { get; } = node.GetTerm("text");
}
