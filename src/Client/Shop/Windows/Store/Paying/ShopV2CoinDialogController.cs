/*
 * Sells a pack of donuts and tells the caller when the payment has completed. Setup stores the
 * callback and OnHide drops it, so closing the dialog or being short of funds ends without a call.
 * No result observer is passed, so no result window follows.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Sells one pack of donuts in a single click.</summary>
[TypeKey<DialogController>("shop_v2_coin")]
public sealed class ShopV2CoinDialogController : ModalDialogController
{
    [Authored] private Text _rewardAmount;
    [Authored] private ShopV2PayButtonsController _payButtons;

    private Action? _onComplete;

    public void Setup(ShopV2PackModel pack, ShopV2AnalyticsContext analyticsContext, Action? onComplete)
    {
        _onComplete = onComplete;
        _rewardAmount.SetNumber(pack.GetDonutAmount());
        _payButtons.Setup(new(pack, pack.Payment, analyticsContext, ResultObserver: null));
    }

    protected override void OnInit()
    {
        _payButtons.Init(_manager);
        Listen(_payButtons, nameof(_payButtons.OnPaymentCompleted), OnComplete);
        Listen(_payButtons, nameof(_payButtons.OnPayRejected), Hide);
    }

    protected override void OnShow()
    {
    }

    protected override void OnHide()
    {
        _payButtons.OnHide();
        _onComplete = null;
    }

    private void OnComplete()
    {
        // Copied first because Hide leads to OnHide, which clears the field. The callback then
        // runs with the dialog already closed.
        var onComplete = _onComplete;
        Hide();
        onComplete?.Invoke();
    }
}
