using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>A row of a price table that holds for everybody, unless it names payer quantiles.</summary>
public abstract class QuantilePriceFilter(RawNode node)
{
    private readonly List<string>? _quantiles =
        node.ContainsKey("payer_quantiles") ? node.GetIds<QuantileDescription>("payer_quantiles") : null;

    public string TransactionId { get; } = node.GetTransaction("transaction_id");

    public bool Admits(string quantileId) => _quantiles?.Contains(quantileId) ?? true;
}
