using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>A named amount.</summary>
public sealed class AmountContainer(string id, RawNode node, References references) : Description(id)
{
    public IAmount Amount { get; } = references.BuildTypedDescription<IAmount>(node);

    /// <summary>The named amounts that this one uses.</summary>
    internal List<string> UsedIds { get; } = node.FindTexts("amount_id");

    internal List<string> UsedRequirementIds { get; } = node.FindTexts("requirement_id");
}
