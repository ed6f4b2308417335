/*
 * Fills the shop side of a save: packs, slots, a purchase intent, inbox items, context offers and
 * one trader. Fill decides how many of each there are from the tier and creates them, while Pack
 * rolls a single pack and Items gives the contents for packs and for the intent.
 */
using Murvel.Shared.Data;

namespace Murvel.Samples;

/// <summary>Packs that were listed, purchases under way, the inbox and the traders.</summary>
internal static class ShopSample
{
    public static void Fill(Sample sample)
    {
        var player = sample.Player;
        // Grows with the square of the tier: 8 packs at tier 1, 32 at tier 2 and 128 at tier 4.
        // There is one slot for every four packs.
        var packs = 8 * sample.Progress.Tier * sample.Progress.Tier;
        player.ShopV2Data.Packs = Sample.Map(Enumerable.Range(1, packs).Select(i => $"pack_{i}"), _ => Pack(sample));
        // LastShownPackId is drawn from 1 to packs, so it names a pack that was made above.
        player.ShopV2Data.Slots = Sample.Map(
            Enumerable.Range(1, packs / 4).Select(i => $"slot_{i}"),
            _ => new ShopV2SlotData { SoldAmount = sample.Between(0, 3), LastShownPackId = $"pack_{sample.Between(1, packs)}" });
        // Refers to pack_1, which exists at any tier from 1 up.
        player.ShopV2Data.IntentStacks["iap_brk_donut_1"] = new ShopV2IntentStackData
        {
            Intents = { new ShopV2IntentData { Ts = Sample.Now - 600, PackId = "pack_1", Items = Items(sample) } },
        };
        player.ShopV2Inbox.Items = Sample.List(5 * sample.Progress.Tier, _ => new ShopV2InboxItemData
        {
            Id = sample.Pick(DesignIds.Consumables),
            Count = sample.Between(1, 20),
            ItemType = nameof(ShopV2InboxItemType.Purchased),
            ShowInShop = true,
            OriginTs = sample.Past(10),
        });
        player.ContextOffersSystemData.ContextOffersData["tar"] = new TarContextOfferData { Shown = true, ShowTs = sample.Past() };
        // The key that PetSample gives the first pet when its index starts at 0.
        player.ContextOffersSystemData.ContextOffersData["pet"] = new PetContextOfferData { LastTriggeredPetId = "-11" };
        player.Traders["brk2_event_trader"] = new TraderData
        {
            Id = "brk2_event_trader",
            LastUpdateTs = sample.Past(1),
            Slots = Sample.List(4, i => new TraderSlotData { SlotIndex = i, LotIndex = sample.Between(1, 6), SoldAmount = 1 }),
        };
    }

    /// <summary>
    /// About one pack in five has a purchase time; the others keep 0.
    /// </summary>
    private static ShopV2PackData Pack(Sample sample) => new()
    {
        ListedTs = sample.Past(),
        BoughtTs = sample.Chance(0.2) ? sample.Past() : 0,
        IsWatched = true,
        IsActive = sample.Chance(0.3),
        Discount = sample.Between(0, 80),
        Items = Items(sample),
    };

    /// <summary>
    /// Each call makes a new list with one item of each of three types, so every pack exercises
    /// stacks, coins and pets.
    /// </summary>
    private static List<ShopV2ItemData> Items(Sample sample) =>
    [
        new ShopV2StackItemData
        {
            // Drawn from the materials of the sample's tier, so the pool follows the player's
            // progress.
            StackId = sample.Pick(DesignIds.Materials(sample.Progress.Tier)),
            StackAmount = sample.Between(10, 500),
            StackStats = { ["max_durability"] = 120 },
        },
        new ShopV2CoinItemData { CoinId = "donut_100", IsBonus = true },
        new ShopV2PetItemData
        {
            Pet = new ShopV2PetData { ProtoPetId = DesignIds.Pet(sample.Pick(DesignIds.Species)), Level = 5 },
            PlayerLevel = 9,
        },
    ];
}
