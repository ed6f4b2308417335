namespace Murvel.Client.Ui.Shop.Packs;

/// <summary>The card of one pet.</summary>
public sealed class ShopV2MurvelPackController : ShopV2SinglePackController
{
    public override ShopV2PackType Type => ShopV2PackType.Murvel;
}
