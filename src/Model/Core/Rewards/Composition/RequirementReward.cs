/*
 * Passes the list on to the inner reward when the requirement holds at calculation time, and
 * otherwise adds nothing, which makes Award return the empty result if no other leaf was found.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>A reward that is given only while a requirement holds.</summary>
[TypeKey<IReward>("requirement")]
public class RequirementReward : BaseRequirementReward
{
    public RequirementReward(RawNode node, References references)
        : base(node, references)
    {
        if (Reward is EmptyReward)
            node.LogRewardMistake("requirement reward have empty reward.");
    }

    public override void CalculateRewards(List<IReward> promises, IEntity entity, World world)
    {
        if (Requirement.Check(entity, world))
            Reward.CalculateRewards(promises, entity, world);
    }
}
