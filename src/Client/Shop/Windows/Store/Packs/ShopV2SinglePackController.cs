using Murvel.Client.Interface;
using Murvel.Model.Shop;

namespace Murvel.Client.Shop;

/// <summary>The card of a pack with one thing in it, whose name it bears.</summary>
public class ShopV2SinglePackController : ShopV2StandardPackController
{
    public override ShopV2PackType Type => ShopV2PackType.Single;

    public override void Setup(ShopV2PackModel pack, ShopV2AnalyticsContext analyticsContext)
    {
        base.Setup(pack, analyticsContext);
        _name.SetLocalizedText(pack.GetTitle());
    }
}
