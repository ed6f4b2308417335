/*
 * Adds a title and a text, both read as terms, to the switch and level that its base reads.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Support;

/// <summary>A notification that brings its own texts.</summary>
public abstract class TextPushNotificationDescription(string id, RawNode node) : PushNotificationDescription(id, node)
{
    public string Title { get; } = node.GetTerm("title");

    public string Text { get; } = node.GetTerm("text");
}
