/*
 * Keeps slots filled by first delisting packs that should go and then drawing a new pack for each
 * empty slot. Populate does this for the shop and PopulateKiosk for the slots of one kiosk, while
 * RerollPack and PopulateAfterExpired refill a single slot. All of them end in ActivateNewPacks,
 * which skips an occupied slot and otherwise picks at random from GetAvailablePacksForSlot. That
 * method narrows the slot's packs by checks, last shown pack and priority.
 */
using Murvel.Model.Core;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Shop;

/// <summary>Decides which pack each slot shows. It saves nothing of its own.</summary>
public sealed partial class ShopV2PackRotation(ShopV2Model shop, World world)
{
    /// <summary>
    /// One working list for all slots, cleared at each search, so a caller has to finish with one
    /// slot's result before it asks for the next.
    /// </summary>
    private readonly List<ShopV2PackDescription> _availablePacks = [];

    private bool LogEnabled => world.Providers.Debug.LogShopV2;

    /// <summary>Takes out what should go, then fills the empty slots that the shop manages.</summary>
    public void Populate()
    {
        Trace($"DeactivateOldPacks started");
        // Null covers every slot, also those the shop does not fill below. Removal comes first
        // because a listed pack keeps its slot occupied and can block others through
        // BlockedByPacks.
        DeactivateOldPacks(null);
        Trace($"DeactivateOldPacks finished");
        Trace($"ActivateNewPacks started");
        foreach (var slot in world.References.ShopV2Tabs.Values.SelectMany(tab => tab.Slots))
        {
            if (slot.ManageType == ShopV2PackManageType.Shop)
                ActivateNewPacks(slot);
        }
        Trace($"ActivateNewPacks finished");
    }

    public void PopulateKiosk(string kioskId)
    {
        foreach (var slot in GetKioskSlots(kioskId))
        {
            // Slots are handled one after another, so a pack listed for an earlier slot can
            // already block a candidate for a later one.
            DeactivateOldPacks(slot.Id);
            ActivateNewPacks(slot);
        }
    }

    /// <summary>
    /// Answers whether packs could be listed, even if the slots are occupied now. It lists nothing,
    /// but it does overwrite the shared list.
    /// </summary>
    public bool CheckHavePacksForKiosk(string kioskId) => GetKioskSlots(kioskId).Any(slot => GetAvailablePacksForSlot(slot).Count > 0);

    public void RerollPack(ShopV2PackModel pack)
    {
        // While the pack is listed its slot counts as occupied, so it has to go first. The same
        // pack may be drawn again if it still passes the checks.
        shop.DeactivatePack(pack);
        ActivateNewPacks(pack.Description.Slot);
    }

    public void PopulateAfterExpired(ShopV2PackModel pack)
    {
        // The expired pack is not delisted here; if it is still active, the slot counts as
        // occupied and nothing new appears.
        if (pack.Description.Slot.UpdateAfterExpired)
            ActivateNewPacks(pack.Description.Slot);
    }

    /// <summary>The packs to draw from. The next call reuses the list.</summary>
    public IReadOnlyList<ShopV2PackDescription> GetAvailablePacksForSlot(ShopV2SlotDescription slot)
    {
        Trace($"Slot {slot.Id} checking packs");
        var packs = _availablePacks;
        packs.Clear();
        packs.AddRange(slot.Packs.Where(pack => CheckStatus(pack, checkToAdd: true) && CheckRuntimeStatus(pack)));
        if (LogEnabled)
            Log(packs.Count == 0
                ? $"Slot {slot.Id} has no packs available"
                : $"Slot {slot.Id} has available packs [{Join(packs.Select(p => p.Id))}]");

        string? lastShown = shop.GetLastShownPackForSlot(slot.Id);
        // The last shown pack is dropped only if another candidate remains. This happens before
        // the priority cut: if A with order 1 was shown last and B has order 2, A goes and B is
        // drawn.
        if (packs.Count > 1 && slot.SkipLastShownPack && packs.RemoveAll(pack => pack.Id == lastShown) > 0)
            Trace($"Slot {slot.Id} skipping last shown pack {lastShown}");

        // The lowest number ranks highest: of the orders 1, 1 and 3, the first two stay. The 0
        // avoids calling Min on an empty list, which would throw.
        int top = packs.Count > 0 ? packs.Min(pack => pack.PriorityOrder) : 0;
        // This loop only logs; the removal happens below, whether the log is on or off.
        foreach (var pack in packs.Where(pack => LogEnabled && pack.PriorityOrder != top))
            Log($"Slot {slot.Id} removing low priority pack {pack.Id}, priority={pack.PriorityOrder} is worse than topPriority={top}");
        packs.RemoveAll(pack => pack.PriorityOrder != top);
        return packs;
    }

    /// <summary>Formats the text only if the shop's log is on.</summary>
    private void Trace(FormattableString message)
    {
        if (LogEnabled)
            Log(message.ToString());
    }

    private static void Log(string message) => GameLog.Info(ShopV2Model.LogTag + message);

    private static string Join(IEnumerable<string> ids) => string.Join(", ", ids);

    private IEnumerable<ShopV2SlotDescription> GetKioskSlots(string kioskId) =>
        world.References.ShopV2Kiosks[kioskId].SlotIds.Select(id => world.References.ShopV2Slots[id]);

    private void DeactivateOldPacks(string? slotId)
    {
        foreach (var pack in shop.GetActualPacks())
        {
            if ((slotId is null || pack.Description.Slot.Id == slotId) && CheckShouldBeRemoved(pack))
                shop.DeactivatePack(pack);
        }
    }

    private void ActivateNewPacks(ShopV2SlotDescription slot)
    {
        if (slot.Packs.FirstOrDefault(pack => shop.IsPackActive(pack.Id)) is { } listed)
            Trace($"Slot {slot.Id} is still occupied by pack {listed.Id}");
        else if (GetAvailablePacksForSlot(slot) is { Count: > 0 } packs)
            shop.TryCreateAndAddNewPack(packs[world.Randoms.EngineRange(0, packs.Count)].Id);
    }

    private bool CheckShouldBeRemoved(ShopV2PackModel pack)
    {
        var description = pack.Description;
        if (IsWaitingForFirstBuy(pack))
            return false;
        // On cooldown this setting alone decides; sales, expiry and requirements are not looked
        // at.
        if (pack.IsCooldown)
        {
            Trace($"Pack {description.Id} remove_when_cooldown is {description.RemoveWhenCooldown} and pack is on cooldown");
            return description.RemoveWhenCooldown;
        }
        if (pack.IsSold())
        {
            // A sold pack leaves at once unless it is to hold its slot until an expiry still to
            // come. In that case it goes on to the checks below, which may still remove it.
            if (!description.OccupySlotUntilExpired || !description.IsExpiring || pack.IsExpired())
                return !Refuse(description, $"pack is sold");
            Trace($"Pack {description.Id} is sold, but not removed because occupy_slot_until_expired is true and pack is not expired");
        }
        if (pack.IsExpired())
            return !Refuse(description, $"pack is expired");
        // The first sight rule is left out with checkToAdd false, so watching the tab does not
        // delist the pack.
        if (!CheckStatus(description, checkToAdd: false))
            return true;
        var items = pack.GetPotentialItems();
        return (description.ExpireCollectionShopItem && IsCollectionDone(description, items)) || items.Exists(IsPointless);
    }

    /// <summary>A first-buy pack that a purchase has unlocked stays whatever else changes.</summary>
    private bool IsWaitingForFirstBuy(ShopV2PackModel pack)
    {
        string id = pack.Description.Id;
        // A start time above 0 means that the expiry timer is running, and the pack keeps its slot
        // until it runs out or sells out.
        if (pack.ExpirationStartTs > 0 && !pack.IsExpired() && !pack.IsSold())
        {
            Trace($"Pack {id} is not removed because use_expiration_start_ts, fbo is not sold and not expired");
            return true;
        }
        // The second case is a pack not sold yet whose required tab has at least one transaction,
        // so its reward can be claimed.
        if (!pack.Description.PayWithTransactionOnOtherTab || pack.SoldAmount > 0
            || shop.GetTransactionsCountInTab(pack.Description.RequiredTabId) == 0)
            return false;
        Trace($"Pack {id} is not removed because pay_with_transaction_on_other_tab, fbo is free and waiting to be claimed");
        return true;
    }

    private bool IsCollectionDone(ShopV2PackDescription pack, List<ShopV2ItemModel> items)
    {
        // True means that the pack can go: it holds no collection item, its target building or
        // collection is gone, or nothing is left to buy. The setup message is written even when
        // the shop's log is off.
        if (items.OfType<ShopV2BuildingCollectionItemModel>().FirstOrDefault() is not { } item)
            Log($"Pack {pack.Id} has invalid setup. Option 'expire_collection_shop_item' is suitable only for packs with collection shop item");
        else if (item.GetTargetBuilding() is not { Collection: not null } building)
            Trace($"Pack {pack.Id} is removing because no building target anymore");
        else if (ShopV2BuildingCollectionItemModel.HasAnythingToBuy(building))
            return false;
        else
            Trace($"Pack {pack.Id} is removing because there is nothing to buy for collection");
        return true;
    }

    /// <summary>
    /// An item is pointless if its pet is gone or its battlepass line is already unlocked. A
    /// MinLevel below 1 is checked as level 1, and an unknown battlepass does not count as
    /// pointless.
    /// </summary>
    private bool IsPointless(ShopV2ItemModel item) => item switch
    {
        ShopV2PetUpgradeItemModel upgrade => upgrade.Pet is null,
        ShopV2BattlepassPremiumItemModel line =>
            world.BattlepassSystem.Battlepasses.Battlepasses.TryGetValue(line.BattlepassId, out var battlepass)
            && battlepass.LevelRewards.IsLevelRewardLineUnlocked(Math.Max(1, line.MinLevel), line.LineId),
        _ => false,
    };
}
