/*
 * Looks up the variation once, when the rule is built, and asks the A/B tests at each check
 * whether it's active. The entity plays no part.
 */
using Murvel.Model.Support;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The player is in a variation of an A/B test.</summary>
[TypeKey<IRequirement>("ab_test_active")]
public sealed class AbTestActiveRequirement(RawNode node, References references) : Requirement(node)
{
    public AbVariationDescription AbVariation { get; } = references.AbVariations[node.GetString("ab_variation_id")];

    public override bool Check(IEntity entity, World world) => world.AbTests.IsAbActive(AbVariation);
}
