/*
 * Opens the quest book if the quest system has a quest to finish with this character, and
 * otherwise has the character say a phrase.
 */
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Hands in a quest.</summary>
[TypeKey<UseBehaviorBase>("finish_quest")]
public sealed class UseFinishQuestBehaviour(BattleController battle) : UseBehaviorBase<GameCharacterController>(battle)
{
    public override bool IsSingleTap() => false;

    public override UseSprites GetPicture(IUseTargetController target) => UseSprites.TraderSprite;

    protected override void Action(GameCharacterController target)
    {
        // Asked by the id of the avatar view, so characters that share a view take the same
        // quests.
        if (!World.QuestSystem.HasQuestToFinishForAvatarView(target.AvatarView.Id))
        {
            target.Model.SayOneOf(target.AvatarView.UseControllerPhrases, World.Random);
            return;
        }

        Dialogs.ShowFullscreenDialog(new QuestBookDialogContext());
    }
}
