namespace Murvel.Server.Shop;

/// <summary>
/// An outside shop on the web. Players pay on its page; this server alone talks to it, so that its keys never leave here.
/// </summary>
public interface IWebStore : IOrderVerifier
{
    /// <param name="platform">"android" or "ios"; empty for all others.</param>
    Task<IReadOnlyList<WebProduct>> GetProductsAsync(string uid, string platform, CancellationToken late);

    /// <param name="language">A code such as "en", for the page.</param>
    Task<WebCheckout> StartAsync(string uid, string productId, string language, CancellationToken late);
}

/// <param name="Currency">A code of three letters.</param>
/// <param name="IsConsumable">It can be bought again.</param>
public sealed record WebProduct(string Id, decimal Price, string Currency, bool IsConsumable = true);

/// <param name="Url">The page on which the player pays.</param>
public sealed record WebCheckout(string OrderId, Uri Url);
