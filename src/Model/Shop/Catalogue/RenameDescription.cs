using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>What it costs to change a kind of name.</summary>
public sealed class RenameDescription(string id, RawNode node, References references) : Description(id)
{
    public int FreeCount { get; } = node.GetInt("free_count");

    /// <summary>Of each change after the free ones.</summary>
    public CoinDefinitionDescription? Cost { get; } = references.CoinDefinitions.GetOptional(node, "cost");
}
