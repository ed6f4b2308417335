/*
 * Hands one table of old and new ids to HomeLocation.RenameFurnitures, which applies it to the
 * furniture at home.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>The universal workbenches lose their lowest level.</summary>
public sealed class Migration13_UniversalWorkbenchRenaming : Migration
{
    /// <summary>
    /// Level 1 has no entry, so old level 2 joins it. The new ids of levels 2 and 3 are keys as
    /// well, so an id may be replaced only once: 4 becomes 3, not 1.
    /// </summary>
    private static readonly Dictionary<string, string> _renameTable = new()
    {
        ["mur_construction_workshop_universalworkbench_2"] = "mur_construction_workshop_universalworkbench_1",
        ["mur_building_workshop_universalworkbench_2"] = "mur_building_workshop_universalworkbench_1",
        ["mur_construction_workshop_universalworkbench_3"] = "mur_construction_workshop_universalworkbench_2",
        ["mur_building_workshop_universalworkbench_3"] = "mur_building_workshop_universalworkbench_2",
        ["mur_construction_workshop_universalworkbench_4"] = "mur_construction_workshop_universalworkbench_3",
        ["mur_building_workshop_universalworkbench_4"] = "mur_building_workshop_universalworkbench_3",
    };

    public override void Run(RawNode data) => HomeLocation.RenameFurnitures(data, _renameTable);
}
