using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Migration59;

/// <summary>
/// Each production workbench now makes one product only, and a home has one workbench for each product. Those that a home
/// has too many of are paid back.
/// </summary>
public sealed class Migration59_MigrationNewEconomy11 : Migration
{
    private readonly StorageDismantler _dismantler = new(new Dictionary<string, (string Id, int Count)[]>
    {
        ["mur_consumable_xp_fruit_big"] = [("mur_consumable_heal_mur_premium", 1)],
        ["mur_consumable_xp_fruit_small"] = [("mur_consumable_heal_mur_premium", 1)],
        ["mur_resourse_unique_carbon_tube_1"] = [("mur_resourse_unique_battery_1", 1)],
        ["mur_resourse_unique_lens_1"] = [("mur_resourse_unique_matrix_1", 1)],
        ["mur_resourse_unique_armed_fiber_1"] = [("mur_resourse_unique_fastener_1", 1)],
        ["mur_resourse_unique_wire_1"] = [("mur_resourse_unique_fastener_1", 1)],
    });

    public override void Run(RawNode data)
    {
        var owed = new Compensation(59);
        _dismantler.DismantleStacks(data, owed);

        var home = HomeLocation.Of(data);
        new WorkbenchExchange(Locations.Furnitures(home), new CraftQueueCompletion(home, owed), owed).Run();

        if (!owed.IsEmpty)
            owed.AddCompensation(data);
    }
}
