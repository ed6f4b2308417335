namespace Murvel.Model.Support;

/// <summary>Whether an advert brought the player to the game.</summary>
public enum ShopV2ConversionType
{
    Unknown,
    Organic,
    NonOrganic,
}
