using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Shop;

/// <summary>Shows a pack's price and starts its payment. A player who is short is told so and, for gold, sent to the bank.</summary>
public sealed class ShopV2PayButtonsController : ControllerBase
{
    /// <summary>Seconds in which a second click is taken for a slip of the finger.</summary>
    private const double DoubleClickTime = 0.5;

    // The buttons are switched off while their pack can't be bought, and have to hear when it can again.
    private readonly Subscriptions _following = new();

    [Authored] private ShopV2PayButtonController _priceButton;

    /// <summary>For what is free, a trial, or paid by an advert.</summary>
    [Authored] private ShopV2PayButtonController _adsButton;
    [Authored] private SceneObject _watchIconRoot;

    private GameManager _manager = null!;
    private ShopV2PayButtonParameters? _sale;
    private double _nextClickTime;

    /// <summary>After the result window has been chosen.</summary>
    public event Action? OnPaymentCompleted;

    /// <summary>The player was short, and has been sent to the bank.</summary>
    public event Action? OnPayRejected;

    /// <summary>Asked before every payment; false calls it off.</summary>
    [NotAuthored] public Func<bool>? OnBeforePay { get; set; }

    public void Init(GameManager manager)
    {
        _manager = manager;
        Listen(_priceButton, nameof(_priceButton.Clicked), TriggerPurchase);
        Listen(_adsButton, nameof(_adsButton.Clicked), TriggerPurchase);
    }

    public void Dispose()
    {
        OnHide();
        EndListening();
    }

    public void Setup(ShopV2PayButtonParameters parameters)
    {
        OnHide();
        if (parameters.Payment is not { Description: var kind } payment)
        {
            SetButtonsVisible(false);
            return;
        }

        _sale = parameters;
        _following.Add(payment, nameof(payment.OnPriceInitialized), Localize);
        _following.Add(parameters.Pack, nameof(ShopV2PackModel.OnAvailabilityChanged), UpdateVisibility);
        var isTrial = kind is ShopV2SubscriptionPaymentDescription
            && _manager.SubscriptionManager is { IsStatesSync: true, IsTrialAvailable: true };
        _priceButton.Owner.SetActive(!isTrial && !kind.IsFreeOrAds);
        _adsButton.Owner.SetActive(isTrial || kind.IsFreeOrAds);
        _priceButton.SetCoinIconVisible(kind is ShopV2CoinPaymentDescription);
        _priceButton.SetDonutIconVisible(kind is ShopV2DonutPaymentDescription);
        _watchIconRoot.SetActive(kind is ShopV2AdsPaymentDescription);
        Localize();
        UpdateVisibility();
    }

    /// <summary>A payment that is under way still completes, but no result window follows it.</summary>
    public void OnHide()
    {
        _following.End();
        _sale = null;
    }

    public void SetButtonsVisible(bool isVisible) => Owner.SetActive(isVisible);

    /// <summary>The terms tell why.</summary>
    public void SetUnavailable(string tooltipTitle, string tooltipDescription)
    {
        _priceButton.SetUnavailable(tooltipTitle, tooltipDescription);
        _adsButton.SetUnavailable(tooltipTitle, tooltipDescription);
        SetButtonsVisible(true);
    }

    public void SetAvailable()
    {
        _priceButton.SetAvailable();
        _adsButton.SetAvailable();
        SetButtonsVisible(true);
    }

    /// <summary>Shows a ready text in place of the price.</summary>
    public void SetCustomLocalization(string localizedText) => SetPrice(localizedText, null);

    /// <summary>Two of the monthly subscriptions name their price by the day.</summary>
    public void TryLocalizePerDayFormat()
    {
        var term = _sale?.Payment?.TransactionId switch
        {
            "transaction_iap_brk_10_a" => "ui_ab_monthly_vip_price_10",
            "transaction_iap_brk_20_a" => "ui_ab_monthly_vip_price_20",
            _ => null,
        };
        if (term is not null)
            _priceButton.SetPrice(term.ToLocalized());
    }

    public void TriggerPurchase()
    {
        if (_sale is not { Payment: { } payment, AnalyticsContext: { } context } sale || !sale.Pack.IsAvailableForPurchase())
            return;
        if (Stage.Time.RealNow < _nextClickTime || OnBeforePay?.Invoke() == false || RejectIfShort(sale.Pack, payment.Description))
            return;
        _nextClickTime = Stage.Time.RealNow + DoubleClickTime;
        sale.ResultObserver?.StartWatching(sale.Pack);
        payment.Pay(context, HandlePaymentComplete);
    }

    protected override void OnDestroy() => _following.End();

    private bool RejectIfShort(ShopV2PackModel pack, ShopV2PaymentDescription kind)
    {
        var wallets = _manager.RunningWorld.ServerWallets;
        var (isGold, term) = kind switch
        {
            ShopV2CoinPaymentDescription gold
                when wallets.GoldAmount < gold.Coins && !wallets.HasOpenPayment(ShopV2InterruptedPayments.GetSubject(pack)) =>
                (true, "ui_shop_not_enough_gold"),
            ShopV2DonutPaymentDescription { DonutPrice: { } donuts } when !donuts.Check(_manager.RunningPlayer) =>
                (false, "ui_shop_not_enough_donuts"),
            _ => default,
        };
        if (term is null)
            return false;
        _manager.ShowBadAt(term, this);
        if (!isGold)
            return true;

        // Opening the bank anew would drop the request that sent the player there.
        if (_manager.DialogsManager.GetFullscreenDialog() is not ShopV2Dialog { CurrentTabId: ShopViews.Bank })
            _manager.DialogsManager.RedirectToShop("shop_coin_insufficient", "coins", ShopViews.Bank);
        OnPayRejected?.Invoke();
        return true;
    }

    private void HandlePaymentComplete()
    {
        _manager.SoundManager.PlaySound(UiSounds.Ding);
        if (_sale is { ResultObserver: { } observer } sale)
        {
            if (string.IsNullOrEmpty(sale.ResultIcon))
                observer.OnComplete();
            else
                observer.OnComplete(sale.Pack.Description, sale.ResultIcon);
            observer.Unsubscribe();
        }

        OnPaymentCompleted?.Invoke();
    }

    private void Localize()
    {
        if (_sale?.Payment is { } payment)
            SetPrice(payment.FormatPrice(), payment.FormatOldPrice());
    }

    private void SetPrice(string price, string? oldPrice)
    {
        _priceButton.SetPrice(price, oldPrice);
        _adsButton.SetPrice(price, oldPrice);
    }

    private void UpdateVisibility() => SetButtonsVisible(_sale?.Pack.IsAvailableForPurchase() == true);
}
