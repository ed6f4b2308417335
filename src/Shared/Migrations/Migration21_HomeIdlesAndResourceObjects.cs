/*
 * Edits the home through one HomeLayout: resources are moved first, then a building, and only then
 * are the two new buildings added. The tables pair the old position of a resource with its new
 * one, and each table serves a single kind of resource.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Makes room at home for the buildings that yield wax and iron, and adds them.</summary>
public sealed class Migration21_HomeIdlesAndResourceObjects : Migration
{
    /// <summary>
    /// Positions are texts, so a key must be spelled as in the save: "-9.7" in the table below, not
    /// "-9.70".
    /// </summary>
    private static readonly Dictionary<string, string> _treePositions = new()
    {
        ["24.71,,-21.96"] = "25.96,,-22.79",
        ["28.13,,-20.65"] = "21.26,,-15.22",
        ["14.91,,-11.47"] = "28.88,,-8.15",
        ["26.06,,-17.28"] = "-3.81,,-18.25",
        ["22.56,,-16.03"] = "31.34,,-12.88",
    };

    private static readonly Dictionary<string, string> _berryPositions = new()
    {
        ["-23.55,,-9.7"] = "-25.61,,-9.95",
        ["-22.8,,-13.2"] = "-25.7,,-17.84",
    };

    private static readonly Dictionary<string, string> _fiberPositions = new()
    {
        ["-25.7,,-14.19"] = "-28.6,,-13.77",
        ["-21.88,,-10.27"] = "-25.65,,-9.09",
        ["-21.82,,-14.7"] = "-23.84,,-19.32",
    };

    public override void Run(RawNode data)
    {
        var home = new HomeLayout(data);
        home.MoveResources("mur_resourse_object_tree_1", _treePositions);
        home.MoveResource("mur_resourse_object_nexus_seed_1", "-31.98,,36.71", "-29.45,,27.76");
        home.MoveResource("mur_resourse_object_stone_2", "-36.78,,37.49", "-27.51,,41.06");
        home.MoveResources("mur_resourse_object_berries_1", _berryPositions);
        home.MoveResources("mur_resourse_object_fiber_1", _fiberPositions);

        home.MoveBuilding((30, 19), (38, 16));
        // Migration29 puts the wax and iron buildings at these same coordinates, 14, 19 and 8, 44.
        home.AddBuilding("mur_building_idle_wax_0", 14, 19);
        home.AddBuilding("mur_building_idle_iron_0", 8, 44);
    }
}
