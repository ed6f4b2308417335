using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>A fixed price or grant in the premium currency.</summary>
[TypeKey<CoinDefinitionDescription>("donut")]
public sealed class DonutCoinDefinitionDescription(string id, RawNode node, References references)
    : CoinDefinitionDescription(id, node, references)
{
    /// <summary>Whether the player can afford a signed amount, which is negative for a cost.</summary>
    public static bool CheckMany(int cost, Player player) => player.Donut.Amount + cost >= 0;

    public static bool CheckMany(IEnumerable<DonutCoinDefinitionDescription> definitions, Player player) =>
        CheckMany(definitions.Sum(definition => definition.Amount), player);

    public static void PayMany(IEnumerable<DonutCoinDefinitionDescription> definitions, Player player)
    {
        foreach (var definition in definitions)
            definition.Pay(player);
    }

    public bool Check(Player player) => CheckMany(Amount, player);

    public void Pay(Player player) => player.ApplyTransactionReceipt(this);
}
