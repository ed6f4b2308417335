/*
 * Reads two optional filters, by building id and by subtype, which the shed feeder model applies
 * together.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>The sheds that an offer is about; null means any.</summary>
[TypeKey<ContextOfferDescription>("shed_feeder")]
public sealed class ShedFeederContextOfferDescription(string id, RawNode node, References references)
    : ContextOfferDescription(id, node, references)
{
    /// <summary>
    /// A missing key and an empty list differ: null lets each building through, an empty list lets
    /// none through.
    /// </summary>
    public IReadOnlyList<string>? BuildingIds { get; } = node.TryGetNode("shed_feeder").ContainsKey("building_ids")
        ? node.GetNode("shed_feeder").GetIds<BuildingDescription>("building_ids")
        : null;

    /// <summary>
    /// Null when the key is missing, which turns this filter off.
    /// </summary>
    public string? BuildingSubType { get; } = node.TryGetNode("shed_feeder").GetString("building_sub_type", null);
}
