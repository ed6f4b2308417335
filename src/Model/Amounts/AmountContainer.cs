/*
 * Pairs an id with the amount that the references build from its node.
 */
namespace Murvel.Model.Amounts;

/// <summary>A named amount.</summary>
public sealed class AmountContainer(string id, RawNode node, References references) : Description(id)
{
    public IAmount Amount { get; } = references.BuildTypedDescription<IAmount>(node);
}
