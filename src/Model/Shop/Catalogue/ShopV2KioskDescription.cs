/*
 * Ties a kiosk to its slots by id, without resolving them, and carries the labels that analytics
 * use for it.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>Slots that a character in the world sells from.</summary>
public sealed class ShopV2KioskDescription(string id, RawNode node) : Description(id)
{
    /// <summary>
    /// These must match the kiosk ids in the data.
    /// </summary>
    public const string GlobalMapOffersKioskId = "global_map_offers";
    public const string AreaOffersKioskId = "area_offers";

    public string AnalyticsVia { get; } = node.GetString("analytics_via");
    public string AnalyticsSubVia { get; } = node.GetString("analytics_sub_via");
    public IReadOnlyList<string> SlotIds { get; } = node.GetIds<ShopV2SlotDescription>("slot_ids");
}
