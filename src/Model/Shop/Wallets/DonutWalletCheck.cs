using Murvel.Model.Core;

namespace Murvel.Model.Shop;

/// <summary>A premium price of another wallet would be checked against the donuts, and paid with something else.</summary>
public sealed class DonutWalletCheck : IDesignCheck
{
    public void Check(References references, DesignReport report)
    {
        foreach (var coin in references.CoinDefinitions.Values)
        {
            if (coin is DonutCoinDefinitionDescription or DonutTimeCoinDefinitionDescription
                && coin.GetTypeId(null) != PlayerTransactionsModel.DonutWalletId)
                report.Error(coin, $"is in donuts, so its coin type must be '{PlayerTransactionsModel.DonutWalletId}'");
        }
    }
}
