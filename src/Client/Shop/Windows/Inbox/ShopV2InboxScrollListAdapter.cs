/*
 * Feeds the inbox rows to a recycling list. SetItems stores the items and resets the list, which
 * then asks UpdateViewsHolder to bind the rows by index, and a row is unbound before it is
 * recycled.
 */
using Murvel.Client.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Stages;

namespace Murvel.Client.Shop;

public sealed class ShopV2InboxScrollListAdapter : ViewList<ShopV2InboxItemController>
{
    /// <summary>Seconds.</summary>
    private const float ScrollTime = 0.1f;

    private IReadOnlyList<ShopV2InboxItem> _items = [];

    /// <summary>The list stays where it is, and so does the ring: taking one thing after another needs no scrolling back.</summary>
    public void SetItems(IReadOnlyList<ShopV2InboxItem> items)
    {
        // Remembered before the reset, since rebinding the rows can change which one holds the
        // selection.
        var selected = VisibleHolders.FirstOrDefault(holder => Stage.Ui.Selected?.IsWithin(holder.Root.Owner) == true)?.ItemIndex;
        _items = items;
        ResetItems(items.Count, keepPosition: true);
        // The index is capped at the new end: if row 4 was selected and four items remain, row 3
        // gets the focus. With a gamepad and no earlier selection it is row 0.
        if (selected is not null || Manager.GamepadManager.IsGamepadConnected)
            HolderOf(Math.Min(selected ?? 0, items.Count - 1))?.Item.Select();
    }

    protected override ItemViewsHolder<ShopV2InboxItemController> CreateViewsHolder(int itemIndex)
    {
        var holder = base.CreateViewsHolder(itemIndex);
        // Subscribed once per holder. ItemIndex is read when the event comes, so it fits whichever
        // item the holder shows by then.
        holder.Item.OnSelected += () =>
        {
            // Only gamepad navigation scrolls the row to the middle; a selection made by pointer
            // leaves the list where it is.
            if (Manager.GamepadManager.GamepadNavigation.IsMoving)
                SmoothScrollTo(holder.ItemIndex, ScrollTime, 0.5f, 0.5f);
        };
        return holder;
    }

    protected override void UpdateViewsHolder(ItemViewsHolder<ShopV2InboxItemController> holder) =>
        holder.Item.Show(_items[holder.ItemIndex]);

    protected override void OnBeforeRecycleOrDisableViewsHolder(ItemViewsHolder<ShopV2InboxItemController> holder, int newItemIndex) =>
        holder.Item.Hide();
}
