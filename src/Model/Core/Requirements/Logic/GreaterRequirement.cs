/*
 * Generates both amounts anew at each check, the first before the second, and compares them
 * strictly: 5 against 5 fails, 6 against 5 holds.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Holds when the first amount is above the second.</summary>
[TypeKey<IRequirement>("greater")]
public sealed class GreaterRequirement(RawNode node, References references) : Requirement(node)
{
    public IAmount First { get; } = node.GetRule<IAmount>("first", references);

    public IAmount Second { get; } = node.GetRule<IAmount>("second", references);

    public override bool Check(IEntity entity, World world) => First.Generate(entity, world) > Second.Generate(entity, world);
}
