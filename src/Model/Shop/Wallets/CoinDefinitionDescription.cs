using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>A price or a grant: a signed amount of a coin type. Paying never refuses, so callers check first.</summary>
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
public abstract class CoinDefinitionDescription(string id, RawNode node, References references) : TypedDescription(id, node)
{
    /// <summary>Negative takes coins, positive gives them.</summary>
    public int Amount { get; } = node.GetInt("amount");

    public CoinTypeDescription? CoinType { get; } = references.CoinTypes.GetByKeyIfContains(node, "coin_type_id");

    /// <summary>The cost as the player sees it.</summary>
    public int Price => -Amount;

    /// <summary>The id of the wallet that a transaction changes.</summary>
    public string GetTypeId(DynamicTypeState? dynamicTypeState) => dynamicTypeState?.Type ?? CoinType?.Id ?? string.Empty;
}
