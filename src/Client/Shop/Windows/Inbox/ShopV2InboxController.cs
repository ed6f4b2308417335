/*
 * Shows the waiting deliveries of one side, shop or postbox, as a sorted list or an empty panel.
 * Init picks the side once; UpdateContent then opens and closes the view. While open, it rebuilds
 * the list whenever the inbox gains or loses an item, and a routine clears expired items every
 * second. Closing stops both, empties the list and marks that side as watched.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>The goods that wait for the player, in the shop or in the postbox. Its template is <c>inbox/Inbox</c>.</summary>
public sealed class ShopV2InboxController : ControllerBase
{
    private const string EmptyInboxTerm = "ui_shop_empty_inbox";
    private const string EmptyMailTerm = "ui_shop_empty_mailbox";

    [Authored] private ShopV2InboxScrollListAdapter _list;
    [Authored] private SceneObject _emptyPanel;
    [Authored] private Text _emptyLabel;
    [Authored] private SceneObject _hint;

    private GameManager _manager = null!;
    private Routine? _lifetimeWatcher;
    private bool _isShop;

    private ShopV2Inbox Inbox => _manager.RunningPlayer.ShopInbox;

    public void Init(GameManager manager, bool isShop)
    {
        (_manager, _isShop) = (manager, isShop);
        _list.Init(manager);
        _emptyLabel.Term = isShop ? EmptyInboxTerm : EmptyMailTerm;
        Owner.SetActive(false);
    }

    /// <summary>Leaving it marks its items as seen.</summary>
    public void UpdateContent(bool enable)
    {
        // Init leaves the owner inactive, so the first opening passes. A repeated call does
        // nothing: closing a view that was never opened marks no items as watched.
        if (enable == Owner.ActiveSelf)
            return;

        Owner.SetActive(enable);
        if (enable)
        {
            ListenWhileShown(Inbox, nameof(Inbox.ItemAdded), ShowItems);
            ListenWhileShown(Inbox, nameof(Inbox.ItemRemoved), ShowItems);
            Stage.Ui.RebuildAll();
            _list.ResetItems(0);
            ShowItems();
            _lifetimeWatcher = Run(WatchLifetimes());
            return;
        }

        // The routine and the listeners end first, so that nothing raised while the list is
        // emptied and marked can fill it again.
        _lifetimeWatcher?.Stop();
        EndListeningWhileShown();
        _list.SetItems([]);
        Inbox.SetWatched(_isShop);
    }

    public void OnHide() => UpdateContent(false);

    private void ShowItems()
    {
        var items = Inbox.GetFilteredItems(_isShop).OrderByDescending(static item => item.GetOrdersSortingOrder()).ToList();
        // Timers that begin on first sight are started before the rows are built, because a row
        // reads ExpiringTs in its Show.
        foreach (var item in items.Where(static item => item.SetTimeOnWatch))
            item.InitializeTimerOnWatch();

        _list.SetItems(items);
        _emptyPanel.SetActive(items.Count == 0);
        _hint.SetActive(items.Count > 0);
    }

    private IEnumerator WatchLifetimes()
    {
        // Has no end of its own; it runs until UpdateContent stops the routine.
        while (true)
        {
            yield return Wait.Seconds(1);
            Inbox.ClearExpiredItems();
        }
    }
}
