/*
 * Shows the amounts of both currencies, leads to the shop's bank and supplies a tooltip. OnInit
 * sets the icons and the input handlers, which last as long as the part does. The amounts are
 * another matter: they are filled in and kept current from Show until Hide, so the owner has to
 * call Show after Init.
 */
using Murvel.Client.Shop;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The player's donuts and gold, with the way to the shop's bank.</summary>
public sealed class CurrencyController : HudPart, ITooltipInfoProvider
{
    [Authored] private Text _goldText;
    [Authored] private Text _donutText;
    [Authored] private Image _goldIcon;
    [Authored] private Image _donutIcon;
    [Authored] private Button _buyButton;
    [Authored] private SelectionHandler _selectable;

    /// <summary>In the shop, where the ticket is on sale beside it.</summary>
    [Authored] private bool _explainsMoney;

    public event Action? OnSelected;

    public void Show()
    {
        // Calling Show twice would otherwise leave two sets of listeners.
        Hide();
        ListenWhileShown(Player.Donut, nameof(Player.Donut.AmountChanged), (Resource _, double _, double _) => UpdateValue());
        ListenWhileShown(World.ServerWallets, nameof(ServerWalletsModel.OnChange), UpdateValue);
        UpdateValue();
    }

    public void Hide() => EndListeningWhileShown();

    public void SetInteractible(bool interactible) => _buyButton.Interactable = interactible;

    public ITooltipModel? GetTooltipModel()
    {
        // The tooltip can be asked for before Init, when there is no player or world to describe.
        if (!IsInited)
            return null;
        if (_explainsMoney)
            return TooltipModel.BuildFromTermText("brk2_wallet_header", "brk2_wallet_desctiption", World);
        var bonus = new TooltipPropertyList(World);
        // Without a daily coins entry the multiplier is 1, which means no bonus.
        bonus.Add("vip_daily_coins", Player.Vips.Global.Description.DailyCoins?.CoinsRewardMultiplier ?? 1);
        return new VipTooltipModel("wallet", bonus, World);
    }

    protected override void OnInit()
    {
        _donutIcon.Sprite = SpriteOf(References.ResourceViewDescriptions[Player.DonutResourceId].IconSmall);
        _goldIcon.Sprite = SpriteOf(References.ResourceViewDescriptions[Player.GoldResourceId].IconSmall);
        Listen(_buyButton, nameof(Button.Clicked), OnClickBuy);
        Listen(_selectable, nameof(SelectionHandler.OnSelected), () => OnSelected?.Invoke());
    }

    private void UpdateValue()
    {
        // The amount is a double and the cast drops its fraction, so 12.9 is shown as 12.
        _donutText.ShowNumber((int)Player.Donut.Amount);
        _goldText.ShowNumber(Manager.GoldShopManager.ServerWallets.GoldAmount);
    }

    private void OnClickBuy()
    {
        Manager.SoundManager.PlayClickSound();
        Manager.DialogsManager.RedirectToShop("coins_click", "donut", ShopViews.Bank);
    }
}
