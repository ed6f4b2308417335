using BenchmarkDotNet.Attributes;
using Murvel.Model.Places;
using Murvel.Worlds;

namespace Murvel.Benchmarks.Locations;

/// <summary>The model's share of entering the forest, and of walking through it. A frame has 33 ms.</summary>
[MemoryDiagnoser]
public class LocationBenchmarks
{
    private const string Route = "field_to_forest";

    private readonly TestWorld _entering = new();
    private readonly LocationLive _live;
    private readonly LocationLiveCellModel _cell;

    public LocationBenchmarks()
    {
        _entering.Travel(Route);
        var walking = new TestWorld();
        _live = walking.Travel(Route).Live!;
        walking.Explore();
        _cell = _live.LiveCells.LiveCellList.MaxBy(cell => cell.LayerList.Sum(layer => layer.LocationObjects.Count))!;
    }

    /// <summary>Both passes of the generator, the models of all objects, the live population and its pool.</summary>
    [Benchmark]
    public LocationModel EnterNewLocation()
    {
        _entering.World.GlobalMap.RemoveLocation(_entering.Location.GlobalMapLocationId, 0);
        return _entering.EnterLocation();
    }

    /// <summary>What happens at almost every step of the player.</summary>
    [Benchmark]
    public void HeatLivingCell() => _live.HeatUpLiveCell(_cell);

    /// <summary>The fullest cell is cleared, and filled again from the pool.</summary>
    [Benchmark]
    public void RefillCell()
    {
        LocationLive.ClearObjectsInLiveCell(_cell);
        _live.HeatUpLiveCell(_cell);
    }
}
