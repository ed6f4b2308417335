/*
 * Runs the location generator twice over one location, once for each value of the placers flag,
 * and adds up the objects that come out. Load builds the tables and picks the location's last
 * version; BothRuns then calls Run twice with the same seed. The seed lives in a field and moves
 * on with each invocation, so the measured time is spread over many variants of the location.
 */
using BenchmarkDotNet.Attributes;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Diagnostics;
using Murvel.Worlds;

namespace Murvel.Benchmarks.Generation;

/// <summary>Both runs of the generator over 16 by 16 chunks. The budget is ten frames, 333 ms, for 3,000 objects.</summary>
[MemoryDiagnoser]
public class GenerationBenchmarks
{
    /// <summary>The forest, which has the most layers, with undergrowth added until it holds 3,000 objects.</summary>
    private const string DenseForest = """
        {
          "locations": { "mur_loc_farm_region_1_forest__v10": { "gen_root_item": { "target_node": "dense_forest" } } },
          "location_gen_nodes": { "dense_forest": { "name": "dense_forest", "components": [{ "type": "place" }], "items": [
            { "type": "reference", "target_node": "forest", "components": [{ "type": "place_ch" }] },
            { "components": [{ "type": "place_ch" }, { "type": "noise", "max_items_min": 1500, "max_items_max": 1500 }], "items": [
              { "type": "reference", "target_node": "primary_wood_1", "components": [{ "type": "noise_ch", "weight": 1 }] }] }] } }
        }
        """;

    private References _references = null!;
    private LocationDescription _location = null!;
    private int _seed;

    [Params("home", "mur_loc_farm_region_1_forest", "mur_loc_farm_region_1_foothill")]
    public string Location { get; set; } = "";

    [GlobalSetup]
    public void Load()
    {
        GameLog.Written += (_, _, _) => { };
        _references = TestContent.Load(DenseForest);
        _location = _references.LocationsHistories[Location].LastVersionLocation!;
        // This run comes before the measurement and prints the object count of a single seed,
        // against which the times can be read.
        Console.WriteLine($"// {Location}: {BothRuns()} objects");
    }

    [Benchmark]
    public int BothRuns()
    {
        // The first call uses seed 1; the remainder brings the seed back to 0 before it reaches
        // MaxGenerationVariants.
        _seed = (_seed + 1) % LocationDescription.MaxGenerationVariants;
        return Run(placers: false) + Run(placers: true);
    }

    private int Run(bool placers)
    {
        // Both runs get conditions of their own, so no setting is carried from one to the other.
        var conditions = new GenConditionValues();
        conditions.SetSeed(_seed);
        conditions.SetGeneratePlacers(placers, !placers);
        return _location.Generate(conditions, _references).Result.ItemsList.Count;
    }
}
