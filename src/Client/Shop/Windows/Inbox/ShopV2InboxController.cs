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
    [Authored] private Button _takeAllButton;

    /// <summary>Says why some of it stays.</summary>
    [Authored] private Text _hint;

    private GameManager _manager = null!;
    private Routine? _lifetimeWatcher;
    private bool _isShop;

    private ShopV2Inbox Inbox => _manager.RunningPlayer.ShopInbox;

    public void Init(GameManager manager, bool isShop)
    {
        (_manager, _isShop) = (manager, isShop);
        _list.Init(manager);
        _emptyLabel.Term = isShop ? EmptyInboxTerm : EmptyMailTerm;
        Listen(_takeAllButton, nameof(Button.Clicked), TakeAll);
        Owner.SetActive(false);
    }

    /// <summary>Leaving it marks its items as seen.</summary>
    public void UpdateContent(bool enable)
    {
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

        _lifetimeWatcher?.Stop();
        EndListeningWhileShown();
        _list.SetItems([], withKey: null);
        Inbox.SetWatched(_isShop);
    }

    public void OnHide() => UpdateContent(false);

    private void ShowItems()
    {
        var items = Inbox.GetFilteredItems(_isShop).OrderByDescending(static item => item.GetOrdersSortingOrder()).ToList();
        foreach (var item in items.Where(static item => item.SetTimeOnWatch))
            item.InitializeTimerOnWatch();

        // Once nothing more can be taken, the same key opens the boxes.
        var useful = Inbox.GetUsefulItems(_isShop);
        var canTake = useful.Exists(Inbox.HasRoomFor);
        _list.SetItems(items, withKey: canTake ? null : items.Find(static item => item.IsLootbox(out _)));
        _emptyPanel.SetActive(items.Count == 0);
        _takeAllButton.Owner.SetActive(canTake);
        _hint.ShowTerm(useful.Count > 0 && !canTake ? "ui_notify_inventory_is_full"
            : Inbox.GetTakeableItems(_isShop).Count > useful.Count ? "deliveries_for_home" : null);
    }

    private void TakeAll()
    {
        _manager.SoundManager.PlayClickSound();
        Inbox.TakeAll(_isShop);
        ShowItems();
    }

    private IEnumerator WatchLifetimes()
    {
        while (true)
        {
            yield return Wait.Seconds(1);
            Inbox.ClearExpiredItems();
        }
    }
}
