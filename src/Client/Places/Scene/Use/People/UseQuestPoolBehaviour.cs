/*
 * Prepares a character's quest pool and opens the quest book on it. A use goes through
 * RequestQuestPool with the character's own pool, while other callers may name a different one.
 */
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Asks somebody for quests.</summary>
[TypeKey<UseBehaviorBase>("quest_pool")]
public sealed class UseQuestPoolBehaviour(BattleController battle) : UseBehaviorBase<GameCharacterController>(battle)
{
    public override bool IsSingleTap() => false;

    public override UseSprites GetPicture(IUseTargetController target) => UseSprites.TraderSprite;

    /// <param name="questGiver">Says why, if there is nothing to do.</param>
    /// <param name="questPoolId">Without one, the giver's own.</param>
    public void RequestQuestPool(CharacterModel questGiver, string? questPoolId)
    {
        // Null and an empty id both fall back to the pool of the giver's avatar view.
        var pool =
            Player.QuestPoolCollection.GetOrCreatePool(string.IsNullOrEmpty(questPoolId) ? questGiver.AvatarView.QuestPoolId : questPoolId);
        // Filling the pool and binding it to the present location come before the check, which
        // then judges its current state.
        pool.PopulateQuests();
        pool.UpdateQuestBoundLocation(World.GlobalMapMovement.GlobalMapLocationDescription.Id);
        if (!pool.CheckIsActive(Player, out var speech))
        {
            questGiver.SayLocalized(speech?.ToLocalized());
            return;
        }

        Dialogs.ShowFullscreenDialog(new QuestBookDialogContext(pool: pool));
    }

    protected override void Action(GameCharacterController target) => RequestQuestPool(target.Model, null);
}
