/*
 * Passes a fixed score to the battle pass system and returns a result that names the pass and the
 * score. It extends Reward directly, since an ActionReward could return only the empty result.
 */
using Murvel.Model.Story;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Adds score to a battle pass.</summary>
[TypeKey<IReward>("add_battlepass_score")]
public sealed class AddBattlepassScoreReward(RawNode node) : Reward(node)
{
    private readonly string _battlepassId = node.GetId<BattlepassDescription>("battlepass_id");
    private readonly int _score = node.GetInt("score");

    public override IRewardResult Award(IEntity entity, World world)
    {
        world.BattlepassSystem.AddScoreFromRewards(_battlepassId, _score);
        return new AddBattlepassScoreRewardResult(Type, _battlepassId, _score);
    }
}
