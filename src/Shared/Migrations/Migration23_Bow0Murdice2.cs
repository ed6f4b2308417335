/*
 * Replaces three item ids across the save: one ItemRenamer gets the table and the keys of the
 * dictionaries that use item ids, then treats items and craft queues in separate passes.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Moves the simplest bow and a tool up by a level.</summary>
public sealed class Migration23_Bow0Murdice2 : Migration
{
    private static readonly string[][] _itemDictionaries =
    [
        ["collections"],
        ["request_stashes"],
        ["mined_recipes"],
        ["crafted_recipes"],
        ["stack_items"],
    ];

    /// <summary>
    /// The repair recipe of the bow has an id of its own and needs its own entry.
    /// </summary>
    private static readonly OrderedDictionary<string, string> _renameTable = new()
    {
        ["mur_weapon_range_bow_0_common"] = "mur_weapon_range_bow_1_common",
        ["mur_weapon_range_bow_0_common_repair"] = "mur_weapon_range_bow_1_common_repair",
        ["mur_tools_murdice_2"] = "mur_tools_murdice_3",
    };

    public override void Run(RawNode data)
    {
        var renamer = new ItemRenamer(_renameTable, _itemDictionaries);
        renamer.RenameItems(data);
        renamer.RenameCraftQueues(data);
    }
}
