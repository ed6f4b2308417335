/*
 * Shows the deals of one trader, lets the player select one and keeps the list up to date. OnShow
 * finds the trader from _context, subscribes to changes, builds the deals with UpdateSlots and
 * selects the first. UpdateSlots rebuilds _lots and finds the old selection again, and SelectLot
 * redraws everything that depends on the choice. While the timer is shown, one of two routines
 * counts down each second, either to the next goods or to the end of a visit. OnHide stops them
 * and clears the models, and a null _model then marks the window as closed.
 */
using System.Collections;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Pets;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>A trader's deals, met in person or heard of by the dovecote.</summary>
[TypeKey<DialogController>("trader")]
public sealed partial class TraderDialog : DialogPanelController
{
    private const string DovecoteSprite = "picture/prop(buildings, dovecote)";

    [Authored] private CurrencyController _currency;
    [Authored] private RecipeController _recipe;
    [Authored] private Image _traderIcon;
    [Authored] private Image _titleIcon;
    [Authored] private Text _title;
    [Authored] private Text _traderName;
    [Authored] private Text _traderDescription;
    [Authored] private MainTimerController _timer;
    [Authored] private SceneObject _slotsRoot;
    [Authored] private TraderSlotController _slotTemplate;
    [Authored] private SceneObject _empty;
    [Authored] private SceneObject _deal;
    [Authored] private Button _buyVipButton;

    private InstantiableUiList<TraderSlotController> _slots = null!;
    private TraderDialogContext _context = null!;
    private TraderModel? _model;
    private ServerTraderModel? _serverTraderModel;
    private List<ITraderLotModel> _lots = [];
    private ITraderLotModel? _selectedLot;

    private World World => _manager.RunningWorld;

    private ServerTraderManager Server => _manager.ServerTraderManager;

    private ShopV2PackModel? VipPack => World.Player.ShopV2Model.GetVipPack(skipFree: false);

    private IBuilderModel Builder => World.GlobalMap.HomeBuilder!;

    public override void RestoreDonutStash(ShopV2DonutContextStash? stash)
    {
        // The stash holds just a slot index, which a server lot could share, so only local lots
        // are searched. If the deal is gone, the selection stays as it is.
        if (stash is TraderDialogDonutContextStash own
            && _lots.Find(lot => !lot.IsServerLot && lot.SlotIndex == own.SelectedSlotIndex) is { } lot)
            SelectLot(lot);
    }

    public override void SelectDefaultControl()
    {
        // Slots are filled in the order of _lots, so the lot's index is also its slot's. This
        // needs _selectedLot to come from the current list, which UpdateSlots sees to.
        if (_selectedLot is not null)
            Stage.Ui.Select(_slots[_lots.IndexOf(_selectedLot)].Owner);
        else
            base.SelectDefaultControl();
    }

    /// <summary>
    /// A context of another type leaves _context null and returns false, so the window can't be
    /// shown with it.
    /// </summary>
    protected override bool TrySetContext(DialogContext context) => (_context = (context as TraderDialogContext)!) is not null;

    /// <summary>
    /// With neither an avatar nor the gold flag, OnShow ends up at the event trader.
    /// </summary>
    protected override DialogContext MakeDefaultContext() => new TraderDialogContext(isDovecote: false, isGoldTrader: false, null);

    protected override void OnInit()
    {
        _slots = new(_slotTemplate, _slotsRoot, _manager);
        _currency.Init(_manager);
        // Choosing the currency drops the selected deal, which blocks the payment buttons.
        Listen(_currency, nameof(_currency.OnSelected), () => SelectLot(null));
        _recipe.Init(_manager);
        InitButtons();
        Listen(_buyVipButton, nameof(Button.Clicked), () => _manager.ShowPack(VipPack, "vip_promo", "trade_window"));
    }

    protected override void OnDispose() => _currency.Dispose();

    protected override void OnShow()
    {
        // The avatar decides the trader only when met in person; by the dovecote its TraderId is
        // ignored and the gold flag chooses between the two fixed traders.
        var person = World.References.AvatarsView.GetValueOrDefault(_context.AvatarViewId ?? "");
        var id = person is not null && !_context.IsDovecote ? person.TraderId
            : _context.IsGoldTrader ? TradersModel.GoldTraderName
            : TradersModel.EventTraderName;
        _model = World.Traders.GetOrCreateTrader(id);
        _serverTraderModel = Server.GetServerTraderModel(_model?.Description.ServerTraderId);
        ListenWhileShown(Server, nameof(Server.OnTransactionFinished), OnTransactionFinished);
        ListenWhileShown(_serverTraderModel, nameof(ServerTraderModel.OnSlotsUpdated), UpdateSlots);
        ListenWhileShown(World.Player.Vips.Global, nameof(VipModel.OnActiveChanged), UpdateSlots);
        _currency.Show();
        _recipe.OnShow(Builder);
        ShowTrader(person);
        UpdateSlots();
        // OnHide cleared the old selection, so UpdateSlots has just selected nothing; this picks
        // the first deal, or none if the list is empty.
        SelectLot(_lots.FirstOrDefault());
        _timer.Owner.SetActive(_model?.Description.ShouldUpdateDaily == true || _serverTraderModel is not null || _context.IsDovecote);
        // Only a dovecote visit that isn't the gold trader's counts down to a departure. The gold
        // trader by the dovecote counts down to new goods, as a trader met in person does.
        if (_model is not null && _timer.Owner.ActiveSelf)
            Run(_context is { IsDovecote: true, IsGoldTrader: false } ? CountDownVisit() : CountDownRestock(_model));
    }

    protected override void OnHide()
    {
        StopAll();
        // Takes down the waiting mark even if a transaction is still pending, since its answer is
        // no longer listened for once the window is hidden.
        StopWaiting();
        _currency.Hide();
        _recipe.OnHide();
        _coinTradeWarningIds.Clear();
        (_model, _serverTraderModel, _selectedLot) = (null, null, null);
    }

    private void ShowTrader(AvatarViewDescription? person)
    {
        _titleIcon.SetSprite(_context.IsDovecote ? "icon/mail" : "icon/coin");
        _traderIcon.SetSprite(_context.IsDovecote ? DovecoteSprite : (_model?.Description.Icon).Or(person?.PortraitIcon).Or("icon/shop"));
        var dovecote = _context switch
        {
            { IsDovecote: true, IsGoldTrader: true } => "ui_dovecote_dialog_gold_trader_header",
            { IsDovecote: true } => "ui_dovecote_dialog_header",
            _ => null,
        };
        _title.SetTerm(dovecote ?? (_model?.Description.DialogHeader).Or("ui_inventory_trader_title"));
        _traderName.ShowTerm(dovecote ?? person?.Name);
    }

    /// <summary>
    /// The sold-out text needs the local deals to be sold out and the server's too; comparing with
    /// false lets a missing server model count as sold out. The dovecote cases come first, so their
    /// texts hold whatever is sold.
    /// </summary>
    private string? GetDescription() => _context switch
    {
        { IsDovecote: true, IsGoldTrader: true } => "ui_dovecote_dialog_gold_trader_description",
        { IsDovecote: true } => "ui_dovecote_dialog_description",
        _ when _model?.CheckSoldOut() == true && _serverTraderModel?.CheckSoldOut() != false =>
            _model.Description.NoTradeDescription.Or(_model.Description.Description),
        _ => _model?.Description.Description,
    };

    private void UpdateSlots()
    {
        var old = _selectedLot;
        // Server lots come first, so OnShow selects one of them when there are any.
        _lots = [.. _serverTraderModel?.MakeLots() ?? [], .. _model?.MakeLots() ?? []];
        var vips = World.Player.Vips;
        _buyVipButton.Owner.SetActive(
            !vips.Global.IsActive && vips.Legacy.IsReachedMinLevelToShowVip() && _model?.Description.HasDiscountForVip() == true);
        // The list is built anew, so the old choice is found by slot index, slot id and origin and
        // not by reference. If index 2 held a deal whose id has since changed, nothing matches and
        // the selection is dropped.
        SelectLot(_lots.Find(lot => (lot.SlotIndex, lot.SlotId, lot.IsServerLot) == (old?.SlotIndex, old?.SlotId, old?.IsServerLot)));
    }

    private void SelectLot(ITraderLotModel? selected)
    {
        _selectedLot = selected;
        // Each slot gets this method as its click handler, so a click comes back here and redraws
        // all slots with the new highlight.
        _slots.Fill(_lots, (slot, lot) => slot.Setup(lot, lot == selected, SelectLot));
        _traderDescription.SetTerm(GetDescription());
        _empty.SetActive(_lots.Count == 0);
        if (selected is null)
        {
            // The last deal stays in sight, and only can't be made.
            if (_lots.Count == 0)
                _deal.SetActive(false);
            BlockButtons();
            return;
        }

        _deal.SetActive(true);
        _recipe.SetTraderLot(selected);
        ShowButtons(selected);
    }

    private IEnumerator CountDownRestock(TraderModel trader)
    {
        var isUpdateRequested = false;
        while (true)
        {
            // The server's schedule takes precedence over the trader's own when there is a server
            // model.
            var seconds = _serverTraderModel?.GetTimeToNextUpdate() ?? trader.GetTimeToNextUpdate();
            if (seconds <= 0 && _serverTraderModel is not null && !isUpdateRequested)
                Server.RequestTraderState(_serverTraderModel.Id);
            // Set after the check above, so a countdown of 1, 0, 0 sends one request, at the first
            // zero, and not another each second while the answer is awaited.
            isUpdateRequested |= seconds <= 0;
            // TryRefresh stands first so that it runs on every pass; were the order turned round,
            // an elapsed timer would skip it.
            if (trader.AdModel.TryRefresh(World.TsNow.Now) || seconds <= 0)
            {
                trader.UpdateLots();
                UpdateSlots();
            }

            _timer.SetStatusTimer(red: false, seconds, _context.IsDovecote ? "ui_dovecote_gold_trader_timer" : "ui_trader_new_goods");
            ShowAdsTimer();
            yield return Wait.Seconds(1);
        }
    }

    private IEnumerator CountDownVisit()
    {
        // Ends when the event is gone, no longer visible or past its time.
        while (World.GlobalMapMovement.Events.GetTraderEvent() is { IsVisible: true } visit && visit.Ts > World.TsNow.Now)
        {
            _timer.SetStatusTimer(red: false, visit.Ts - World.TsNow.Now, "ui_dovecote_timer");
            yield return Wait.Seconds(1);
        }

        // If the visit is already over when the window opens, the loop never yields; this wait
        // keeps the closing out of the opening itself.
        yield return Wait.FrameEnd;
        _manager.DialogsManager.CloseAllDialogs();
    }

    /// <summary>
    /// Keeps an index and not the lot, because lots are rebuilt by UpdateSlots and an old reference
    /// might no longer be in the list.
    /// </summary>
    private sealed record TraderDialogDonutContextStash(int SelectedSlotIndex) : ShopV2DonutContextStash;
}
