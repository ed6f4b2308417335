/*
 * Keeps the inbox as two lists matched by index: live entries in Items and their saved records in
 * _data. Deliveries come in through the Add methods, which fill an open entry or insert a new one
 * at the top. An entry leaves when it raises Ended, used up or expired, and RemoveItem answers
 * that event. Insert, MoveToTop and RemoveItem change both lists at the same index, and any new
 * code that reorders or removes entries must do the same, or records would be saved for the wrong
 * entries.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <summary>What was delivered to the player and waits to be taken: purchases, gifts, rewards and compensations.</summary>
public sealed partial class ShopV2Inbox
{
    /// <summary>The id of entries that hold premium currency.</summary>
    public const string DonutId = "donut";

    /// <summary>
    /// The cap of one entry for things that pile up: with no open entry to fill, a delivery of 2500
    /// makes entries of 1000, 1000 and 500.
    /// </summary>
    private const int MaxCountedAmount = 1000;

    private readonly List<ShopV2InboxItemData> _data;
    private readonly World _world;

    public ShopV2Inbox(List<ShopV2InboxItemData> data, World world)
    {
        _data = data;
        _world = world;
        Description = world.References.ShopV2InboxDescription;
        Items = data.ConvertAll(CreateItem);
        // Must come after Items is filled, since an expired entry is removed through RemoveItem,
        // which searches that list.
        ClearExpiredItems();
    }

    /// <summary>
    /// Comes last in an add, a removal or a marking as watched. Using up part of an entry raises
    /// only that entry's own event.
    /// </summary>
    public event Action? Changed;
    public event Action? ItemAdded;
    public event Action? ItemRemoved;
    public event Action? ItemWatched;

    /// <summary>With the amount that the entry gained.</summary>
    public event Action<ShopV2InboxItem, int>? ItemChanged;

    /// <summary>With the amount that reached the player.</summary>
    public event Action<IInventoryStack, int>? ItemTaken;

    public ShopV2InboxDescription Description { get; }

    /// <summary>Newest first, in step with the saved list.</summary>
    public List<ShopV2InboxItem> Items { get; }

    /// <param name="itemType">A name of <see cref="ShopV2InboxItemType"/> in any case; none means the default.</param>
    public void Add(
        string stackId,
        int amount,
        string? coinId,
        string? itemType,
        IReadOnlyDictionary<string, float>? stats = null,
        IReadOnlyDictionary<string, float>? flucts = null,
        double durability = 1,
        bool showInShop = false) =>
        Add(stackId, amount, coinId, ShopV2InboxItem.ParseType(itemType), stats, flucts, null, durability, showInShop);

    /// <summary>Fills up a recent entry of the same kind, and makes new ones for the rest.</summary>
    /// <param name="coinId">The coin definition, for premium currency.</param>
    /// <param name="durability">A share of the maximum.</param>
    public void Add(
        string stackId,
        int amount,
        string? coinId,
        ShopV2InboxItemType itemType,
        IReadOnlyDictionary<string, float>? stats = null,
        IReadOnlyDictionary<string, float>? flucts = null,
        string? migrationId = null,
        double durability = 1,
        bool showInShop = false)
    {
        int max = CalculateMaxAmount(stackId);
        bool wearsDown = _world.References.InventoryStacks.GetValueOrDefault(stackId) is DurabilityInventoryStackDescription;
        while (amount > 0)
        {
            var item = Items.Find(item =>
                item.Id == stackId && item.ItemType == itemType && item.ShowInShop == showInShop && IsOpen(item, max));
            // An open entry is below the cap, so at least 1 is added each time and the loop ends.
            // With a cap of 1000, an entry of 950 and a delivery of 120, 50 fill the entry and 70
            // go on to the next round.
            int added = Math.Min(amount, max - (item?.Count ?? 0));
            if (item is not null)
            {
                // Merging leaves OriginTs alone, so a top-up prolongs neither the lifetime nor the
                // time in which more can join.
                item.Merge(added);
                MoveToTop(item);
            }
            else
            {
                item = Insert(new ShopV2InboxItemData
                {
                    Id = stackId,
                    Count = added,
                    Stats = stats?.ToDictionary() ?? [],
                    Flucts = flucts?.ToDictionary() ?? [],
                    Durability = wearsDown ? durability : 0,
                    ItemType = itemType.ToString(),
                    CoinId = coinId,
                    MigrationId = migrationId,
                    ShowInShop = showInShop,
                });
            }

            ItemChanged?.Invoke(item, added);
            amount -= added;
        }

        Changed?.Invoke();
    }

    /// <summary>Keeps a stack that has no other place, in an entry of its own and as it is.</summary>
    public void Add(IInventoryStack stack, ShopV2InboxItemType itemType)
    {
        // The record is read from a clone, not from the stack that the caller still holds. The
        // amount is kept whole, without the splitting and merging of the other Add.
        var record = stack.Clone().GetData();
        var item = Insert(new ShopV2InboxItemData
        {
            Id = stack.Id,
            Count = stack.GetAmount(),
            Stats = record.Stats,
            Flucts = record.Flucts,
            Augmentations = record.Augmentations,
            Durability = (stack as DurabilityInventoryStack)?.NormalizedDurability ?? 0,
            ItemType = itemType.ToString(),
        });
        ItemChanged?.Invoke(item, item.Count);
        Changed?.Invoke();
    }

    /// <summary>Uses up items, the newest first.</summary>
    /// <returns>How many are still missing.</returns>
    public int TryTakeStackAmount(string stackId, int needAmount)
    {
        // GetStackItems returns a new list, so entries that end and leave Items meanwhile don't
        // disturb the loop. With entries of 3 and 5 and a need of 4, it takes 3 and 1 and returns
        // 0.
        foreach (var item in GetStackItems(stackId).TakeWhile(_ => needAmount > 0))
        {
            int taken = Math.Min(item.Count, needAmount);
            item.DepleatAmount(taken);
            needAmount -= taken;
        }

        return needAmount;
    }

    public void SetWatched(bool isShop)
    {
        var unwatched = GetFilteredItems(isShop).FindAll(item => !item.IsWatched);
        // With nothing new to mark, neither event is raised.
        if (unwatched.Count == 0)
            return;

        unwatched.ForEach(item => item.IsWatched = true);
        ItemWatched?.Invoke();
        Changed?.Invoke();
    }

    public void RemoveItems(string stackId) => GetStackItems(stackId).ForEach(RemoveItem);

    /// <summary>
    /// Serves direct calls and the Ended event alike. An entry that is no longer listed is ignored,
    /// so a second call raises nothing.
    /// </summary>
    public void RemoveItem(ShopV2InboxItem item)
    {
        int index = Items.IndexOf(item);
        if (index < 0)
            return;

        item.Ended -= RemoveItem;
        Items.RemoveAt(index);
        _data.RemoveAt(index);
        ItemRemoved?.Invoke();
        Changed?.Invoke();
    }

    public void ClearExpiredItems()
    {
        // CheckIsAlive raises Ended for an expired entry, and RemoveItem then takes it out, so the
        // next entry slides into the same index. That is why the index grows only past live
        // entries; without the Ended subscription the loop would not end.
        for (int i = 0; i < Items.Count;)
        {
            if (Items[i].CheckIsAlive())
                i++;
        }
    }

    public void CallItemTaken(IInventoryStack stack, int amount) => ItemTaken?.Invoke(stack, amount);

    /// <summary>Equipment takes an entry apiece, since each piece has stats of its own.</summary>
    private int CalculateMaxAmount(string? stackId) =>
        stackId == DonutId || _world.References.InventoryStacks[stackId] is LimitedInventoryStackDescription or { PetEggId.Length: > 0 }
            ? MaxCountedAmount
            : 1;

    /// <summary>
    /// Currency, compensations of a migration and entries whose time starts on watching don't take
    /// in more. The age must be strictly below the limit: with a limit of 60, an entry of 59
    /// seconds is open and one of 60 is not.
    /// </summary>
    private bool IsOpen(ShopV2InboxItem item, int max) =>
        item.Id != DonutId
        && string.IsNullOrEmpty(item.MigrationId)
        && !item.SetTimeOnWatch
        && item.Count < max
        && Math.Abs(_world.TsNow.Now - item.OriginTs) < Description.MergeTimeBias;

    /// <summary>
    /// Loaded and new entries both pass through here, so both are subscribed and can be removed
    /// when they end.
    /// </summary>
    private ShopV2InboxItem CreateItem(ShopV2InboxItemData record)
    {
        var item = new ShopV2InboxItem(CalculateMaxAmount(record.Id), record, _world);
        item.Ended += RemoveItem;
        return item;
    }

    private ShopV2InboxItem Insert(ShopV2InboxItemData record)
    {
        var item = CreateItem(record);
        Items.Insert(0, item);
        _data.Insert(0, record);
        // Raised once both lists hold the entry, so listeners find them in step.
        ItemAdded?.Invoke();
        return item;
    }

    private void MoveToTop(ShopV2InboxItem item)
    {
        int index = Items.IndexOf(item);
        // Index 0 is on top already, and -1 means that the entry isn't listed.
        if (index <= 0)
            return;

        var record = _data[index];
        Items.RemoveAt(index);
        _data.RemoveAt(index);
        Items.Insert(0, item);
        _data.Insert(0, record);
    }
}
