using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Moves a part of the ship wreck and raises the pets' equipment workbench by a level.</summary>
public sealed class Migration17_HomeResourcesAndBuilder : Migration
{
    public override void Run(RawNode data)
    {
        new HomeLayout(data).MoveResource("mur_resourse_object_primary_scrap_ship_part_4", "-11.19,,23.58", "-13.25,,24.72");
        HomeLocation.RenameFurnitures(data, new Dictionary<string, string>
        {
            ["mur_building_workshop_murequipworkbench_2"] = "mur_building_workshop_murequipworkbench_3",
        });
    }
}
