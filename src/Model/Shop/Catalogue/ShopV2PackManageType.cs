namespace Murvel.Model.Shop;

/// <summary>Who fills a slot: the rotation, context offers, the server, or whoever asks for a pack by name.</summary>
public enum ShopV2PackManageType
{
    Shop,
    Context,
    Personal,
    Other,
}
