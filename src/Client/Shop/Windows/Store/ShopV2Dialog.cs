/*
 * Runs the shop window by passing each event on to its child controllers. OnShow hands the
 * category of the context to the tab list, and a later choice of tab comes back through
 * OnTabSelected to ShowTab, which refills the packs and redraws tabs, inbox, sections and
 * background. When the model reports new packs, only a flag is set, and OnLateUpdate turns it into
 * one redraw. ShowPackDialog is static and stands apart from the window: it finds the dialog that
 * suits a pack and opens that.
 */
using System.Collections;
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>The shop: tabs with sections of packs, the inbox, and the player's money.</summary>
[TypeKey<DialogController>(ShopV2Dialog.Id)]
public sealed class ShopV2Dialog : DialogPanelController
{
    public const string Id = "shop_v2";

    /// <summary>
    /// Tabs already reported to analytics since the shop was opened. OnHide empties it, so that the
    /// next opening reports them again.
    /// </summary>
    private readonly HashSet<string> _visitedTabs = [];

    [Authored] private ShopV2TabsListController _tabsListController;
    [Authored] private ShopV2SectionsListController _sections;
    [Authored] private ShopV2InboxController _inboxController;
    [Authored] private ShopV2FboBackgroundController _fboBackground;
    [Authored] private ScrollView _scrollRect;
    [Authored] private TopUpBadgesListController _topUpBadges;
    [Authored] private CurrencyController _moneyPanel;
    [Authored] private UiAnimator _moneyAnimator;

    /// <summary>
    /// TrySetContext puts it here before it is used, and ShowTab writes the current tab back into
    /// its CategoryId.
    /// </summary>
    private ShopV2DialogContext _context = null!;
    private Routine? _delayedTabChange;
    private bool _isStale;

    public string? CurrentTabId => _tabsListController.CurrentTabId;

    private ShopV2Model Model => _manager.RunningPlayer.ShopV2Model;

    private ShopV2PacksListAnalyticsContext AnalyticsContext => new(_context.Via, _context.SubVia);

    /// <summary>The one way into a pack's window.</summary>
    /// <param name="adsCallback">For an offer in place of an advert: hears whether it counts as watched.</param>
    public static void ShowPackDialog(
        GameManager manager, ShopV2PackModel pack, string via, string subVia, Action<bool>? adsCallback = null)
    {
        var dialog = ShopV2PackController.GetDialog(pack.Description.Dialog, manager);
        // Hidden before SetAdsMode and Setup, so that a dialog still open for another pack closes
        // with its old state and only then gets the new one.
        dialog?.Hide();
        // An offer gets the callback even when it is null, which replaces that of an earlier
        // advert. Any other dialog, or none at all, can't stand in for an advert, so the caller
        // hears false at once and isn't left waiting.
        if (dialog is ShopV2OfferPackDialog offer)
            offer.SetAdsMode(adsCallback);
        else
            adsCallback?.Invoke(false);
        dialog?.Setup(pack, new ShopV2AnalyticsContext(via, subVia, pack, isAdOffer: adsCallback is not null));
        dialog?.Show();
    }

    public void SelectTab(string tabId) => _tabsListController.SelectTab(tabId);

    public void SelectNextTab() => _tabsListController.SelectNextTab();

    /// <summary>At the end of the frame, when everybody has heard of what happened in it. A later call takes the place of this one.</summary>
    public void ScheduleTabChange(string tabId)
    {
        _delayedTabChange?.Stop();
        _delayedTabChange = Run(ChangeTabLater());

        IEnumerator ChangeTabLater()
        {
            yield return Wait.FrameEnd;
            SelectTab(tabId);
        }
    }

    public void SelectFirstPack() => _sections.TrySelectFirstPack();

    public void ResetScroll() => _scrollRect.NormalizedPosition = Vector2.Zero;

    public void BlinkMoney() => _moneyAnimator.Play("blink");

    public void BlinkInbox() => _tabsListController.BlinkInbox();

    public override void SelectDefaultControl() => SelectFirstPack();

    protected override bool TrySetContext(DialogContext context)
    {
        if (context is not ShopV2DialogContext own)
            return false;
        _context = own;
        // CurrentTabId is null while the shop is closed, and then OnShow takes the category from
        // the context. Only an open shop has to switch here. The pattern lets neither null nor an
        // empty id through.
        if (CurrentTabId is not null && own.CategoryId is [_, ..] tabId)
            SelectTab(tabId);
        return true;
    }

    /// <summary>
    /// Preload is false, so OnShow draws a tab at once.
    /// </summary>
    protected override DialogContext MakeDefaultContext() => new ShopV2DialogContext(null, "", "", preload: false);

    protected override void OnInit()
    {
        _tabsListController.Init(_manager);
        _sections.Init(_manager);
        _inboxController.Init(_manager, isShop: true);
        _topUpBadges.Init(_manager);
        _moneyPanel.Init(_manager);
        Listen(_tabsListController, nameof(_tabsListController.OnTabSelected), ShowTab);
    }

    protected override void OnDispose()
    {
        _sections.Dispose();
        _topUpBadges.Dispose();
        _moneyPanel.Dispose();
    }

    protected override void OnShow()
    {
        // Goes first, because it sets CurrentTabId, which ShowTab reads. It does so without
        // raising OnTabSelected, hence the direct call of ShowTab below.
        _tabsListController.OnShow(_context.CategoryId);
        _topUpBadges.Refresh();
        _moneyPanel.Show();
        ListenWhileShown(Model, nameof(Model.OnSold), OnPackSold);
        ListenWhileShown(Model, nameof(Model.OnPopulated), () => { _isStale = true; });
        // With Preload and no category, nothing is drawn here; the content follows when
        // OnPopulated sets the flag or a tab is chosen.
        if (!_context.Preload || _context.CategoryId is [_, ..])
            ShowTab();
    }

    protected override void OnHide()
    {
        _isStale = false;
        _visitedTabs.Clear();
        _tabsListController.OnHide();
        _manager.DialogsManager.DonutDealer.ResetContext();
        _inboxController.OnHide();
        _moneyPanel.Hide();
        _sections.Hide();
        // A change still waiting for the end of the frame would otherwise select a tab in a shop
        // that is closed.
        _delayedTabChange?.Stop();
    }

    // A card that is put away during its own sale would show no result.
    protected override void OnLateUpdate()
    {
        if (_isStale)
            UpdateContent();
    }

    private void ShowTab()
    {
        ResetScroll();
        // Packs are refilled before the redraw that reads them. Should this raise OnPopulated,
        // UpdateContent clears the flag straight away, and OnLateUpdate doesn't draw a second
        // time.
        Model.PopulatePacks();
        UpdateContent();
        // Read after UpdateContent, which may have replaced a tab that no longer exists with the
        // first active one.
        _context.CategoryId = CurrentTabId;
        SelectFirstPack();
        // Add gives false for a tab that is in the set, so going from A to B and back to A sends
        // two events, not three.
        if (CurrentTabId is { } tabId && _visitedTabs.Add(tabId))
            _manager.AnalyticsManager.SendShopEnterEvent(AnalyticsContext, tabId);
    }

    private void UpdateContent()
    {
        _isStale = false;
        // The tab list has to come first: it can change CurrentTabId, on which the lines below
        // depend.
        _tabsListController.UpdateContent();
        _inboxController.UpdateContent(_tabsListController.IsInboxTabSelected);
        Background.SetGradient();
        _scrollRect.Owner.SetActive(!_tabsListController.IsInboxTabSelected);
        _sections.UpdateContent(CurrentTabId, AnalyticsContext);
        _fboBackground.Setup(Model.GetActualPacksForTab(CurrentTabId ?? ""));
    }

    /// <summary>The pack that a purchase has made free is new again.</summary>
    private void OnPackSold(ShopV2PackModel _) => Model.GetActualPacks()
        .Find(pack => pack.Description is { PayWithTransactionOnOtherTab: true } design
            && (design.RequiredTabId.Length == 0 || design.RequiredTabId == design.Slot.Tab.Id))
        ?.SetWatched(false);
}
