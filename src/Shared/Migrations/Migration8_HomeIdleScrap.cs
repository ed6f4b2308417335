/*
 * Makes room at home for "mur_building_idle_scrap_0" in the step to data version 8. Everything
 * goes through one HomeLayout: the old ship is removed, four parts are placed, stones and plants
 * move by fixed tables from old to new position, and last the building is set down.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Clears a place at home for the building that yields scrap: the old ship goes, its parts and what grows there move.</summary>
public sealed class Migration8_HomeIdleScrap : Migration
{
    private static readonly Dictionary<string, string> _stonePositions = new()
    {
        ["-19.78,,27.99"] = "16.49,,28.59",
        ["-11.71,,24.86"] = "24.08,,33.68",
        ["-19.03,,30.24"] = "19.86,,32.8",
        ["-14.78,,27.99"] = "32.69,,32.05",
        ["-20.78,,26.24"] = "20.97,,34.31",
        ["-14.03,,25.49"] = "18.46,,30.72",
    };

    /// <summary>
    /// Used for both fiber and berries, so either kind moves when it stands at one of these places.
    /// </summary>
    private static readonly Dictionary<string, string> _plantPositions = new()
    {
        ["23.95,,30.09"] = "-9.97,,-14.41",
        ["27.2,,31.84"] = "22.61,,17.21",
        ["27.98,,30.27"] = "28.53,,25.74",
        ["20.26,,31.95"] = "-38.3,,-1.95",
        ["27,,35"] = "25.45,,10.8",
    };

    public override void Run(RawNode data)
    {
        var home = new HomeLayout(data);
        // Matches the whole id, so ship parts, whose ids differ, stay.
        home.RemoveResources((id, _) => id == "mur_resourse_object_primary_scrap_ship_1");
        home.PlaceResource("mur_resourse_object_primary_scrap_ship_part_1", "-6.65,,16.99");
        home.PlaceResource("mur_resourse_object_primary_scrap_ship_part_2", "-11,,18.43");
        home.PlaceResource("mur_resourse_object_primary_scrap_ship_part_4", "-3.29,,22.91");
        home.PlaceResource("mur_resourse_object_primary_scrap_ship_part_3", "-13.19,,24.08");
        home.MoveResources("mur_resourse_object_stone_2", _stonePositions);
        home.MoveResources("mur_resourse_object_fiber_1", _plantPositions);
        home.MoveResources("mur_resourse_object_berries_1", _plantPositions);

        // What stands at (21, 36) must leave first, since the new building takes that very place.
        home.MoveBuilding((21, 36), (39, 41));
        home.AddBuilding("mur_building_idle_scrap_0", 21, 36);
    }
}
