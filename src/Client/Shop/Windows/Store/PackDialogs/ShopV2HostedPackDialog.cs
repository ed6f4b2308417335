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
    }

    protected override void OnHide()
    {
        _packsList.OnHide();
        base.OnHide();
    }
}
