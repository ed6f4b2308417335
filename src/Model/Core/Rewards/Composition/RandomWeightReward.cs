/*
 * Leaves the choice to WeightedEntry.Draw, which also gets the entity and the world, and passes
 * the list on to the chosen entry's reward. When the draw returns null, nothing is added.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>One of several rewards, drawn by weight.</summary>
[TypeKey<IReward>("weight")]
public sealed class RandomWeightReward(RawNode node, References references) : CalculatedReward(node)
{
    public IReadOnlyList<WeightReward> Rewards { get; } =
        node.GetNodeList("rewards").ConvertAll(entry => new WeightReward(entry, references));

    public override void CalculateRewards(List<IReward> promises, IEntity entity, World world) =>
        WeightedEntry.Draw(Rewards, entity, world)?.Reward.CalculateRewards(promises, entity, world);
}
