namespace Murvel.Model.Support;

/// <summary>The tests that the code asks by name. All of them have ended, so nobody takes part.</summary>
public sealed class BuiltinAbTests
{
    public BuiltinLegacyAb AbandonedCartWithDiscount { get; } = new();

    public BuiltinLegacyAb AbandonedCartWithoutDiscount { get; } = new();

    public BuiltinLegacyAb DailyVipPriceInShop { get; } = new();

    public BuiltinLegacyAb DailyRewardsNoviceOld { get; } = new();

    public BuiltinLegacyAb DailyRewardsNoviceNew { get; } = new();

    /// <summary>A test that has ended.</summary>
    public sealed class BuiltinLegacyAb
    {
        public bool IsAbActive => false;
    }

    /// <summary>A test that still runs: the player's variations decide.</summary>
    public sealed class BuiltinAbTest(AbVariationDescription description, AbTestsModel model)
    {
        public bool IsAbActive => model.IsAbActive(description);
    }
}
