/*
 * Measures two lookups on a world that the constructor fills once, outside the measured time. One
 * asks the storage for the amount of each collected ingredient, the other reads a single stat of
 * one sword.
 */
using BenchmarkDotNet.Attributes;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Worlds;

namespace Murvel.Benchmarks.Items;

/// <summary>What an open crafting window asks of a large base after every change, and what each hit asks of a weapon.</summary>
[MemoryDiagnoser]
public class StorageBenchmarks
{
    private readonly StorageInventories _storage;
    private readonly string[] _ingredients;
    private readonly IInventoryStack _sword;

    public StorageBenchmarks()
    {
        var test = new TestWorld();
        test.FillStorage(chests: 30, warehouses: 10);
        _storage = test.Storage;
        _sword = test.NewStack("mur_weapon_melee_sword_3_common");
        // An id that several recipes share is kept once for each of them, so it is also looked up
        // that often. The query runs only here.
        _ingredients =
        [
            .. test.References.Recipes.Values.Where(recipe => recipe.RecipeType == RecipeType.Workbench).Take(60)
                .SelectMany(recipe => recipe.Ingredients.Keys),
        ];
    }

    [Benchmark]
    public int CountIngredientsOf60Recipes()
    {
        int sum = 0;
        foreach (string id in _ingredients)
            sum += _storage.StackAmount(id);
        return sum;
    }

    [Benchmark]
    public float ReadStat() => _sword.GetStat("damage");
}
