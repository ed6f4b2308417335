namespace Murvel.Client.Interface;

/// <summary>Opens the shop.</summary>
/// <param name="categoryId">The category to begin with; none for the first.</param>
/// <param name="via">What led the player here, for statistics.</param>
/// <param name="subVia">The same in more detail.</param>
/// <param name="preload">The window is only made ready.</param>
public sealed class ShopV2DialogContext(string? categoryId, string via, string subVia, bool preload) : DialogContext("shop_v2")
{
    /// <summary>It follows the player from tab to tab, so the shop opens again where it was left.</summary>
    public string? CategoryId { get; set; } = categoryId;

    public string Via => via;

    public string SubVia => subVia;

    public bool Preload => preload;

    public override bool IsPermanent => true;
}
