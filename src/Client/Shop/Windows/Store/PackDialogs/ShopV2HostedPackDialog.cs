using System.Collections;
using Murvel.Model.Shop;
using Murvel.Platform.Templates;

namespace Murvel.Client.Shop;

/// <summary>A window that shows its pack by whichever of its cards suits it. The card does the selling.</summary>
public abstract class ShopV2HostedPackDialog : ShopV2PackDialog
{
    [Authored] protected ShopV2PacksListController _packsList;

    protected override void OnInit()
    {
        base.OnInit();
        _packsList.Init(_manager);
    }

    protected override void OnDispose() => _packsList.Dispose();

    protected override void OnShow()
    {
        base.OnShow();
        if (_pack is null || _analyticsContext is not { } source)
            return;
        _packsList.UpdateContent([_pack], new(source.Via ?? "", source.SubVia ?? ""), source.IsAdOffer);
        foreach (var buttons in _packsList.GetFirstActivePack()?.Owner.Down<ShopV2PayButtonsController>(inactive: true) ?? [])
            ListenWhileShown(buttons, nameof(buttons.OnPaymentCompleted), AfterPurchase);
        ListenWhileShown(_pack, nameof(ShopV2PackModel.OnSold), (ShopV2PackModel _) => OnPackSold());
    }

    protected override void OnHide()
    {
        _packsList.OnHide();
        base.OnHide();
    }

    protected virtual void OnPackSold() => Run(HideAfterPayment());

    /// <summary>The card still has to show what its own sale gave, which it learns right after the pack is sold.</summary>
    private IEnumerator HideAfterPayment()
    {
        yield return null;
        if (IsShow)
            Hide();
    }
}
