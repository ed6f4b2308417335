/*
 * Turns a tier and a count of sales into a discount, and checks a given discount against the same
 * table. Both go through GetBase, so they agree on the base value.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>Discounts in percent by the sales that a slot has had, with a random last digit.</summary>
public sealed class ShopV2DiscountTableDescription(string id, RawNode node) : Description(id)
{
    private readonly List<int> _digits = node.GetIntList("digits");
    private readonly List<List<int>> _tiers = [.. node.GetNode("tier").GetNodes().Select(tier => tier.GetIntList("discounts"))];

    /// <summary>
    /// With discounts 20, 30, 40 and 5 sales, the base is 40; a digit of 7 makes 47.
    /// </summary>
    public int CreateDiscount(int tier, int sellsInSlot, RandomsModel randoms) =>
        GetBase(tier, sellsInSlot) is { } discount
            ? discount + (_digits.Count > 0 ? _digits[randoms.EngineRange(0, _digits.Count)] : 0)
            : 0;

    /// <summary>
    /// A base of 40 accepts 40 to 49, so digits must lie in 0 to 9. Without a base only 0 passes.
    /// </summary>
    public bool ValidateDiscount(int tier, int sellsInSlot, int discount) =>
        GetBase(tier, sellsInSlot) is { } lowest ? lowest <= discount && discount < lowest + 10 : discount == 0;

    /// <summary>
    /// Tiers count from 1 and sales from 0; values outside the table use its nearest end.
    /// </summary>
    private int? GetBase(int tier, int sellsInSlot) =>
        _tiers.Count > 0 && _tiers[Math.Clamp(tier - 1, 0, _tiers.Count - 1)] is { Count: > 0 } discounts
            ? discounts[Math.Clamp(sellsInSlot, 0, discounts.Count - 1)]
            : null;
}
