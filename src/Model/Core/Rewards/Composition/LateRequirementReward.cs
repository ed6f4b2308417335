using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>A <see cref="RequirementReward"/> whose preview checks the requirement only when it is rebuilt.</summary>
[TypeKey<IReward>("late_requirement")]
public sealed class LateRequirementReward(RawNode node, References references) : RequirementReward(node, references);
