using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>A named requirement. It is looked up when checked, so named requirements may use each other in any order.</summary>
[TypeKey<IRequirement>("external")]
public sealed class ExternalRequirement(RawNode node, References references) : Requirement(node)
{
    public string RequirementId { get; } = node.GetId<RequirementContainer>("requirement_id");

    public override bool Check(IEntity entity, World world) => references.Requirements[RequirementId].Requirement.Check(entity, world);
}
