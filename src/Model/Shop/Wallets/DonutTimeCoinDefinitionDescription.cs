using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Formulas;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>A price in the premium currency for skipping a wait.</summary>
[TypeKey<CoinDefinitionDescription>("donut_time")]
public sealed class DonutTimeCoinDefinitionDescription(string id, RawNode node, References references)
    : CoinDefinitionDescription(id, node, references)
{
    public TimePriceCalculator TimePriceCalculator { get; } = new(node.GetNode("time_price_calculator"));

    /// <summary>Prices the wait, and tells whether the player can afford it.</summary>
    public bool CheckTime(ulong seconds, Player player, out TimePriceCalculator.State timePrice)
    {
        timePrice = TimePriceCalculator.Calculate(seconds);
        return DonutCoinDefinitionDescription.CheckMany(timePrice.Amount, player);
    }

    public void PayTime(TimePriceCalculator.State timePrice, Player player) => player.ApplyTransactionReceipt(this, timePrice);
}
