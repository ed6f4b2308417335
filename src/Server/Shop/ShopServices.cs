/*
 * Registers the gold store, the order store and two named endpoints, all as singletons, so
 * web_items and web_orders work on the same StoreOrders instance, built when first asked for.
 */
using Murvel.Server.Core;

namespace Murvel.Server.Shop;

/// <summary>The players' gold, and orders of outside stores.</summary>
internal static class ShopServices
{
    public static IServiceCollection AddShop(this IServiceCollection services) => services
        .AddSingleton<EconomyStore>()
        .AddSingleton<StoreOrders>()
        .AddSingleton(provider => new NamedEndpoint("web_items", new WebItemsEndpoint(provider.GetRequiredService<StoreOrders>())))
        .AddSingleton(provider => new NamedEndpoint("web_orders", new WebOrdersEndpoint(provider.GetRequiredService<StoreOrders>())));
}
