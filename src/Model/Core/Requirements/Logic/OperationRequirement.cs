/*
 * Generates both amounts at each check and hands them, in that order, to the operator built from
 * the node. The order matters: with "lesser", 3 and 5 hold, 5 and 3 don't.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Compares two amounts.</summary>
[TypeKey<IRequirement>("operation")]
public sealed class OperationRequirement(RawNode node, References references) : Requirement(node)
{
    public IAmount First { get; } = node.GetRule<IAmount>("first", references);

    public IAmount Second { get; } = node.GetRule<IAmount>("second", references);

    public IComprasion Comprassion { get; } = node.GetRule<IComprasion>("operation", references);

    public override bool Check(IEntity entity, World world) =>
        Comprassion.Check(First.Generate(entity, world), Second.Generate(entity, world));
}
