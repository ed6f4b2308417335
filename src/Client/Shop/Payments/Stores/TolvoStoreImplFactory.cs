using Murvel.Client.Core;
using Murvel.Client.Support;
using Murvel.Shared.Network;

namespace Murvel.Client.Shop;

/// <summary>Chooses the outside shop of a build that doesn't sell in its platform's own store.</summary>
public static class TolvoStoreImplFactory
{
    /// <returns>None if the build sells nothing for real money.</returns>
    public static IBrkPurchasingStoreImpl? Create(GameManager manager) => (manager.Settings.ConfiguredSocialType, manager.Settings.Platform) switch
    {
        _ when manager.Settings.Store is { } own => own,
        (TypeSocial.Aghanim, _) => new AghanimShopImpl(manager),
        (TypeSocial.RuStore, SocialPlatform.IPhone) => new RuStoreIosWebShopImpl(manager),
        _ => null,
    };
}
