namespace Murvel.Playing;

public sealed partial class PlaySession
{
    public ShopV2Model Shop => Player.ShopV2Model;

    public PlaySession OpenShop(string? tabId = null) => Open(new ShopV2DialogContext(tabId, "test", "test", preload: false));

    /// <summary>Lists a pack if it isn't listed, or can't be bought any more.</summary>
    public ShopV2PackModel Pack(string id) =>
        Shop.GetPack(id) is { } listed && listed.IsAvailableForPurchase() ? listed : Shop.TryCreateAndAddNewPack(id)!;

    public PlaySession OpenPack(ShopV2PackModel? pack)
    {
        Game.ShowPack(pack, "test", "test");
        return Frames();
    }
}
