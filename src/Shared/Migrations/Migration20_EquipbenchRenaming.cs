/*
 * Shifts the equipment workbenches at home down by a level, through one table that
 * HomeLocation.RenameFurnitures applies.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>The equipment workbenches lose their lowest level.</summary>
public sealed class Migration20_EquipbenchRenaming : Migration
{
    /// <summary>
    /// Buildings and their construction counterparts need an entry each. Ids must be looked up once
    /// only, as levels 2 and 3 are both old and new: a 3 has to stop at 2.
    /// </summary>
    private static readonly Dictionary<string, string> _renameTable = new()
    {
        ["mur_construction_workshop_equipworkbench_2"] = "mur_construction_workshop_equipworkbench_1",
        ["mur_building_workshop_equipworkbench_2"] = "mur_building_workshop_equipworkbench_1",
        ["mur_construction_workshop_equipworkbench_3"] = "mur_construction_workshop_equipworkbench_2",
        ["mur_building_workshop_equipworkbench_3"] = "mur_building_workshop_equipworkbench_2",
        ["mur_construction_workshop_equipworkbench_4"] = "mur_construction_workshop_equipworkbench_3",
        ["mur_building_workshop_equipworkbench_4"] = "mur_building_workshop_equipworkbench_3",
    };

    public override void Run(RawNode data) => HomeLocation.RenameFurnitures(data, _renameTable);
}
