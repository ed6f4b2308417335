namespace Murvel.Shared.Migrations.Migration59;

/// <summary>
/// Workbenches that make the same kind of product. One of level 3 made the products of tiers 1 to 3; it becomes one for a
/// single tier, which keeps what the higher levels were worth: "furnace_1_3" makes the first tier as a third level.
/// </summary>
/// <param name="Word">Names the workbench in its ids.</param>
/// <param name="Product">Names the products.</param>
/// <param name="Recipe">Names the building costs.</param>
internal sealed record WorkbenchFamily(string Word, string Product, string Recipe)
{
    public const int Tiers = 4;

    /// <summary>Finished workbenches come before those under construction.</summary>
    private static readonly string[] _prefixes = ["mur_building_production_", "mur_construction_production_"];

    public static readonly WorkbenchFamily[] All =
    [
        new("clothworkbench", "cloth", "cloth"),
        new("woodworkbench", "plank", "wood"),
        new("furnace", "scrap", "furnace"),
        new("stoneworkbench", "block", "stone"),
    ];

    /// <summary>The family and level of every workbench that there was.</summary>
    public static readonly Dictionary<string, (WorkbenchFamily Family, int Level)> ByOldId = (
        from family in All
        from prefix in _prefixes
        from level in Enumerable.Range(1, Tiers)
        select KeyValuePair.Create($"{prefix}{family.Word}_{level}", (family, level))).ToDictionary();

    /// <summary>What the levels took to build; a name that ends in 12 stands for the first two together.</summary>
    private static readonly Dictionary<string, (string Id, int Count)[]> _buildingRecipesTable = new()
    {
        ["cloth1"] =
        [
            ("mur_resourse_primary_wood_1", 5), ("mur_resourse_primary_scrap_1", 5), ("mur_resourse_primary_stone_1", 5),
        ],
        ["cloth2"] =
        [
            ("mur_resourse_secondary_plank_1", 10), ("mur_resourse_secondary_scrap_1", 10),
            ("mur_resourse_secondary_block_1", 10), ("mur_resourse_primary_wax_2", 20),
        ],
        ["cloth3"] =
        [
            ("mur_resourse_secondary_plank_2", 20), ("mur_resourse_secondary_scrap_2", 20),
            ("mur_resourse_secondary_block_2", 20), ("mur_resourse_primary_chemical_3", 40),
        ],
        ["cloth4"] =
        [
            ("mur_resourse_secondary_plank_3", 30), ("mur_resourse_secondary_scrap_3", 30),
            ("mur_resourse_secondary_block_3", 30), ("mur_resourse_primary_fiber_4", 60),
        ],
        ["furnace1"] =
        [
            ("mur_resourse_secondary_plank_1", 1), ("mur_resourse_secondary_cloth_1", 2), ("mur_resourse_secondary_block_1", 2),
        ],
        ["furnace12"] =
        [
            ("mur_resourse_secondary_plank_1", 11), ("mur_resourse_secondary_cloth_1", 12),
            ("mur_resourse_secondary_block_1", 12), ("mur_resourse_primary_ore_2", 20),
        ],
        ["furnace3"] =
        [
            ("mur_resourse_secondary_plank_2", 20), ("mur_resourse_secondary_cloth_2", 20),
            ("mur_resourse_secondary_block_2", 20), ("mur_resourse_primary_ore_3", 40),
        ],
        ["furnace4"] =
        [
            ("mur_resourse_secondary_plank_3", 30), ("mur_resourse_secondary_cloth_3", 30),
            ("mur_resourse_secondary_block_3", 30), ("mur_resourse_primary_ore_4", 60),
        ],
        ["stone1"] =
        [
            ("mur_resourse_primary_wood_1", 5), ("mur_resourse_primary_scrap_1", 5), ("mur_resourse_secondary_cloth_1", 1),
        ],
        ["stone12"] =
        [
            ("mur_resourse_primary_wood_1", 5), ("mur_resourse_primary_scrap_1", 5), ("mur_resourse_secondary_cloth_1", 11),
            ("mur_resourse_secondary_plank_1", 10), ("mur_resourse_secondary_scrap_1", 10), ("mur_resourse_primary_stone_2", 20),
        ],
        ["stone3"] =
        [
            ("mur_resourse_secondary_plank_2", 20), ("mur_resourse_secondary_cloth_2", 20),
            ("mur_resourse_secondary_scrap_2", 20), ("mur_resourse_primary_stone_3", 40),
        ],
        ["stone4"] =
        [
            ("mur_resourse_secondary_plank_3", 30), ("mur_resourse_secondary_cloth_3", 30),
            ("mur_resourse_secondary_scrap_3", 30), ("mur_resourse_primary_stone_4", 60),
        ],
        ["wood1"] =
        [
            ("mur_resourse_primary_scrap_1", 5), ("mur_resourse_secondary_cloth_1", 2), ("mur_resourse_secondary_block_1", 2),
        ],
        ["wood12"] =
        [
            ("mur_resourse_primary_scrap_1", 5), ("mur_resourse_secondary_cloth_1", 12), ("mur_resourse_secondary_block_1", 12),
            ("mur_resourse_secondary_scrap_1", 10), ("mur_resourse_primary_wood_2", 20),
        ],
        ["wood3"] =
        [
            ("mur_resourse_secondary_cloth_2", 20), ("mur_resourse_secondary_scrap_2", 20),
            ("mur_resourse_secondary_block_2", 20), ("mur_resourse_primary_polymer_3", 40),
        ],
        ["wood4"] =
        [
            ("mur_resourse_secondary_cloth_3", 30), ("mur_resourse_secondary_scrap_3", 30),
            ("mur_resourse_secondary_block_3", 30), ("mur_resourse_primary_wood_4", 60),
        ],
    };

    public string ProductOf(int tier) => $"mur_resourse_secondary_{Product}_{tier}";

    /// <summary>Workbenches that can become the one for a tier, the fittest first, with the ids that they get.</summary>
    public IEnumerable<(string OldId, string NewId)> CandidatesFor(int tier) =>
        from prefix in _prefixes
        from level in Enumerable.Range(tier, Tiers - tier + 1)
        let oldId = $"{prefix}{Word}_{level}"
        select (oldId, level == tier ? oldId : $"{prefix}{Word}_{tier}_{level - tier + 1}");

    /// <summary>All that a workbench and its upgrades took to build.</summary>
    public IEnumerable<(string Id, int Count)> BuildingCosts(int level)
    {
        var recipes = Recipe == "cloth" || level == 1
            ? Enumerable.Range(1, level).Select(each => Recipe + each)
            : Enumerable.Range(3, level - 2).Select(each => Recipe + each).Prepend(Recipe + "12");
        return recipes.SelectMany(recipe => _buildingRecipesTable[recipe]);
    }
}
