/*
 * Applies gifts to the player and notes in a GiftsStateResult what they brought.
 * ApplyServerGiftsState walks a server batch: for each gift it tries the pet first, then coins,
 * then the gifts that are just noted, and last the goods. Each of these steps tells by its result
 * whether it took the gift, so the order decides who handles an id that could fit several.
 * VersionGiftsModel calls ApplyPetGift and ApplyGoods directly and passes its own result object,
 * which the flags are added to.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Support;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Shop;

/// <summary>Turns gifts into what the player owns. Items go to the mailbox; gold and VIP time are the server's to add.</summary>
public sealed class PlayerGiftsModel(World world)
{
    /// <summary>
    /// The context of gifts that come from neither an ad nor the offerwall; VersionGiftsModel uses
    /// it for its gifts too.
    /// </summary>
    internal const string Compensation = "compensation";

    private References References => world.References;
    private AnalyticsProvider Analytics => world.Providers.Analytics;

    /// <summary>A gift that can't be applied is logged and left out.</summary>
    public GiftsStateResult ApplyServerGiftsState(ServerGiftsState state)
    {
        var result = new GiftsStateResult();
        foreach (var list in state.GiftContent.Batch)
        {
            // An ad reward wins if a list is marked as both.
            string context = list.AdReward ? "ad_reward" : list.OfferwallReward ? "offerwall" : Compensation;
            string origin = $"with batch revision '{state.RequestRevision}' compensation_id:'{list.CompensationId}'";
            foreach (var gift in list.Gifts)
            {
                // The pet doesn't end the handling, since one gift may carry both a pet and an
                // item.
                ApplyPetGift(result, gift, context, context);
                // A gift without an item id is finished after its pet. The calls short-circuit, so
                // a gift taken as a coin isn't noted or applied a second time.
                if (string.IsNullOrEmpty(gift.ItemId) || TryApplyCoinGift(result, gift, context) || TryNoteServerGift(result, gift, list))
                    continue;
                if (!ApplyGoods(result, gift, context))
                {
                    GameLog.Error(References.Battlepasses.ContainsKey(gift.ItemId)
                        ? $"Compensations: failed to apply gift's battlepass '{gift.ItemId}' {origin}"
                        : $"Compensations: failed to apply gift's item '{gift.ItemId}'/{gift.Count} {origin}. "
                            + "Item meaning interpretation is failed");
                }
            }
        }
        return result;
    }

    /// <summary>
    /// Sets the flag just when the pet was really added; a refused pet leaves the result as it was
    /// and isn't logged here.
    /// </summary>
    public void ApplyPetGift(GiftsStateResult result, GiftData gift, string context, string via)
    {
        if (gift.Pet is not null && world.Player.Pets.Pets.TryAddPetFromCompensation(gift.Pet, context, via))
            result.GiftReceiveStatus |= GiftReceiveStatus.PetReceived;
    }

    /// <summary>
    /// False means that the id names no codex pet, and lets ApplyGoods go on to the next kind.
    /// Nothing has been changed by then.
    /// </summary>
    public bool ApplyMurvelSpeciesDnaGift(GiftsStateResult result, GiftData gift, string context, string via)
    {
        if (!References.CodexBook.CodexRecordIdToCodexPetMap.TryGetValue(gift.ItemId ?? "", out var codexPet))
            return false;
        world.Player.Codex.Pets.AddDna(codexPet, gift.Count);
        Analytics.SendMurvelSpecies(
            AnalyticsMurvelSpeciesContext.FromDnaGained().UpdateDnaFields(codexPet, gift.Count, context, via, world));
        result.GiftReceiveStatus |= GiftReceiveStatus.MurvelGainedReceived;
        return true;
    }

    /// <summary>
    /// Checks the premium data, the pass and the line before anything is applied. Each failure is
    /// logged with its own reason and returns false, upon which ApplyServerGiftsState logs the gift
    /// once more with its batch.
    /// </summary>
    public bool ApplyBattlepassPremiumGift(GiftsStateResult result, GiftData gift, string context)
    {
        string id = gift.ItemId ?? "";
        if (gift.BattlepassPremium is not { } premium)
            return Fail($"BattlepassPremium is null for gift with ItemId: '{id}'");
        if (!References.Battlepasses.ContainsKey(id))
            return Fail($"Battlepass with ItemId: '{id}' not found in references.");
        if (string.IsNullOrEmpty(premium.LineId))
            return Fail($"BattlepassLevelRewardLineId is null or empty for gift with ItemId: '{id}'");

        string lineId = premium.LineId.ToLowerInvariant();
        // Tiers count from 1, so 0 or less means that the gift names no tier.
        int? tier = premium.Tier >= 1 ? premium.Tier : null;
        // The tier is added for the story's pass alone: pass "story", line "premium" and tier 2
        // give "story_premium_t2", while a pass "season" gives "season_premium" whatever its tier.
        string analyticsId =
            tier is not null && References.BattlepassStory.Battlepass.Id == id ? $"{id}_{lineId}_t{tier}" : $"{id}_{lineId}";
        if (!world.BattlepassSystem.ApplyPremium(id, lineId, tier, premium.GiftTs, context, analyticsId))
            return Fail($"Failed to apply premium for BattlepassId: '{id}', RewardLineId: '{premium.LineId}', Tier: {premium.Tier}");
        result.GiftReceiveStatus |= GiftReceiveStatus.BattlepassPremiumReceived;
        return true;

        static bool Fail(string error)
        {
            GameLog.Error($"[ApplyBattlepassPremiumGift] {error}");
            return false;
        }
    }

    /// <summary>An item, or so many times a preset.</summary>
    public bool ApplyStackGift(GiftsStateResult result, GiftData gift, string context)
    {
        var inbox = world.Player.ShopInbox;
        // Presets are looked up before plain items, so an id found in both is given as a preset.
        if (References.InventoryStackPresets.TryGetValue(gift.ItemId ?? "", out var preset))
        {
            // Count is the number of presets, each a separate inbox entry: 3 of a preset with
            // StackAmount 5 make three entries of 5, reported as 15.
            for (int i = 0; i < gift.Count; i++)
                inbox.Add(preset.Stack.Id, preset.StackAmount, null, ShopV2InboxItemType.Gift, preset.Stats, preset.Flucts);
            return Report(preset.Stack, gift.Count * preset.StackAmount);
        }
        if (!References.InventoryStacks.TryGetValue(gift.ItemId ?? "", out var item))
            return false;
        // Modifiers for stats that the item doesn't have are dropped, as the lookup of the stat
        // below relies on the key being there. The others become flucts through the item's own
        // stat.
        var flucts = gift.FluctModifiers?
            .Where(modifier => item.Stats.ContainsKey(modifier.Key))
            .ToDictionary(modifier => modifier.Key, modifier => item.Stats[modifier.Key].GetFluct(modifier.Value));
        // An empty set of flucts is passed as null, the same as a gift without modifiers.
        inbox.Add(item.Id, gift.Count, null, ShopV2InboxItemType.Gift, gift.Stats, flucts is { Count: > 0 } ? flucts : null);
        return Report(item, gift.Count);

        // Shared by both branches, so that an item and a preset are reported and flagged alike.
        // Its true becomes the method's result.
        bool Report(InventoryStackDescription given, int count)
        {
            Analytics.SendResourceGained(given.Id, count, context, "", given is DurabilityInventoryStackDescription ? 1 : 0, -1, "");
            result.GiftReceiveStatus |= GiftReceiveStatus.ItemsReceived;
            return true;
        }
    }

    /// <summary>DNA, a line of a pass or items, by what the id names.</summary>
    internal bool ApplyGoods(GiftsStateResult result, GiftData gift, string context) =>
        ApplyMurvelSpeciesDnaGift(result, gift, context, context)
        || (References.Battlepasses.ContainsKey(gift.ItemId ?? "")
            ? ApplyBattlepassPremiumGift(result, gift, context)
            : ApplyStackGift(result, gift, context));

    /// <summary>
    /// A coin needs two matches: CoinId has to name a definition, and ItemId has to fit that
    /// definition's kind. Otherwise it returns false and the gift is tried as something else.
    /// </summary>
    internal bool TryApplyCoinGift(GiftsStateResult result, GiftData gift, string context)
    {
        switch (References.CoinDefinitions.GetValueOrDefault(gift.CoinId ?? ""))
        {
            // The inbox gets one entry tied to the coin definition, while analytics gets the
            // amount that the definition holds.
            case DonutCoinDefinitionDescription donuts when gift.ItemId == ShopV2Inbox.DonutId:
                world.Player.ShopInbox.Add(ShopV2Inbox.DonutId, 1, donuts.Id, ShopV2InboxItemType.Gift, gift.Stats);
                Analytics.SendResourceGained(ShopV2Inbox.DonutId, donuts.Amount, context, "", 0, -1, "");
                Analytics.SendInAppAccrual(context, ShopV2Inbox.DonutId, donuts.Amount, isPurchase: false, ShopV2Inbox.DonutId);
                result.GiftReceiveStatus |= GiftReceiveStatus.ItemsReceived;
                return true;
            case VirtualCoinDefinitionDescription coin when References.CoinTypes.ContainsKey(gift.ItemId ?? ""):
                coin.SendVirtualCoinTransaction(world.Player, gift.Sender ?? "", gift.Receiver ?? "");
                return true;
            default:
                return false;
        }
    }

    /// <summary>The gifts of which the client only takes note.</summary>
    private bool TryNoteServerGift(GiftsStateResult result, GiftData gift, GiftsListData list)
    {
        switch (gift.ItemId)
        {
            case "welcome_back_gift":
                GameLog.Warning("welcome_back_gift is not supported");
                result.GiftReceiveStatus |= GiftReceiveStatus.WelcomeBackItemReceived;
                return true;
            case Player.GoldResourceId:
                // Asks the client to read the wallet again, since no gold is added here.
                result.Result = result.ServerTraderManagerRequestUserState = true;
                Analytics.SendGainGold(Compensation, Player.GoldResourceId, gift.Count);
                if (list.VipReward)
                {
                    result.GiftReceiveStatus |= GiftReceiveStatus.VipGoldReceived;
                    // Adds up over the whole batch: VIP gifts of 50 and 30 gold show as 80.
                    result.VipGoldReceivedAmount += gift.Count;
                }
                return true;
            // Logged and taken as handled, which keeps the id from reaching ApplyGoods.
            case { } id when References.CompensationVips.ContainsKey(id):
                GameLog.Info($"Compensations: {id}");
                return true;
            default:
                return false;
        }
    }
}
