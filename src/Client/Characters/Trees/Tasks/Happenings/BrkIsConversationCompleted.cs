/*
 * Asks the world's conversations about the id; an empty id counts as not held and isn't looked up.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>The conversation has been held.</summary>
public sealed class BrkIsConversationCompleted : BrkConditional
{
    public SharedString conversationId = new();

    protected override bool Holds() => !conversationId.IsEmpty() && Context.World.Conversations.IsComplete(conversationId.Text());
}
