using Murvel.Model.Shop;

namespace Murvel.Model.Core;

/// <summary>The port to the ways of paying.</summary>
public abstract class ShopV2PaymentFactoryProvider
{
    public virtual ShopV2Payment? BuildPayment(ShopV2PaymentDescription description, ShopV2PackModel pack, World world) => null;
}

public sealed class DummyShopV2PaymentFactoryProvider : ShopV2PaymentFactoryProvider;
