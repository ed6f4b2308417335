/*
 * Lets the player use a character as a partner for questions, as long as the battle has no
 * dialogs, and starts the chat dialog with that character.
 */
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Shared.Factories;

namespace Murvel.Client.Company;

/// <summary>Asks somebody who answers questions.</summary>
[TypeKey<UseBehaviorBase>("ai_chat")]
public sealed class AIChatBehavior(BattleController battle) : UseBehaviorBase<GameCharacterController>(battle)
{
    public override bool IsSingleTap() => false;

    /// <summary>
    /// The request limit changes only the picture; Check doesn't ask about it.
    /// </summary>
    public override UseSprites GetPicture(IUseTargetController target) =>
        Player.AIChat.IsRequestLimit() ? UseSprites.DefaultSprite : UseSprites.ConversationSprite;

    protected override bool Check(GameCharacterController target) => !Battle.HasDialogs();

    protected override void Action(GameCharacterController target) => Dialogs.Get<AIChatQuestionDialogController>()?.StartChat(target);
}
