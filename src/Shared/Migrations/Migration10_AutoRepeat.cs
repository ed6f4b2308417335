/*
 * Goes through the furniture at home once, moves each "recipe_queue" to the key "craft_queue" and
 * marks the workbenches of the listed idle buildings to repeat.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Renames the queues of workbenches, and lets the buildings that yield resources repeat their work.</summary>
public sealed class Migration10_AutoRepeat : Migration
{
    private static readonly HashSet<string> _furnituresWithIdleWorkbenches =
    [
        "mur_building_idle_wood_1",
        "mur_building_idle_berry_1",
        "mur_building_idle_fiber_1",
        "mur_building_idle_stone_1",
        "mur_building_idle_scrap_1",
    ];

    public override void Run(RawNode data)
    {
        foreach (var entry in HomeLocation.FurnitureItems(data))
        {
            var workbench = HomeLocation.Workbench(entry);
            bool isIdle = _furnituresWithIdleWorkbenches.Contains(entry.GetString("description_id"));
            // Comes before the queue check, so that an idle workbench without a queue is marked as
            // well.
            if (isIdle)
                workbench["auto_repeat"] = true;
            if (!workbench.ContainsKey("recipe_queue"))
                continue;

            workbench.Add("craft_queue", workbench["recipe_queue"]);
            workbench.Remove("recipe_queue");
            if (!isIdle)
                continue;
            // The former amount of an idle order is overwritten: 0 if it waits for free space,
            // otherwise 1. Orders of other workbenches keep theirs.
            foreach (var order in workbench.GetNodeList("craft_queue"))
                order["amount"] = order.GetBool("is_waiting_for_free_space") ? 0 : 1;
        }
    }
}
