using Murvel.Client.Interface;
using Murvel.Model.Shop;

namespace Murvel.Client.Shop;

/// <summary>One request to spend.</summary>
/// <param name="Description">What the design data says of this kind of spending.</param>
/// <param name="RequestedAction">Runs once the price is paid.</param>
/// <param name="Options">What else the caller said.</param>
/// <param name="DialogContext">Of the fullscreen window that was open.</param>
public sealed record ShopV2DonutContext(
    ShopV2DonutContextDescription Description, Action RequestedAction, ShopV2DonutOptions Options, DialogContext? DialogContext)
{
    /// <summary>In donuts: a fixed price, or one that depends on <see cref="Seconds"/>.</summary>
    public CoinDefinitionDescription? Price { get; init; }

    public int? GoldPrice { get; init; }

    /// <summary>The price when the request was made, in its currency.</summary>
    public int DonutAmount { get; init; }

    /// <summary>The player wants it at this price. Whoever only closes the question doesn't.</summary>
    public bool IsConfirmed { get; init; }

    /// <summary>They are fixed, so the price that is paid is the one that was shown.</summary>
    public ulong Seconds => (ulong)Math.Max(0, Options.Seconds);

    public string AnalyticsVia => Options.AnalyticsVia is [_, ..] via ? via : Description.AnalyticsVia;

    public string AnalyticsSubVia => Options.AnalyticsSubVia is [_, ..] via ? via : Description.AnalyticsSubVia;

    public string AnalyticsItem => Options.AnalyticsItem is [_, ..] item ? item : Description.AnalyticsItem;

    public string AnalyticsSubItem => Options.AnalyticsSubItem is [_, ..] item ? item : Description.AnalyticsSubItem;
}
