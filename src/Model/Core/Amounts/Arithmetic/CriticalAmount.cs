/*
 * Checks the requirement anew on each Generate, then generates the chosen amount for the same
 * entity and world.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>One amount while a requirement holds, another otherwise.</summary>
[TypeKey<IAmount>("critical")]
public sealed class CriticalAmount(RawNode node, References references) : Amount(node)
{
    private readonly IRequirement _requirement = node.GetRule<IRequirement>("requirement", references);
    private readonly IAmount _regular = node.GetRule<IAmount>("regular", references);
    private readonly IAmount _critical = node.GetRule<IAmount>("critical", references);

    /// <summary>
    /// The amount that isn't chosen is not generated, so a random draw in it uses up no roll.
    /// </summary>
    public override double Generate(IEntity entity, World world) =>
        (_requirement.Check(entity, world) ? _critical : _regular).Generate(entity, world);
}
