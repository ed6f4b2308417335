using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Shop;

namespace Murvel.Client.Shop;

/// <summary>
/// The one way in which windows spend donuts or gold on actions of their own. It asks if the design data says so, then pays and acts;
/// a player who is short is sent to the shop, and his request waits for what he buys there.
/// </summary>
public sealed class ShopV2DonutDealer(GameManager manager)
{
    private readonly HashSet<string> _shownConfirmations = [];

    /// <summary>The request that waits; a new one replaces it.</summary>
    public ShopV2DonutContext? CurrentContext { get; private set; }

    private DialogsManager Dialogs => manager.DialogsManager;

    /// <summary>Spends donuts. The caller learns of success only by its action, which runs after the payment.</summary>
    public void Handle(string contextId, CoinDefinitionDescription? price, Action successCallback, ShopV2DonutOptions? options = null) =>
        Begin(CreateContext(contextId, successCallback, options) with { Price = price });

    /// <summary>Checks that there is enough gold; the action spends it, by its own request to the server.</summary>
    public void GoldHandle(string contextId, int price, Action successCallback, ShopV2DonutOptions? options = null) =>
        Begin(CreateContext(contextId, successCallback, options) with { GoldPrice = price });

    /// <summary>Whether the player can afford it.</summary>
    public bool CheckPrice(ShopV2DonutContext context, out int price)
    {
        var player = manager.RunningPlayer;
        switch (context)
        {
            case { Options.MultiPrice: { } prices }:
                price = prices.Sum(static coins => coins.Price);
                return DonutCoinDefinitionDescription.CheckMany(prices, player);
            case { Price: DonutCoinDefinitionDescription coins }:
                price = coins.Price;
                return coins.Check(player);
            case { Price: DonutTimeCoinDefinitionDescription coins }:
                var isAffordable = coins.CheckTime(context.Seconds, player, out var state);
                price = state.Price;
                return isAffordable;
            default:
                price = context.GoldPrice ?? 0;
                return manager.RunningWorld.ServerWallets.GoldAmount >= price;
        }
    }

    public void ConfirmDialogCallback()
    {
        if (CurrentContext is not { } context)
            return;

        if (CheckPrice(context, out _))
        {
            // The action may make a request of its own.
            ResetContext();
            TryApplyAction(context);
            return;
        }

        CurrentContext = context with { IsConfirmed = true };
        context.Options.OnRedirectCallback?.Invoke();
        Dialogs.RedirectToShop(context.AnalyticsVia, context.AnalyticsSubVia, "bank");
    }

    public void ResetContext() => CurrentContext = null;

    /// <summary>Pays and acts, if the player can afford it.</summary>
    public void TryApplyAction(ShopV2DonutContext? context)
    {
        if (context is null || context.Options.IsStillWanted?.Invoke() == false || !CheckPrice(context, out var price))
            return;

        if (context.GoldPrice is null && price >= 1)
        {
            PayPrice(context);
            manager.AnalyticsManager.SendPurchaseWithInAppCurrency(
                context.AnalyticsSubItem, price, context.AnalyticsItem, (int)context.Seconds, context.Options.AnalyticsAdditionalParams);
        }

        context.RequestedAction();
    }

    /// <summary>After a purchase, brings back the windows from which the request was made.</summary>
    public void TryRestoreUiState(ShopV2DonutContext? context)
    {
        if (context is null)
            return;

        _shownConfirmations.Add(context.Description.Id);
        Dialogs.CloseAllDialogs();
        if (context.DialogContext is not null)
        {
            Dialogs.ShowFullscreenDialog(context.DialogContext);
            Dialogs.GetFullscreenDialog()?.RestoreDonutStash(context.Options.Stash);
        }

        if (context.Options.ModalDialogId is [_, ..] id && Dialogs.GetById(id) is { } modal)
        {
            modal.Show();
            modal.RestoreDonutStash(context.Options.Stash);
        }
    }

    private static string Or(string? text, string fallback) => string.IsNullOrEmpty(text) ? fallback : text;

    private ShopV2DonutContext CreateContext(string id, Action action, ShopV2DonutOptions? options) => new(
        manager.RunningWorld.References.ShopV2DonutContexts[id], action, options ?? new(),
        Dialogs.FullscreenDialogHost?.ContextManager.Current?.Clone());

    private void Begin(ShopV2DonutContext context)
    {
        CheckPrice(context, out var price);
        CurrentContext = context with { DonutAmount = price };
        var rules = context.Description;
        var wasAsked = rules.AskOnlyOnce && _shownConfirmations.Contains(rules.Id);
        if (!rules.AskConfirmation || context.Options.SkipConfirmation || price < 1 || wasAsked)
            ConfirmDialogCallback();
        else
            Ask(context, price);
    }

    private void Ask(ShopV2DonutContext context, int price)
    {
        var rules = context.Description;
        var header = Or(context.Options.LocalizedHeader, rules.ConfirmDialogHeader.ToLocalized());
        var text = Or(context.Options.LocalizedText, rules.ConfirmDialogText.ToLocalized());
        var (ok, cancel) = (Or(rules.ConfirmDialogButtonOk, "ui_confirm_button"), Or(rules.ConfirmDialogButtonCancel, "ui_cancel_button"));
        if (context.GoldPrice is null && Dialogs.Get<ShowMessageNotifyDialog>() is { } question)
        {
            question.ShowPaymentConfirm(header, text, ok, cancel, price, isGold: false, ConfirmDialogCallback, localized: true);
            question.SetSecondButton(cancel, ResetContext);
        }
        else if (Dialogs.Get<SpendCoinsWarningDialog>() is { } warning)
        {
            warning.Show(header, text, price, ConfirmDialogCallback, ResetContext);
            warning.SetFirstButton(ok, ConfirmDialogCallback);
            warning.SetSecondButton(cancel, ResetContext);
        }
    }

    private void PayPrice(ShopV2DonutContext context)
    {
        var player = manager.RunningPlayer;
        if (context.Options.MultiPrice is { } prices)
            DonutCoinDefinitionDescription.PayMany(prices, player);
        else if (context.Price is DonutCoinDefinitionDescription coins)
            coins.Pay(player);
        else if (context.Price is DonutTimeCoinDefinitionDescription timed && timed.CheckTime(context.Seconds, player, out var state))
            timed.PayTime(state, player);
    }
}
