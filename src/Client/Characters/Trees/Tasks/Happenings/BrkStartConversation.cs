using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Opens a conversation, by default the first that the owner has, unless something else is open.</summary>
public sealed class BrkStartConversation : InstantAction
{
    public SharedBrkCharacterModelVariable owner = new();
    public SharedString conversationId = new();

    protected override bool Try()
    {
        var hud = Context.BattleController.BattleUiController.Container;
        var conversations = hud.ConversationController;
        var id = conversationId.IsEmpty()
            ? Context.World.Conversations.GetAvailableForAvatarView(owner.Unwrap?.AvatarView, Context.Player)?.Id
            : conversationId.Value;
        if (id is null || conversations.IsActive || Context.GameManager.DialogsManager.HasDialogs)
            return false;

        // A call is over for its quest as soon as it begins.
        if (Context.World.References.Conversations[id].IsInPassing && !hud.MainUiController.Container.Wireless.IsFree)
            return false;
        conversations.Begin(id);
        return true;
    }
}
