using BenchmarkDotNet.Attributes;
using Murvel.Model.Home;
using Murvel.Worlds;

namespace Murvel.Benchmarks.Buildings;

/// <summary>While a building is dragged over the base, its place is checked in every frame.</summary>
[MemoryDiagnoser]
public class PlacementBenchmarks
{
    private readonly IBuilderModel _builder;
    private readonly BuildingDescription _generator;

    public PlacementBenchmarks()
    {
        var test = new TestWorld();
        for (int i = 0; i < 200; i++)
            test.Place("mur_building_decor_fence_1");
        _builder = test.Builder;

        // It has a free zone, a scaffold and a price, so its check leaves out nothing.
        _generator = test.References.Buildings["mur_construction_functional_generator_4"];
    }

    [Benchmark]
    public CheckBuilding Among200Buildings() => _builder.CheckFinishBuilding(_generator, 0, new BuilderGridPosition(38, 38));
}
