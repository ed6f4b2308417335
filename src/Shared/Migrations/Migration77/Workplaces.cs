/*
 * Holds the tables in which WorkerAssignment looks buildings up: one from a building id to the
 * kind of pet it needs, one from a house id to its element and beds, and a lookup of the element
 * whose houses suit a pet. The worker table is expanded once, when the type is initialized, from
 * short tables of resources, workbenches and workshops. A building without an entry is passed
 * over. Every worker named here needs its species in the element table, or the search for its bed
 * at home throws.
 */
namespace Murvel.Shared.Migrations.Migration77;

/// <summary>Which pet works where, and in which houses pets sleep.</summary>
internal static class Workplaces
{
    /// <summary>
    /// WorkerAssignment makes one queue of beds per name in this list and indexes the queues by
    /// ElementOf, so an element used below but missing here would throw there.
    /// </summary>
    public static readonly string[] Elements = ["earth", "electro", "fire", "water"];

    /// <summary>
    /// A finished house of level 1 has 3 beds and one of level 5 has 7; a level 3 house under
    /// construction has 4, like a finished one of level 2.
    /// </summary>
    private const int HouseLevels = 5;

    /// <summary>Buildings that yield a resource: its name, their highest level, who works there.</summary>
    private static readonly (string Resource, int Levels, string Worker)[] _idleBuildings =
    [
        ("abrasive", 3, "murvel_rabbit_2"),
        ("acid", 2, "murvel_cloudy_1"),
        ("basaltite", 2, "murvel_jelly_2"),
        ("berry", 3, "murvel_salamander_1"),
        ("chrome", 2, "murvel_fire_fox_2"),
        ("fiber", 3, "murvel_snake_1"),
        ("hardwood", 3, "murvel_stone_1"),
        ("iron", 3, "murvel_owlbear_1"),
        ("polymer", 2, "murvel_stone_2"),
        ("scrap", 3, "murvel_lynx_1"),
        ("stone", 3, "murvel_licker_1"),
        ("wax", 3, "murvel_dog_1"),
        ("wood", 3, "murvel_lizard_1"),
    ];

    /// <summary>The same for the resources of the fourth tier, and who makes their products in the tiers 4 and 5.</summary>
    private static readonly (string Resource, string IdleWorker, string Worker4, string Worker5)[] _tier4Resources =
    [
        ("carbide", "murvel_lizard_2", "murvel_lizard_2", "murvel_bush_1"),
        ("chemical", "murvel_cloud_fawn_2", "murvel_dog_2", "murvel_moth_1"),
        ("reagent", "murvel_dragon_1", "murvel_deer_2", "murvel_owl_2"),
        ("rod", "murvel_licker_2", "murvel_licker_2", "murvel_hamster_1"),
        ("silicon", "murvel_cat_2", "murvel_cat_2", "murvel_beaver_2"),
    ];

    /// <summary>Workbenches of the tiers 1 to 3.</summary>
    private static readonly (string Workbench, string[] Workers)[] _production =
    [
        ("clothworkbench", ["murvel_cloud_fawn_1", "murvel_fish_1", "murvel_snake_2"]),
        ("furnace", ["murvel_deer_1", "murvel_owl_1", "murvel_firefrog_1"]),
        ("stoneworkbench", ["murvel_jelly_1", "murvel_metal_bug_1", "murvel_bubble_fish_1"]),
        ("woodworkbench", ["murvel_cat_1", "murvel_salamander_1", "murvel_nest_1"]),
    ];

    /// <summary>
    /// One kind of pet serves all five levels of a workshop.
    /// </summary>
    private static readonly (string Workshop, string Worker)[] _workshops =
    [
        ("equipworkbench", "murvel_beaver_1"),
        ("healworkbench", "murvel_fire_fox_1"),
        ("repairshop", "murvel_fish_1"),
        ("universalworkbench", "murvel_rabbit_1"),
    ];

    /// <summary>
    /// Keyed by the pet id without its last number, so murvel_cat_1 and murvel_cat_2 share one
    /// entry and are both earth.
    /// </summary>
    private static readonly Dictionary<string, string> _elementsBySpecies = new()
    {
        ["murvel_lizard"] = "earth",
        ["murvel_beaver"] = "earth",
        ["murvel_cat"] = "earth",
        ["murvel_stone"] = "earth",
        ["murvel_salamander"] = "earth",
        ["murvel_nest"] = "earth",
        ["murvel_bush"] = "earth",
        ["murvel_rabbit"] = "electro",
        ["murvel_licker"] = "electro",
        ["murvel_hamster"] = "electro",
        ["murvel_jelly"] = "electro",
        ["murvel_lampbug"] = "electro",
        ["murvel_metal_bug"] = "electro",
        ["murvel_bubble_fish"] = "electro",
        ["murvel_cloud_fawn"] = "water",
        ["murvel_fish"] = "water",
        ["murvel_dog"] = "water",
        ["murvel_snake"] = "water",
        ["murvel_tusk"] = "water",
        ["murvel_moth"] = "water",
        ["murvel_cloudy"] = "water",
        ["murvel_lynx"] = "fire",
        ["murvel_owl"] = "fire",
        ["murvel_deer"] = "fire",
        ["murvel_fire_fox"] = "fire",
        ["murvel_firefrog"] = "fire",
        ["murvel_owlbear"] = "fire",
        ["murvel_dragon"] = "fire",
    };

    /// <summary>The kind of pet that works in a building, from the first stage of its construction on.</summary>
    public static readonly Dictionary<string, string> Workers = BuildWorkers();

    /// <summary>The element and the number of beds of every house. One that is being raised has the beds of the level before.</summary>
    public static readonly Dictionary<string, (string Element, int Beds)> Houses = (
        from element in Elements
        from level in Enumerable.Range(1, HouseLevels)
        from house in new[]
        {
            KeyValuePair.Create($"mur_construction_house_{element}_{level}", (element, level == 1 ? 0 : level + 1)),
            KeyValuePair.Create($"mur_building_house_{element}_{level}", (element, level + 2)),
        }
        select house).ToDictionary();

    /// <summary>
    /// Cuts at the last underscore, because species names can hold one themselves:
    /// murvel_metal_bug_1 becomes murvel_metal_bug, which is electro. A species that is not in the
    /// table throws.
    /// </summary>
    public static string ElementOf(string petId) => _elementsBySpecies[petId[..petId.LastIndexOf('_')]];

    /// <summary>
    /// Static fields are filled in the order of the text, so the tables read here must stand above
    /// Workers, or they would still be null. Add throws on a repeated id, so overlapping rows fail
    /// when the type is first used instead of one quietly replacing the other.
    /// </summary>
    private static Dictionary<string, string> BuildWorkers()
    {
        var workers = new Dictionary<string, string>();
        foreach ((string resource, int levels, string worker) in _idleBuildings)
        {
            // The resource abrasive with 3 levels gives five ids: the construction of level 1 and
            // the finished levels 0 to 3.
            workers.Add($"mur_construction_idle_{resource}_1", worker);
            for (int level = 0; level <= levels; level++)
                workers.Add($"mur_building_idle_{resource}_{level}", worker);
        }

        foreach ((string resource, string idleWorker, string worker4, string worker5) in _tier4Resources)
        {
            // The first id of this pair starts with mur_collection_, a prefix that AddBuilding
            // does not make, so both are added by hand.
            workers.Add($"mur_collection_idle_{resource}_4", idleWorker);
            workers.Add($"mur_building_idle_{resource}_4", idleWorker);
            AddBuilding($"production_{resource}_4", worker4);
            AddBuilding($"production_{resource}_4_2", worker4);
            AddBuilding($"production_{resource}_5", worker5);
        }

        foreach ((string workbench, string[] tiers) in _production)
        {
            // Tiers count from 1 but the array from 0: clothworkbench of tier 2, with its variants
            // _2 and _3, takes murvel_fish_1.
            for (int tier = 1; tier <= tiers.Length; tier++)
            {
                AddBuilding($"production_{workbench}_{tier}", tiers[tier - 1]);
                AddBuilding($"production_{workbench}_{tier}_2", tiers[tier - 1]);
                AddBuilding($"production_{workbench}_{tier}_3", tiers[tier - 1]);
            }
        }

        foreach ((string workshop, string worker) in _workshops)
        {
            for (int level = 1; level <= 5; level++)
                AddBuilding($"workshop_{workshop}_{level}", worker);
        }

        for (int level = 1; level <= 3; level++)
        {
            AddBuilding($"production_fireplace_{level}", "murvel_owlbear_1");
            // Here the word construction comes after mur_building_, so AddBuilding does not fit
            // these ids either.
            workers.Add($"mur_building_construction_murequipworkbench_{level}", "murvel_tusk_2");
            workers.Add($"mur_building_workshop_murequipworkbench_{level}", "murvel_tusk_2");
        }

        // Generators of other levels have no entry and so get no worker.
        AddBuilding("functional_generator_4", "murvel_lampbug_1");
        AddBuilding("functional_generator_5", "murvel_lampbug_1");
        return workers;

        // One name gives two ids, so that a building has the same worker before and after it is
        // finished: production_furnace_1 gives mur_construction_production_furnace_1 and
        // mur_building_production_furnace_1.
        void AddBuilding(string name, string worker)
        {
            workers.Add("mur_construction_" + name, worker);
            workers.Add("mur_building_" + name, worker);
        }
    }
}
