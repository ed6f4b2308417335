using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>A named requirement.</summary>
public sealed class RequirementContainer(string id, RawNode node, References references) : Description(id)
{
    public IRequirement Requirement { get; } = references.BuildTypedDescription<IRequirement>(node);

    /// <summary>The named requirements that this one uses.</summary>
    internal List<string> UsedIds { get; } = node.FindTexts("requirement_id");

    internal List<string> UsedAmountIds { get; } = node.FindTexts("amount_id");
}
