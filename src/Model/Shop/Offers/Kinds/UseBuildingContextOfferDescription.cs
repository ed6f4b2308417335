/*
 * Holds two filters, by building and by tool, and does the matching itself; the model's Check only
 * passes its arguments on.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>The structures and tools that an offer is about; an empty list means all.</summary>
[TypeKey<ContextOfferDescription>("use_structure")]
public sealed class UseBuildingContextOfferDescription(string id, RawNode node, References references)
    : ContextOfferDescription(id, node, references)
{
    /// <summary>
    /// Both lists are read straight from the offer's node, not from a node named after the kind.
    /// </summary>
    private readonly List<string> _buildingIds = node.GetIds<BuildingDescription>("building_ids");
    private readonly List<string> _toolIds = node.GetStringList("tool_ids");

    /// <summary>
    /// Both filters must pass: with buildings [a] and no tools, a matches with any tool and b with
    /// none.
    /// </summary>
    public bool Check(string requiredToolId, string buildingId) =>
        (_buildingIds.Count == 0 || _buildingIds.Contains(buildingId)) && (_toolIds.Count == 0 || _toolIds.Contains(requiredToolId));
}
