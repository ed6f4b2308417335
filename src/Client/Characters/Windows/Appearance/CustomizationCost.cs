using Murvel.Model.Shop;

namespace Murvel.Client.Characters;

/// <summary>What a choice of looks costs: plain amounts, and prices of the design data that are paid one by one.</summary>
public sealed class CustomizationCost
{
    private readonly List<DonutCoinDefinitionDescription> _coinDefinitions = [];

    public int Cost { get; private set; }

    public IReadOnlyList<DonutCoinDefinitionDescription> CoinDefinitions => _coinDefinitions;

    public void Clear()
    {
        Cost = 0;
        _coinDefinitions.Clear();
    }

    public void Add(int amount) => Cost += amount;

    public void Add(DonutCoinDefinitionDescription coinDefinition)
    {
        Cost += coinDefinition.Price;
        _coinDefinitions.Add(coinDefinition);
    }
}
