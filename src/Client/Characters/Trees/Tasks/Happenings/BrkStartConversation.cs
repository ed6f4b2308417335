/*
 * Settles on a conversation id, then shows it only if there is one, no conversation is active and
 * no dialog is open.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Opens a conversation, by default the first that the owner has, unless something else is open.</summary>
public sealed class BrkStartConversation : InstantAction
{
    public SharedBrkCharacterModelVariable owner = new();
    public SharedString conversationId = new();

    protected override bool Try()
    {
        var conversations = Context.BattleController.BattleUiController.Container.ConversationController;
        // A given id is taken as it stands; only the fallback asks what is available to the
        // player.
        var id = conversationId.IsEmpty() ? FindOwn() : conversationId.Value;
        if (id is null || conversations.IsActive || Context.GameManager.DialogsManager.HasDialogs)
            return false;

        conversations.Show(id);
        return true;
    }

    /// <summary>
    /// Null without an owner or an available conversation, which makes the task fail.
    /// </summary>
    private string? FindOwn() => owner.Unwrap is { } speaker
        ? Context.World.Conversations.GetAvailableForAvatarView(speaker.AvatarView, Context.Player)?.Id
        : null;
}
