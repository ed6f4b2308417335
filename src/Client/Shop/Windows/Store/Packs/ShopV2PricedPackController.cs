/*
 * Connects a card to one or two sets of pay buttons that share a single result observer. Setup
 * gives both sets the same sale with different payments, and an offer update on the pack runs the
 * whole Setup again. When a set reports that the player was short, the dialog around the card is
 * hidden, if there is one.
 */
using Murvel.Client.Core;
using Murvel.Model.Shop;
using Murvel.Platform.Templates;

namespace Murvel.Client.Shop;

/// <summary>A card that sells its pack by itself, in one way or two.</summary>
public abstract class ShopV2PricedPackController : ShopV2PackController
{
    [Authored] protected ShopV2PayButtonsController _payButtons;
    [Authored] private ShopV2PayButtonsController? _altPayButtons;

    private ShopV2RewardResultObserver _resultObserver = null!;

    public override void Init(GameManager manager)
    {
        base.Init(manager);
        _resultObserver = new(manager);
        _payButtons.Init(manager);
        _altPayButtons?.Init(manager);
        Listen(_payButtons, nameof(_payButtons.OnPayRejected), HideHostWindow);
        Listen(_altPayButtons, nameof(_payButtons.OnPayRejected), HideHostWindow);
    }

    public override void Setup(ShopV2PackModel pack, ShopV2AnalyticsContext analyticsContext)
    {
        base.Setup(pack, analyticsContext);
        var sale = new ShopV2PayButtonParameters(pack, pack.Payment, analyticsContext, _resultObserver, GetResultIcon(pack));
        _payButtons.Setup(sale);
        // A pack without an alternative passes null here, which makes the second set hide itself.
        _altPayButtons?.Setup(sale with { Payment = pack.AltPayment });
    }

    public override void Hide()
    {
        _payButtons.OnHide();
        _altPayButtons?.OnHide();
        // Stops the observer before the base lets go of the pack.
        _resultObserver.Unsubscribe();
        base.Hide();
    }

    /// <summary>
    /// Runs inside base.Setup, after the base has dropped the previous listener, so repeated
    /// updates leave just one.
    /// </summary>
    protected override void SubscribePack() => ListenWhileShown(_pack, nameof(ShopV2PackModel.OnOfferUpdate), OnPackOfferUpdate);

    /// <summary>The item that the card is about. A pack without one is reported, and can't be bought.</summary>
    protected T? RequireItem<T>(ShopV2PackModel pack) where T : ShopV2ItemModel
    {
        var item = pack.GetResultItems().OfType<T>().FirstOrDefault();
        if (item is null)
        {
            Stage.Log.Error("Item not found");
            // Only lasts if called after base.Setup, which would otherwise put the price back.
            HidePrices(pack);
        }

        return item;
    }

    /// <summary>For a pack that has nothing to sell.</summary>
    protected void HidePrices(ShopV2PackModel pack)
    {
        // A null payment makes the buttons' Setup clear its sale and switch its owner off.
        ShopV2PayButtonParameters nothing = new(pack, Payment: null, null, null);
        _payButtons.Setup(nothing);
        _altPayButtons?.Setup(nothing);
    }

    /// <summary>For the result window; without one the observer chooses.</summary>
    protected virtual string? GetResultIcon(ShopV2PackModel pack) => null;

    private void OnPackOfferUpdate()
    {
        if (_pack is not null && _analyticsContext is not null)
            Setup(_pack, _analyticsContext);
    }

    private void HideHostWindow() => Owner.Up<ShopV2PackDialog>()?.Hide();
}
