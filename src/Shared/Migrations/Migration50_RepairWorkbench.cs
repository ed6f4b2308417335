/*
 * Renames the repair shops at home one level up, in both their building and their construction
 * ids.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>The repair shops get a new lowest level.</summary>
public sealed class Migration50_RepairWorkbench : Migration
{
    /// <summary>
    /// Each shop may be looked up only once: level 1 becomes 2, which is itself a key, so a second
    /// pass would lift it to 3.
    /// </summary>
    private static readonly Dictionary<string, string> _renameTable = new()
    {
        ["mur_building_workshop_repairshop_2"] = "mur_building_workshop_repairshop_3",
        ["mur_building_workshop_repairshop_1"] = "mur_building_workshop_repairshop_2",
        ["mur_construction_workshop_repairshop_2"] = "mur_construction_workshop_repairshop_3",
        ["mur_construction_workshop_repairshop_1"] = "mur_construction_workshop_repairshop_2",
    };

    public override void Run(RawNode data) => HomeLocation.RenameFurnitures(data, _renameTable);
}
