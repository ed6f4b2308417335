using Murvel.Model.Story;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Shows the errands of the day, once the board is built.</summary>
[TypeKey<UseBehaviorBase>("quest_board")]
public sealed class UseQuestBoardBehaviour(BattleController battle) : UseCollectionBehavior(battle)
{
    /// <summary>Whoever has set out for it gets there.</summary>
    protected override bool Check(IBuildingUseTarget target) => true;

    protected override void Open(IBuildingUseTarget target)
    {
        if (target.Building.Collection is { IsCompleted: false })
            base.Open(target);
        else
            Battle.PlayerController.UseBehaviors.UseQuestPoolBehaviour.RequestQuestPool(
                PlayerModel, QuestPoolCollectionModel.QuestBoardPool);
    }
}
