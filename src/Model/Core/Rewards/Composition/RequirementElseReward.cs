/*
 * Checks the inherited requirement once per calculation and resolves just one of the two branches
 * with the same promises list.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>One reward while a requirement holds, another otherwise.</summary>
[TypeKey<IReward>("requirement_else")]
public sealed class RequirementElseReward : BaseRequirementReward
{
    public RequirementElseReward(RawNode node, References references)
        : base(node, references)
    {
        ElseReward = node.GetRule<IReward>("else_reward", references);
        // Reported only; an empty branch still loads and grants nothing on its side. The test sees
        // an EmptyReward written directly here, not one reached through an ExternalReward.
        if (Reward is EmptyReward)
            node.LogRewardMistake("requirement else reward have empty reward.");
        if (ElseReward is EmptyReward)
            node.LogRewardMistake("requirement else reward have empty else reward.");
    }

    public IReward ElseReward { get; }

    public override void CalculateRewards(List<IReward> promises, IEntity entity, World world) =>
        (Requirement.Check(entity, world) ? Reward : ElseReward).CalculateRewards(promises, entity, world);
}
