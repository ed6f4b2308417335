/*
 * Opens the first conversation that the world offers for this character's avatar view and the
 * player, or lets the character say a phrase.
 */
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Talks to somebody.</summary>
[TypeKey<UseBehaviorBase>("conversation")]
public sealed class UseConversationBehaviour(BattleController battle) : UseBehaviorBase<GameCharacterController>(battle)
{
    public override bool IsSingleTap() => false;

    public override UseSprites GetPicture(IUseTargetController target) => UseSprites.ConversationSprite;

    /// <summary>
    /// No talk begins while a dialog is open, so one can't be started on top of another.
    /// </summary>
    protected override bool Check(GameCharacterController target) => !Battle.HasDialogs();

    protected override void Action(GameCharacterController target)
    {
        // Null means nothing to talk about, and a random phrase answers instead.
        if (World.Conversations.GetAvailableForAvatarView(target.AvatarView, Player) is not { } conversation)
        {
            target.Model.SayOneOf(target.AvatarView.Phrases, World.Random);
            return;
        }

        Battle.BattleUiController.Container.ConversationController.Show(conversation.Id);
    }
}
