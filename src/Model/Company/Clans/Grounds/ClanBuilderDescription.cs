using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>How a clan base begins.</summary>
public sealed class ClanBuilderDescription(RawNode node)
{
    /// <summary>The server's index of the headquarters.</summary>
    public const string HqIndex = "1";

    public Descriptions<ClanBuildingInitialDescription> InitialBuildings { get; } =
        node.GetNode("initial_buildings").ToDescriptions((index, building) => new ClanBuildingInitialDescription(index, building));
}
