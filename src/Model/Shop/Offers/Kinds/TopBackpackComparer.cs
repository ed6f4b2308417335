/*
 * Compares backpacks by tier, then rarity, then level and, in one of the two shared instances,
 * durability; the first difference decides. GetRank works from a description alone and so leaves
 * out level and durability.
 */
using Murvel.Model.Items;
using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <summary>Orders backpacks from none to the best.</summary>
public sealed class TopBackpackComparer(bool withDurability) : IComparer<DurabilityInventoryStack?>
{
    public const string BackpackTag = "backpack";

    public static TopBackpackComparer DefaultImpl { get; } = new(withDurability: false);
    public static TopBackpackComparer ImplWithDurability { get; } = new(withDurability: true);

    /// <summary>A coarser order of the kinds: three steps to a tier.</summary>
    public static int GetRank(InventoryStackDescription? backpack) =>
        3 * (backpack?.Tier ?? 0) + backpack?.Rarity switch { Rarity.Uncommon => 1, Rarity.Rare or Rarity.Epic => 2, _ => 0 };

    /// <summary>
    /// Nullable.Compare puts a null key below the others and treats two nulls as equal; Math.Sign
    /// cuts the result to -1, 0 or 1.
    /// </summary>
    public int Compare(DurabilityInventoryStack? x, DurabilityInventoryStack? y) => Math.Sign(Nullable.Compare(GetKey(x), GetKey(y)));

    /// <summary>
    /// Without durability the last element is 0 for each stack, so backpacks that differ only in
    /// wear compare as equal.
    /// </summary>
    private (int, Rarity, int, double)? GetKey(DurabilityInventoryStack? stack) => stack is null
        ? null
        : (stack.GetDescription().Tier, stack.GetDescription().Rarity, stack.GetLevel(), withDurability ? stack.NormalizedDurability : 0);
}
