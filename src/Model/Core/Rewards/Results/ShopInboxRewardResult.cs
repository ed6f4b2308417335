/*
 * Reports one grant to the inbox and can absorb further results for the same item. Both
 * dictionaries are copied on construction, so a merge leaves the caller's maps unchanged.
 */
namespace Murvel.Model.Core;

/// <summary>Items were put into the inbox.</summary>
public sealed class ShopInboxRewardResult(
    string type, string itemId, int amount, IReadOnlyDictionary<string, float> stats, IReadOnlyDictionary<string, float> flucts)
    : RewardResult(type)
{
    public string ItemId { get; } = itemId;

    public int Amount { get; set; } = amount;

    public Dictionary<string, float> Stats { get; } = new(stats);

    public Dictionary<string, float> Flucts { get; } = new(flucts);

    /// <summary>Adds another result for the same item, its stats included.</summary>
    public void Merge(ShopInboxRewardResult? other)
    {
        // The check comes before any addition, so a rejected merge changes nothing.
        if (other?.ItemId != ItemId)
            throw InvalidMerge();

        Amount += other.Amount;
        AddValues(Stats, other.Stats);
        AddValues(Flucts, other.Flucts);
    }

    private static void AddValues(Dictionary<string, float> sums, Dictionary<string, float> values)
    {
        // A stat missing from the sums counts as 0: {a: 1} plus {a: 2, b: 3} gives {a: 3, b: 3}.
        foreach (var (stat, value) in values)
            sums[stat] = sums.GetValueOrDefault(stat) + value;
    }
}
