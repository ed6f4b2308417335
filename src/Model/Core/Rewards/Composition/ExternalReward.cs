using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>A named reward. It is looked up when calculated, so named rewards may use each other in any order.</summary>
[TypeKey<IReward>("external")]
public sealed class ExternalReward : CalculatedReward
{
    private readonly References _references;

    public ExternalReward(RawNode node, References references)
        : base(node) =>
        (RewardId, _references) = (node.GetId<RewardContainer>("reward_id"), references);

    public ExternalReward(string rewardId, References references)
        : base(string.Empty) =>
        (RewardId, _references) = (rewardId, references);

    public string RewardId { get; }

    public IReward GetExternalReward() => _references.Rewards[RewardId].Reward;

    public override void CalculateRewards(List<IReward> promises, IEntity entity, World world) =>
        GetExternalReward().CalculateRewards(promises, entity, world);
}
