using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>The way from the field to the forest is closed to new players. Those of the second tier have opened it.</summary>
public sealed class Migration72_FieldForestGeoblocker : Migration
{
    private const int SecondTierLevel = 20;

    public override void Run(RawNode data)
    {
        if (StoryBattlepass.Level(data) < SecondTierLevel)
            return;

        var buildings = Locations.Buildings(Locations.Of(data, "mur_loc_farm_region_1_field"));
        if (buildings.Count == 0)
            return;

        InstanceIds ids = InstanceIds.Of(data);
        buildings.Add(ids.Take(), ObjectBuilder.Entry("mur_building_geoblocker_t1", new RawNode
        {
            ["_t"] = "building",
            ["collection"] = new RawNode(),
            ["gen_reference_tag"] = "field_to_forest_go",
        }));
        ids.Save(data);
    }
}
