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
    /// <param name="questGiver">Says why, if there is nothing to do.</param>
    /// <param name="questPoolId">Without one, the giver's own.</param>
    public void RequestQuestPool(CharacterModel questGiver, string? questPoolId)
    {
        var pool =
            Player.QuestPoolCollection.GetOrCreatePool(string.IsNullOrEmpty(questPoolId) ? questGiver.AvatarView.QuestPoolId : questPoolId);
        pool.PopulateQuests();
        pool.UpdateQuestBoundLocation(World.GlobalMapMovement.GlobalMapLocationDescription.Id);
        if (!pool.CheckIsActive(Player, out var speech))
        {
            questGiver.SayLocalized(speech?.ToLocalized());
            return;
        }

        Dialogs.ShowFullscreenDialog(new QuestBookDialogContext(pool: pool));
    }

    /// <summary>Whoever has no new quest only has something to say: the running ones are in the quest book.</summary>
    protected override void Action(GameCharacterController target)
    {
        var pool = Player.QuestPoolCollection.GetOrCreatePool(target.AvatarView.QuestPoolId);
        pool.PopulateQuests();
        if (pool.QuestBoard.Any() || target.AvatarView.Phrases.Count == 0)
            RequestQuestPool(target.Model, null);
        else
            target.Model.SayOneOf(target.AvatarView.Phrases, World.Random);
    }
}
