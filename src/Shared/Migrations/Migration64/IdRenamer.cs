/*
 * Answers which id an item gets, if its id changes at all. TryGetRenamedId asks the exchange in
 * turn first, then the boxes of DNA, then the fixed table, and Rename writes the answer into a
 * node. The turn counter moves with each lookup of an id exchanged in turn, so results depend on
 * the order of calls. ItemExchange therefore gathers its nodes first and renames them group by
 * group with one instance.
 */
using System.Diagnostics.CodeAnalysis;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Migration64;

/// <summary>Knows the new ids of one save's items. Boxes of DNA become what suits the player's level.</summary>
internal sealed class IdRenamer(int battlepassLevel)
{
    /// <summary>
    /// Several old ids can share a new one: physical, fire and arena eggs all become
    /// "mur_egg_fire_2". No new id is itself renamed by any of the tables, so a second pass changes
    /// nothing.
    /// </summary>
    private static readonly Dictionary<string, string> _renameTable = new()
    {
        ["mur_weapon_melee_sword_0_common"] = "mur_weapon_melee_sword_1_common",
        ["mur_weapon_melee_sword_0_common_repair"] = "mur_weapon_melee_sword_1_common_repair",
        ["mur_egg_physical_1_common"] = "mur_egg_fire_2",
        ["mur_egg_earth_1_common"] = "mur_egg_earth_2",
        ["mur_egg_water_1_common"] = "mur_egg_water_2",
        ["mur_egg_fire_1_common"] = "mur_egg_fire_2",
        ["mur_egg_electro_1_common"] = "mur_egg_electro_2",
        ["mur_egg_arena_1_common"] = "mur_egg_fire_2",
        ["mur_egg_physical_1_common_incubate"] = "mur_egg_fire_2_incubate",
        ["mur_egg_earth_1_common_incubate"] = "mur_egg_earth_2_incubate",
        ["mur_egg_water_1_common_incubate"] = "mur_egg_water_2_incubate",
        ["mur_egg_fire_1_common_incubate"] = "mur_egg_fire_2_incubate",
        ["mur_egg_electro_1_common_incubate"] = "mur_egg_electro_2_incubate",
        ["mur_egg_arena_1_common_incubate"] = "mur_egg_fire_2_incubate",
    };

    /// <summary>Ids that are exchanged for several others in turn.</summary>
    private static readonly Dictionary<string, string[]> _roundRobinRenameTable = new()
    {
        ["mur_resourse_primary_essence_physical_1"] =
        [
            "mur_resourse_primary_essence_fire_1", "mur_resourse_primary_essence_earth_1",
            "mur_resourse_primary_essence_water_1", "mur_resourse_primary_essence_electro_1",
        ],
    };

    /// <summary>All of these become one box, whose tier depends on the player's level.</summary>
    private static readonly HashSet<string> _tierBasedRenames =
    [
        "mur_lootbox_arena_murvel_dna_1_rare",
        "mur_lootbox_arena_murvel_dna_2_rare",
        "mur_lootbox_physical_murvel_dna_1_common",
        "mur_lootbox_electro_murvel_dna_1_common",
        "mur_lootbox_water_murvel_dna_1_common",
        "mur_lootbox_earth_murvel_dna_1_common",
        "mur_lootbox_fire_murvel_dna_1_common",
    ];

    /// <summary>
    /// Chosen once for the whole save. The bounds are exclusive: level 19 gives tier 1, level 20
    /// gives tier 2, and 60 or more gives tier 4.
    /// </summary>
    private readonly string _lootbox = battlepassLevel switch
    {
        < 20 => "mur_lootbox_universal_murvel_dna_1_common",
        < 40 => "mur_lootbox_universal_murvel_dna_2_common",
        < 60 => "mur_lootbox_universal_murvel_dna_3_common",
        _ => "mur_lootbox_universal_murvel_dna_4_common",
    };

    /// <summary>
    /// Counts lookups, not items: a stack takes one turn whatever its size.
    /// </summary>
    private int _renamedInTurn;

    public bool TryGetRenamedId(string id, [NotNullWhen(true)] out string? newId)
    {
        // The remainder wraps around: the first four lookups give fire, earth, water and electro,
        // and the fifth, with 4 % 4 = 0, gives fire again.
        if (_roundRobinRenameTable.TryGetValue(id, out string[]? ids))
            newId = ids[_renamedInTurn++ % ids.Length];
        else if (_tierBasedRenames.Contains(id))
            newId = _lootbox;
        else
            _renameTable.TryGetValue(id, out newId);
        // An id that the fixed table lacks leaves newId null, which is how callers learn that it
        // stays.
        return newId is not null;
    }

    /// <summary>
    /// Uses up a turn for ids exchanged in turn, so call it once per item.
    /// </summary>
    public void Rename(RawNode node, string key)
    {
        if (TryGetRenamedId(node.GetString(key), out string? id))
            node[key] = id;
    }
}
