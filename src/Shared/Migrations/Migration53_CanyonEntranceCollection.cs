using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Puts a boat to be built at the entrance of the canyon.</summary>
public sealed class Migration53_CanyonEntranceCollection : Migration
{
    public override void Run(RawNode data) => ObjectCollection.Add(
        Locations.Of(data, "mur_loc_farm_region_1_canyon").TryGetPath("builder", "furnitures"),
        ObjectCollection.BuildBuildingCollection("mur_construction_region_1_canyon_boat", 68, 8));
}
