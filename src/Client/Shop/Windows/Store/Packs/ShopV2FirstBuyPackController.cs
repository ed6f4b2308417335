/*
 * Shows the first purchase offer with either its pay buttons or a button that leads to another
 * shop tab. IsRedirecting chooses between them, both at Setup and again at the click, since a
 * purchase may have been made in between. A redirect closes the modal windows, then uses the open
 * shop or opens it.
 */
using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>The offer for a first purchase. One that comes free with a purchase on another tab leads there until that is made.</summary>
public sealed class ShopV2FirstBuyPackController : ShopV2PricedPackController
{
    [Authored] private Image _icon;
    [Authored] private Image _background;
    [Authored] private Text _name;
    [Authored] private Text _description;
    [Authored] private Button _button;
    [Authored] private Text _buttonText;

    public override ShopV2PackType Type => ShopV2PackType.FirstBuy;

    /// <summary>
    /// Holds only while the required tab has no transactions: the first one there turns it off. It
    /// is false before any Setup.
    /// </summary>
    private bool IsRedirecting => _pack?.Description is { PayWithTransactionOnOtherTab: true } design
        && _manager.RunningPlayer.ShopV2Model.GetTransactionsCountInTab(design.RequiredTabId) == 0;

    public override void Init(GameManager manager)
    {
        base.Init(manager);
        Listen(_button, nameof(Button.Clicked), OnButtonClick);
    }

    public override void Setup(ShopV2PackModel pack, ShopV2AnalyticsContext analyticsContext)
    {
        base.Setup(pack, analyticsContext);
        _name.SetTerm(pack.Description.Name);
        _description.ShowTerm(pack.Description.ContainsDescription);
        _icon.SetSprite(pack.GetPicture());
        _background.ShowSprite(pack.Description.Background);
        _buttonText.SetTerm(pack.Description.CheckOtherTabText);
        _button.Owner.SetActive(IsRedirecting);
        // Comes after base.Setup, which sets up the pay buttons; done earlier, the hiding could be
        // undone.
        if (IsRedirecting)
            _payButtons.SetButtonsVisible(false);
    }

    protected override string? GetResultIcon(ShopV2PackModel pack) => pack.Description.SmallIcon;

    private void OnButtonClick()
    {
        // The button is shown only for a redirect, so this is for a tab purchase made since Setup:
        // the click then buys the pack itself.
        if (!IsRedirecting)
        {
            _payButtons.TriggerPurchase();
            return;
        }

        // The pack can't be null here, as IsRedirecting is false without one.
        var (dialogs, tabId) = (_manager.DialogsManager, _pack!.Description.RequiredTabId);
        dialogs.CloseAllModalDialogs();
        // An open shop only changes its tab; with no tab named, it moves to the next one.
        if (dialogs.GetFullscreenDialog() is not ShopV2Dialog shop)
            dialogs.RedirectToShop("special_offer", "first_buy", tabId);
        else if (tabId.Length > 0)
            shop.SelectTab(tabId);
        else
            shop.SelectNextTab();
    }
}
