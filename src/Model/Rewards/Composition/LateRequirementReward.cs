namespace Murvel.Model.Rewards.Composition;

/// <summary>A <see cref="RequirementReward"/> whose preview checks the requirement only when it is rebuilt.</summary>
[TypeKey<IReward>("late_requirement")]
public sealed class LateRequirementReward(RawNode node, References references) : RequirementReward(node, references);
