namespace Murvel.Model.Characters;

/// <summary>Puts the strongest healing item first, and among equally strong ones the one most used up.</summary>
public sealed class RegenPowerComparer : IComparer<HealItemHealthRegenerationStatusEffect>
{
    public static RegenPowerComparer Instance { get; } = new();

    public int Compare(HealItemHealthRegenerationStatusEffect? x, HealItemHealthRegenerationStatusEffect? y) =>
        x == null || y == null ? 0 : (y.TotalAmount, x.RemainingAmount).CompareTo((x.TotalAmount, y.RemainingAmount));
}
