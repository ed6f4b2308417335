/*
 * Answers questions about the inbox by scanning Items anew, so the lists come newest first and
 * hold the live entries, not copies. The shop and the mailbox differ only while the description
 * separates them; otherwise GetFilteredItems hands out the Items list itself, which callers must
 * not change.
 */
using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

public sealed partial class ShopV2Inbox
{
    /// <summary>The entries of the shop or those of the mailbox; all of them if the two aren't separated.</summary>
    public List<ShopV2InboxItem> GetFilteredItems(bool showInShop) =>
        Description.SeparateInbox ? Items.FindAll(item => item.ShowInShop == showInShop) : Items;

    public List<ShopV2InboxItem> GetStackItems(string stackId) => Items.FindAll(item => item.Id == stackId);

    public int GetNewItemsCount(bool isShop) => GetFilteredItems(isShop).Count(item => !item.IsWatched);

    /// <summary>
    /// While the two are separated, an entry counts only if the flag of its side is set; otherwise
    /// both flags are ignored. With 3 in the shop, 2 in the mailbox and `countMailbox` false, the
    /// sum is 3, or 5 without separation.
    /// </summary>
    public int GetStackAmount(string stackId, bool countInbox = true, bool countMailbox = true)
    {
        int sum = 0;
        foreach (var item in Items)
        {
            if (item.Id == stackId && (!Description.SeparateInbox || (item.ShowInShop ? countInbox : countMailbox)))
                sum += item.Count;
        }

        return sum;
    }

    public List<ShopV2InboxItem> GetCompensations(bool isNotified) =>
        Items.FindAll(item => item.ItemType == ShopV2InboxItemType.Compensation && item.IsNotified == isNotified);

    public List<ShopV2InboxItem> GetCompensations(string migrationId, bool isNotified) =>
        GetCompensationsGroupedByMigrations(isNotified).GetValueOrDefault(migrationId) ?? [];

    public bool HasNotNotifiedCompensations() => GetCompensations(isNotified: false).Count > 0;

    /// <summary>Those that no migration caused stand under the empty id.</summary>
    public OrderedDictionary<string, List<ShopV2InboxItem>> GetCompensationsGroupedByMigrations(bool isNotified) =>
        new(GetCompensations(isNotified)
            .GroupBy(item => item.MigrationId ?? "")
            .Select(group => KeyValuePair.Create(group.Key, group.ToList())));

    /// <summary>
    /// Looks up only entries that aren't notified yet, so passing false changes nothing.
    /// </summary>
    public void SetIsNotifiedForCompensations(string migrationId, bool isNotified) =>
        GetCompensations(migrationId, isNotified: false).ForEach(item => item.IsNotified = isNotified);
}
