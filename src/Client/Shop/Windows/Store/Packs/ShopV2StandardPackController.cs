using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>A card in the shop's window. A click on it opens its pack's window; its price pays at once only for simple packs.</summary>
public abstract class ShopV2StandardPackController : ShopV2PricedPackController
{
    [Authored] protected Text _name;
    [Authored] private Button _button;

    public override void Init(GameManager manager)
    {
        base.Init(manager);
        _payButtons.OnBeforePay = OnBeforePayCheck;
        Listen(_button, nameof(Button.Clicked), TryShowPackDialog);
    }

    public override void Setup(ShopV2PackModel pack, ShopV2AnalyticsContext analyticsContext)
    {
        base.Setup(pack, analyticsContext);
        _name.SetTerm(pack.Description.Name);
    }

    private bool OnBeforePayCheck()
    {
        if (_pack?.Description is { SkipPackDialog: true } || _pack?.Description.Type is ShopV2PackType.Single or ShopV2PackType.Money
            or ShopV2PackType.Offerwall or ShopV2PackType.MysteryBox or ShopV2PackType.VipShop)
            return true;
        TryShowPackDialog();
        return false;
    }
}
