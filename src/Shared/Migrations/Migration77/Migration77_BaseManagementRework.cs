/*
 * Moves a save's home to the reworked base in three steps that share one node of home buildings.
 * Consoles are taken out and yield the nexus level they were worth, which then raises the nexus
 * both in the tree and on the map; beds become houses; and WorkerAssignment hands pets to
 * workbenches. The order counts: WorkerAssignment counts the beds of the houses that stand when it
 * is constructed, so the old beds must be replaced before that. What the consoles had collected is
 * gathered on the way and paid out last.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Migration77;

/// <summary>
/// The nexus does what consoles did, beds give way to houses for pets of one element, and every workbench has one kind of
/// pet that works there.
/// </summary>
public sealed class Migration77_BaseManagementRework : Migration
{
    private const string NexusPrefix = "mur_building_funcitonal_nexus_";
    private const int MaxNexus = 17;

    /// <summary>The level of the nexus that a console stood for.</summary>
    private static readonly Dictionary<string, int> _consoleToTargetNexusTable = new()
    {
        ["mur_building_console"] = 5,
        ["mur_construction_functional_console_1"] = 5,
        ["mur_building_console_2"] = 8,
        ["mur_construction_functional_console_2"] = 8,
        ["mur_building_console_3"] = 10,
        ["mur_construction_functional_console_3"] = 10,
        ["mur_building_console_4"] = 13,
        ["mur_construction_functional_console_4"] = 13,
    };

    /// <summary>Houses in the order in which they replace beds; beds beyond them are gone.</summary>
    private static readonly string[] _bedReplacements = ["earth", "water", "electro", "fire", "earth", "water", "electro", "fire"];

    private static readonly string[] _constructionState =
    [
        "is_under_construction", "construction_processed_time", "construction_pause_ts",
        "preserved_building_type", "preserved_building_data",
    ];

    public override void Run(RawNode data)
    {
        var owed = new Compensation(77) { TellsZeroAmounts = false };
        var homeBuildings = Locations.Buildings(HomeLocation.Of(data));
        RaiseNexus(homeBuildings, data.TryGetPath("player", "nexus_tree"), RemoveConsoles(homeBuildings, owed));
        ReplaceBeds(homeBuildings, StoryBattlepass.Level(data));
        new WorkerAssignment(data, homeBuildings).Run();

        if (!owed.IsEmpty)
            owed.AddCompensation(data);
    }

    /// <summary>Answers the level of the best nexus that a console stood for, or 0.</summary>
    private static int RemoveConsoles(RawNode buildings, Compensation owed)
    {
        int best = 0;
        // The keys are copied because entries are removed inside the loop.
        foreach (string key in buildings.Keys.ToList())
        {
            var entry = buildings.TryGetNode(key);
            if (!_consoleToTargetNexusTable.TryGetValue(entry.GetString("description_id"), out int nexus))
                continue;

            // Items collected in the console would vanish with its record, so they are noted
            // before it is removed.
            foreach ((string id, int count) in entry.TryGetPath("item", "collection").GetIntDictionary("collections"))
                owed.Add(id, count);
            buildings.Remove(key);
            best = Math.Max(best, nexus);
        }

        return best;
    }

    /// <summary>
    /// Never lowers a nexus: a save without consoles passes 0, which any level reaches, so it
    /// returns at once.
    /// </summary>
    private static void RaiseNexus(RawNode buildings, RawNode nexusTree, int nexus)
    {
        if (NexusLevel(nexusTree.GetString("nexus_tree_id")) >= nexus)
            return;

        nexusTree["nexus_tree_id"] = NexusPrefix + nexus;
        foreach (string key in buildings.Keys)
        {
            var entry = buildings.TryGetNode(key);
            if (NexusLevel(entry.GetString("description_id")) > 0)
                entry["description_id"] = NexusPrefix + nexus;
        }
    }

    /// <summary>
    /// Compares whole ids, so that level 1 is not found in level 13; an id outside the levels 1 to
    /// 17 gives 0.
    /// </summary>
    private static int NexusLevel(string id) =>
        Enumerable.Range(1, MaxNexus).FirstOrDefault(level => id == NexusPrefix + level);

    private static void ReplaceBeds(RawNode buildings, int playerLevel)
    {
        // Integer division: levels below 40 give house level 1, 59 gives 2, and 80 or more gives
        // 4.
        int houseLevel = Math.Clamp(playerLevel / 20, 1, 4);
        var beds = buildings.Keys
            .Where(key => buildings.TryGetNode(key).GetString("description_id") is "mur_construction_bed_1" or "mur_building_bed_1")
            .ToList();
        // With ten beds the last two go and the other eight become two houses per element; with
        // three, Zip stops after earth, water and electro.
        foreach (string key in beds.Skip(_bedReplacements.Length))
            buildings.Remove(key);

        foreach ((string key, string element) in beds.Zip(_bedReplacements))
        {
            var entry = buildings.TryGetNode(key);
            entry["description_id"] = $"mur_building_house_{element}_{houseLevel}";
            var item = entry.TryGetNode("item");
            item["_t"] = "building";
            // A bed still under construction becomes a finished house too, so these traces of
            // building must not stay.
            foreach (string state in _constructionState)
                item.Remove(state);
        }
    }
}
