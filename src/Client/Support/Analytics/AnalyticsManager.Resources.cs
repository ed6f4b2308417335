/*
 * Turns gains and spends of items, gold and donuts into four event names, two for resources and
 * two for currencies. Reward results are taken apart recursively until each part reaches the
 * overload with a plain resource id, except pets, which are handed to the player's pet model.
 * Fields such as wave, round and price carry different things in different methods, so their
 * meaning depends on the event and its source or place. Fields go out through Send or, in the two
 * context overloads, directly through the channel, which drops empty values.
 */
using System.Globalization;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Model.Support;
using Murvel.Platform.Stages;
using Murvel.Shared.Extensions;
using Fields = System.Collections.Generic.IReadOnlyDictionary<string, string>;

namespace Murvel.Client.Support;

/// <content>Items and currencies that are gained and spent.</content>
public sealed partial class AnalyticsManager
{
    /// <summary>
    /// These four names are shared by the methods below; changing one renames the event for all of
    /// its senders.
    /// </summary>
    private const string Gained = "resources_gained";
    private const string Spent = "resources_spend";
    private const string CurrencyGained = "gain_virtual_currency";
    private const string CurrencySpent = "spend_virtual_currency";

    /// <param name="durability">A share of the maximum; 0 where it doesn't apply.</param>
    public void SendResourceGained(
        string resourceId, int count, string? source, string? subSource, double durability = 0, int itemLevel = -1, Fields? custom = null,
        string? subVia = null)
    {
        // An empty source is only logged. The event still goes out, but without the source field,
        // since the channel removes empty values.
        if (string.IsNullOrEmpty(source))
            Stage.Log.Error("Analytics source is empty!");
        // The custom fields are applied last, so a custom "count" would replace the count given
        // here.
        Send(
            Gained, custom, ("resource", resourceId), ("count", count), ("source", source), ("sub_source", subSource),
            ("durability_in", Invariant(durability)), ("sub_via", subVia), Field.Positive("blueprint_level", itemLevel));
    }

    /// <summary>
    /// A null stack sends nothing. Otherwise durability, level and rating are read from the stack,
    /// and the rating id travels as sub_via; a stack without durability has no rating here and
    /// reports 0.
    /// </summary>
    public void SendResourceGained(IInventoryStack? stack, int count, string? source, string? subSource, Fields? custom = null)
    {
        if (stack is not null)
        {
            var rating = (stack as DurabilityInventoryStack)?.Rating?.Id;
            SendResourceGained(stack.Id, count, source, subSource, DurabilityOf(stack), stack.GetLevel(), custom, rating);
        }
    }

    /// <summary>One event for each item and pet of the result.</summary>
    public void SendResourceGained(IRewardResult? result, string? source, string? subSource, Fields? custom = null)
    {
        // A null result or a type without a case sends nothing.
        switch (result)
        {
            // Each part runs through this same switch, so nested composites are flattened and each
            // part gets the same source and custom fields.
            case CompositeRewardResult composite:
                foreach (var part in composite.RewardResults)
                    SendResourceGained(part, source, subSource, custom);
                break;
            case LimitedInventoryStackRewardResult limited:
                // Only what fitted is counted: adding 10 with 3 left over reports 7. If nothing
                // fitted, an event with count 0 is still sent.
                SendResourceGained(limited.StackId, limited.AddAmount - limited.RestAmount, source, subSource, custom: custom);
                break;
            case SingleInventoryStackRewardResult single:
                SendResourceGained(single.StackId, 1, source, subSource, custom: custom);
                break;
            case DurabilityInventoryStackRewardResult worn:
                // This picks the overload for stacks, which fills in durability, level and rating
                // and ignores a null stack.
                SendResourceGained(worn.Stack, 1, source, subSource, custom);
                break;
            // Without a world this case doesn't match and the reward isn't reported, because the
            // item description and rating come from the world.
            case ShopInboxRewardResult inbox when _manager.World is { } world:
                var item = world.References.InventoryStacks.GetValueOrDefault(inbox.ItemId);
                // Such a reward carries an item id and no stack, so durability is 1, the full
                // share, for a kind that wears and 0 otherwise. An id unknown to the references
                // gives 0 and no rating, but the event is still sent.
                SendResourceGained(
                    inbox.ItemId, inbox.Amount, source, subSource, item is DurabilityInventoryStackDescription ? 1 : 0,
                    (int)inbox.Stats.GetValueOrDefault("item_level"), custom, item?.CalculateRating(inbox.Flucts, world)?.Id);
                break;
            case PetRewardResult { PetModel: { } pet }:
                // The pet model makes the report, and the custom fields are not passed on to it.
                // Null sources become empty text.
                _manager.World?.Player.Pets.Pets.AddPetAnalytics(pet, source ?? string.Empty, subSource ?? string.Empty);
                break;
        }
    }

    /// <summary>
    /// The context fills a map from the pool, which then belongs to the channel; there is no custom
    /// map to merge.
    /// </summary>
    public void SendResourceGained(AnalyticsResourcesGainedContext context) => Channel.SendAppsFlyerEvent(Gained, context.CollectAfFields(Collect()));

    public void SendResourceGainedFromBattlepassSoft(string resourceId, int count, string passId, int passLevel) =>
        Send(Gained, ("resource", resourceId), ("count", count), ("source", "battlepass"), ("sub_source", passId), ("wave", passLevel));

    public void SendResourceGainedFromBattlepassHard(string resourceId, int count, string passId, int passLevel) =>
        Send(Gained, ("resource", resourceId), ("price", count), ("place", "battlepass"), ("sub_place", passId), ("wave", passLevel));

    /// <summary>
    /// The calendar day travels in the wave field.
    /// </summary>
    public void SendResourceGainedFromRewardCalendar(string source, string resourceId, int count, int day) =>
        Send(Gained, ("resource", resourceId), ("count", count), ("source", source), ("wave", day));

    public void SendResourceGainedFromMasteryTokens(string source, string? subSource, string tokenId, int amount) =>
        Send(Gained, ("source", source), ("sub_source", subSource), ("resource", tokenId), ("count", amount));

    public void SendPetAdded(PetModel pet, int petStatisticsTotal, string? source, string? subSource)
    {
        // The total goes in as round before the pet's own fields are collected. The result is
        // passed as custom, so it wins over a standard field of the same key.
        var fields = PetAnalytics.AddPetAnalytics(pet, new() { ["round"] = petStatisticsTotal.ToStringLookup() });
        // A null or empty sub-source is reported as "pet_enclosure".
        SendResourceGained(pet.ProtoPetDescription.Id, 1, source, string.IsNullOrEmpty(subSource) ? "pet_enclosure" : subSource, custom: fields);
    }

    public void SendResourceSpend(
        string resourceId, string? reason, int count, string? source, string? subSource, Fields? custom = null, string? subVia = null) =>
        Send(
            Spent, custom, ("resource", resourceId), ("item", reason), ("count", count), ("source", source), ("sub_source", subSource),
            ("sub_via", subVia));

    public void SendResourceSpend(AnalyticsResourcesSpendContext context) => Channel.SendAppsFlyerEvent(Spent, context.CollectAfFields(Collect()));

    public void SendResourceSpendFromMasteryTokens(string abilityId, string tokenId, int amount, int abilityLevel) =>
        Send(Spent, ("source", "skill_unlock"), ("item", abilityId), ("resource", tokenId), ("count", amount), ("wave", abilityLevel));

    /// <param name="time">Seconds that were skipped for it.</param>
    public void SendPurchaseWithInAppCurrency(string? subItem, int cost, string item, int time = 0, Fields? additional = null) =>
        Send(CurrencySpent, additional, ("resource", "donut"), ("item", item), ("sub_item", subItem), ("price", cost), ("timer", time));

    public void SendPurchaseClanInAppCurrency(string? subItem, int cost, string item, string? status) =>
        Send(CurrencySpent, ("resource", "donut"), ("item", item), ("sub_item", subItem), ("price", cost), ("timer", 0), ("status", status));

    public void SendSpendGold(string? item, string? subItem, int amount, string? wave = null) =>
        Send(CurrencySpent, ("resource", "gold"), ("item", item), ("sub_item", subItem), ("price", amount), ("wave", wave));

    /// <summary>
    /// Here wave is the pass level and round the number of levels bought: buying 3 levels at pass
    /// level 12 sends wave 12 and round 3.
    /// </summary>
    public void SendBattlepassLevelSkip(string passId, int passLevel, int gold, int levelsBought) => Send(
        CurrencySpent, ("item", "battlepass_level_skip"), ("sub_item", passId), ("wave", passLevel), ("round", levelsBought),
        ("resource", "gold"), ("price", gold));

    public void SendGainGold(string? place, string? subPlace, int amount, int wave = 0) =>
        Send(CurrencyGained, ("resource", "gold"), ("place", place), ("sub_place", subPlace), ("price", amount), Field.Positive("wave", wave));

    /// <summary>
    /// Source and place are both fixed to "ladder", so only the sub-fields tell where in the ladder
    /// the gold came from.
    /// </summary>
    public void SendGainGoldLadder(string? subSource, string? divisionAnalyticsId, int gold, string? subPlace, int division, int wave, int round) =>
        Send(
            CurrencyGained, ("resource", "gold"), ("source", "ladder"), ("sub_source", subSource), ("place", "ladder"), ("sub_place", subPlace),
            ("ladder_name", divisionAnalyticsId), ("division", division), ("price", gold), ("wave", wave), ("round", round));

    public void SendInAppAccrual(string? place, string? subPlace, int amount, string? coinAnalyticsId, Fields? custom = null) =>
        Send(CurrencyGained, custom, ("resource", coinAnalyticsId), ("place", place), ("sub_place", subPlace), ("price", amount));

    /// <summary>
    /// The refund is booked as a gain of donuts, not as a negative spend.
    /// </summary>
    public void SendClanPvPInformerRefund(int price) => SendInAppAccrual("clan_pvp_informer", "refund", price, "donut");

    private static double DurabilityOf(IInventoryStack stack) => (stack as DurabilityInventoryStack)?.NormalizedDurability ?? 0;

    /// <summary>
    /// The invariant culture keeps a point as decimal separator, so 0.5 is never sent as "0,5". The
    /// comparison also catches negative zero, which would otherwise print as "-0".
    /// </summary>
    private static string Invariant(double value) => value == 0 ? "0" : value.ToString(CultureInfo.InvariantCulture);
}
