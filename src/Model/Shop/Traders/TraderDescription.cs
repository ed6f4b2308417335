using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>A trader: each of the slots shows one of its lots, drawn by weight.</summary>
public sealed class TraderDescription(string id, RawNode node, References references) : Description(id)
{
    private const int DefaultAdPlacementLimit = 5;
    private const double SecondsPerDay = 86400;

    /// <summary>A trader of the server whose lots are shown beside these; may be empty.</summary>
    public string ServerTraderId { get; } = node.GetId<ServerTraderDescription>("server_trader_id");

    public string Description { get; } = node.GetTerm("description");

    public string Icon { get; } = node.GetAddress("icon");

    public string NoTradeDescription { get; } = node.GetTerm("no_trade_description");

    public string DialogHeader { get; } = node.GetTerm("dialog_header");

    public IReadOnlyList<string> NoTradeSpeeches { get; } = node.GetTerms("no_trade_speeches");

    public bool ShouldUpdateDaily { get; } = node.GetBool("should_update_daily");

    /// <summary>Seconds after midnight at which the lots are drawn anew.</summary>
    public double UpdateTimeOffset { get; } = node.GetDouble("update_time_offset");

    public IReadOnlyList<TraderSlotDescription> Slots { get; } =
        node.GetNodeList("slots").ConvertAll(slot => new TraderSlotDescription(slot, references));

    /// <summary>Purchases for an advert in each period of <see cref="AdRefreshInSeconds"/>.</summary>
    public int AdPlacementLimit { get; } = node.GetInt("ad_placement_limit", DefaultAdPlacementLimit);

    public double AdRefreshInSeconds { get; } = node.GetDouble("ad_refresh_in_seconds", SecondsPerDay);

    public bool HasDiscountForVip() =>
        Slots.SelectMany(slot => slot.Lots).Any(lot => lot is { Cost: { } cost, CostVip: { } vipCost } && cost.Amount != vipCost.Amount);
}
