/*
 * Decides how the selected deal can be paid for and carries the payment out. ShowButtons sets
 * which buttons are seen and what blocks them, and InitButtons ties each to its way of paying.
 * Payments settled locally go through Trade, which changes the trader model and redraws at once.
 * Gold payments and server lots go through ServerTrade, whose answer arrives later in
 * OnTransactionFinished. Both paths end in ShowTraded when they succeed.
 */
using System.Collections;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <content>The four ways to pay for a deal.</content>
public sealed partial class TraderDialog
{
    /// <summary>The deals whose payment the player has confirmed since the window opened.</summary>
    private readonly HashSet<string> _coinTradeWarningIds = [];

    [Authored] private Button _tradeWithResourcesButton;
    [Authored] private Button _tradeWithCoinsButton;
    [Authored] private Button _tradeWithGoldButton;
    [Authored] private Button _tradeWithAdsButton;
    [Authored] private Text _tradeButtonText;
    [Authored] private Text _coinsPrice;

    /// <summary>Donuts have the main key where nothing else is taken.</summary>
    [Authored] private SceneObject _coinsMainKey;
    [Authored] private SceneObject _coinsSideKey;
    [Authored] private Text _goldPrice;
    [Authored] private SceneObject _tradeOrBuyLabel;
    [Authored] private Text _warningLabel;
    [Authored] private Text _adsTimerLabel;
    [Authored] private LayoutGroup _tradeButtonsRoot;

    private ShowMessageNotifyDialog? Message => _manager.DialogsManager.Get<ShowMessageNotifyDialog>();

    private void InitButtons()
    {
        OnClick(_tradeWithResourcesButton, TradeWithResources);
        OnClick(_tradeWithCoinsButton, TradeWithCoins);
        OnClick(_tradeWithGoldButton, ServerTrade);
        OnClick(_tradeWithAdsButton, TradeWithAds);

        // The trader and the lot are read at the click and not when the button is wired, so one
        // listener serves whichever deal is selected. With no deal, or a sold one, the click does
        // nothing.
        void OnClick(Button button, Action<TraderModel, ITraderLotModel> trade) => Listen(button, nameof(Button.Clicked), () =>
        {
            if (_model is not null && _selectedLot is { IsSold: false } lot)
                trade(_model, lot);
        });
    }

    private void ShowButtons(ITraderLotModel lot)
    {
        // By the dovecote deals can only be looked at, and without free space they can't be taken,
        // so in both cases every payment button is hidden and the warning label gives the reason.
        var isOpen = !_context.IsDovecote && _model!.CheckFreeSpace(lot);
        var (donuts, hasItemPrice) = (TraderSlotController.GetDonutPrice(lot, World), lot.PriceStacks.Count > 0);
        // Missing ingredients block the resource and gold buttons only. The donut button is given
        // no such obstacle, as donuts are paid in place of the items.
        var lacking = lot.CheckRecipe(Builder.StorageInventories) ? null : "ui_trader_not_enough_resources";
        _warningLabel.ShowTerm(isOpen ? null : _context.IsDovecote ? "ui_dovecote_too_far" : "ui_notify_inventory_is_full");
        _tradeOrBuyLabel.SetActive(isOpen && donuts is not null && hasItemPrice);
        _tradeButtonText.SetTerm(lot.RewardGold > 0 ? "ui_trader_buy_gold_button" : "ui_trader_change_button");
        _coinsPrice.SetNumber(donuts?.Price ?? 0);
        _goldPrice.SetNumber(lot.PriceGold);
        // Items and gold together belong to the gold button: a lot that costs two planks and 50
        // gold hides this one and shows the other, which reports too little gold before it reports
        // missing items.
        Show(_tradeWithResourcesButton, hasItemPrice && lot.PriceGold == 0, lacking);
        Show(_tradeWithCoinsButton, donuts is not null, null);
        Show(_tradeWithGoldButton, lot.PriceGold > 0, World.ServerWallets.GoldAmount < lot.PriceGold ? "ui_shop_not_enough_gold" : lacking);
        Show(
            _tradeWithAdsButton,
            lot.CanTradeWithAds() && _manager.AdsManager.CheckEnable(lot.PriceAdPlacement),
            _model!.AdModel.IsAdsAvailable() ? null : "ui_trader_no_more_ads");
        // This and the adverts timer read which buttons are active, so they must follow the calls
        // that switch them.
        ShowCoinsAsMain(!_tradeWithResourcesButton.Owner.ActiveSelf && !_tradeWithGoldButton.Owner.ActiveSelf);
        ShowAdsTimer();

        void Show(Button button, bool isOffered, string? obstacle)
        {
            // Being sold out outranks any other obstacle, and a null text leaves the button
            // unblocked.
            button.Owner.SetActive(isOpen && isOffered);
            button.SetBlocked((lot.IsSold ? "ui_shop_sold_out" : obstacle)?.ToLocalized());
        }
    }

    private void ShowCoinsAsMain(bool isMain)
    {
        var theme = Stage.Ui.Theme;
        _tradeWithCoinsButton.Get<Image>()!.Color = theme.Color(isMain ? "accent" : "button");
        _coinsPrice.Color = theme.Color(isMain ? "onAccent" : "ink");
        _coinsMainKey.SetActive(isMain);
        _coinsSideKey.SetActive(!isMain);
    }

    /// <summary>
    /// Only the ability to press is taken away; visibility stays as it was, so a deal left in sight
    /// keeps its buttons.
    /// </summary>
    private void BlockButtons() => _tradeWithResourcesButton.Interactable = _tradeWithCoinsButton.Interactable
        = _tradeWithGoldButton.Interactable = _tradeWithAdsButton.Interactable = false;

    private void ShowAdsTimer()
    {
        var ads = _model!.AdModel;
        _adsTimerLabel.Owner.SetActive(_tradeWithAdsButton.Owner.ActiveSelf);
        // Clamped so that a refresh time already past shows zero: a refresh at 100 read at 105
        // gives 0 and not -5.
        _adsTimerLabel.SetTimePeriod(Math.Max(0, ads.RefreshTs - World.TsNow.Now), "ui_trader_more_ads_in");
    }

    private void TradeWithResources(TraderModel trader, ITraderLotModel lot)
    {
        // A server lot is settled by a transaction even when it costs only items.
        if (lot.IsServerLot)
            ServerTrade(trader, lot);
        else
            Trade(trader, lot, TraderPaymentType.Resources);
    }

    /// <summary>
    /// Confirming adds the lot's id to the set, so the same deal skips the question until OnHide
    /// empties it. The stash carries the slot index by which RestoreDonutStash can select the deal
    /// again.
    /// </summary>
    private void TradeWithCoins(TraderModel trader, ITraderLotModel lot) => _manager.DialogsManager.DonutDealer.Handle(
        lot.PriceStacks.Count > 0 ? "trade" : "trade_with_coins_only",
        TraderSlotController.GetDonutPrice(lot, World),
        () =>
        {
            _coinTradeWarningIds.Add(lot.AnalyticsId);
            Trade(trader, lot, TraderPaymentType.Donut);
        },
        new()
        {
            Stash = new TraderDialogDonutContextStash(lot.SlotIndex),
            AnalyticsSubVia = lot.AnalyticsId,
            AnalyticsSubItem = lot.AnalyticsSubItem,
            SkipConfirmation = _coinTradeWarningIds.Contains(lot.AnalyticsId),
        });

    /// <summary>
    /// The trader and lot are captured when the advert is started, so the trade doesn't depend on
    /// fields that OnHide clears. The showing is counted before the trade, so the redraw at the end
    /// of Trade already sees it.
    /// </summary>
    private void TradeWithAds(TraderModel trader, ITraderLotModel lot) =>
        _manager.AdsManager.ShowAdOrOffer("", lot.PriceAdPlacement, null, () =>
        {
            trader.AdModel.AddAdsShow();
            Trade(trader, lot, TraderPaymentType.Ads);
        }, serverValidate: false);

    private void Trade(TraderModel trader, ITraderLotModel lot, TraderPaymentType paymentType)
    {
        trader.Trade(Builder, lot, paymentType);
        ShowTraded(lot.ResultStackId);
    }

    private void ServerTrade(TraderModel trader, ITraderLotModel lot)
    {
        // Only one transaction may be open at a time; a second attempt closes the windows with an
        // error. Otherwise the purchase starts at once if it costs no gold or if this deal was
        // confirmed before, by gold or by donuts, since both share the set.
        if (Server.HasUnfinishedTransactions())
            CloseWithServerError();
        else if (lot.PriceGold < 1 || _coinTradeWarningIds.Contains(lot.AnalyticsId))
            Start();
        else
            Message?.ShowGoldPaymentConfirm(
                "ui_trader_trade_with_gold_header", "ui_trader_trade_with_gold_description", lot.PriceGold, Start);

        void Start()
        {
            _coinTradeWarningIds.Add(lot.AnalyticsId);
            Server.StartTransaction(trader.Description.ServerTraderId, lot);
            // Asked again after the start, so the waiting mark is raised only if the transaction
            // is still pending. OnTransactionFinished and OnHide take it down.
            if (Server.HasUnfinishedTransactions())
                _manager.IngameMaintenance.AddActionInProgress(_manager.IngameMaintenance.UseCases.Trader, delay: 1);
        }
    }

    private void OnTransactionFinished(bool success, string? resultId)
    {
        StopWaiting();
        if (success)
        {
            ShowTraded(resultId);
            return;
        }

        // The fresh state is requested before the windows close, because OnHide clears
        // _serverTraderModel.
        if (_serverTraderModel is not null)
            Server.RequestTraderState(_serverTraderModel.Id);
        CloseWithServerError();
    }

    private void StopWaiting() => _manager.IngameMaintenance.RemoveActionInProgress(_manager.IngameMaintenance.UseCases.Trader);

    private void CloseWithServerError()
    {
        _manager.DialogsManager.CloseAllDialogs();
        Message?.ShowServerTraderBuyFail();
    }

    private void ShowTraded(string? resultId)
    {
        // An advert may end after the window has closed.
        if (_model is null)
            return;
        UpdateSlots();
        // A result that matches no known stack still refreshes the slots but brings no notice.
        if (World.References.InventoryStacks.GetValueOrDefault(resultId ?? "")?.GetName(World.Player.BattlepassLevel) is { } name)
            _manager.UiManager.NotifyManager.ShowGood("craft_dialog_item_added".ToLocalized(name.ToLocalized()), _tradeButtonsRoot.Above());
    }
}
