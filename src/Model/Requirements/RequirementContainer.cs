/*
 * Gives an id to a requirement that is built from the same node.
 */
namespace Murvel.Model.Requirements;

/// <summary>A named requirement.</summary>
public sealed class RequirementContainer(string id, RawNode node, References references) : Description(id)
{
    public IRequirement Requirement { get; } = references.BuildTypedDescription<IRequirement>(node);
}
