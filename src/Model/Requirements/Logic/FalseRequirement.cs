/*
 * Fails each check without looking at the entity or the world.
 */
namespace Murvel.Model.Requirements.Logic;

/// <summary>Never holds.</summary>
[TypeKey<IRequirement>("false")]
public sealed class FalseRequirement(RawNode node) : Requirement(node)
{
    public override bool Check(IEntity entity, World world) => false;
}
