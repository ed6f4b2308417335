/*
 * Pairs an optional item reward with an optional donut payment, both read under keys that the
 * caller passes, lists them for display and pays them out with analytics.
 */
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Shared.Extensions;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>What one line of the diary gives for a chapter or at the end: items, donuts or both.</summary>
public sealed class SettlerDiaryReward(RawNode node, string stacksKey, string donutsKey, References references)
{
    public IReward? Stacks { get; } =
        references.StackCollections.GetOptional(node, stacksKey) is { } stacks ? new StackCollectionReward(stacks) : null;

    public DonutCoinDefinitionDescription? Donuts { get; } =
        (DonutCoinDefinitionDescription?)references.CoinDefinitions.GetByKeyIfContains(node.TryGetNode(donutsKey), "coin_id");

    public List<SingleRewardInfo> GetInfos(World world) =>
    [
        .. QuestRewardsHelper.GetInfos(world, Stacks),
        .. QuestRewardsHelper.GetInfos(world, Donuts is { Amount: > 0 } ? new DonutReward(Donuts.Id, world.References) : null),
    ];

    /// <summary>
    /// The number only labels the analytics events; it doesn't select the reward.
    /// </summary>
    public void Award(int chapterNumber, World world)
    {
        var analytics = world.Providers.Analytics;
        var parameters = new Dictionary<string, string> { ["wave"] = chapterNumber.ToStringLookup() };
        // The items are given inside the argument, so removing the analytics call would also
        // remove the award.
        if (Stacks is not null)
            analytics.SendResourceGainedCustom(QuestRewardsHelper.Award(world, Stacks), "settler_diary", "chapter", parameters);
        // Without donuts, neither a payment nor an accrual event follows.
        if (Donuts is null)
            return;
        Donuts.Pay(world.Player);
        analytics.SendInAppAccrual("settler_diary", "chapter", Donuts.Amount, isPurchase: false, Donuts.CoinType?.AnalyticsId, parameters);
    }
}
