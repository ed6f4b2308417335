using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>A building of a new clan base, under the index that the server gives it.</summary>
public sealed class ClanBuildingInitialDescription(string id, RawNode node) : Description(id)
{
    public string BuildingId { get; } = node.GetId<BuildingDescription>("building_id");

    /// <summary>The cell.</summary>
    public int X { get; } = node.GetInt("x");

    /// <inheritdoc cref="X"/>
    public int Y { get; } = node.GetInt("y");

    public int RotationIndex { get; } = node.GetInt("rotation_index");
}
