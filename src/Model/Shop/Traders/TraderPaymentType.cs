namespace Murvel.Model.Shop;

/// <summary>With what a lot is paid.</summary>
public enum TraderPaymentType
{
    Resources,
    Donut,
    Ads,
    Gold,
}
