/*
 * Measures a play session under two loads: single ticks among many objects and creatures, and a
 * round trip between two locations. Each benchmark has its own setup, which fills the shared
 * session field, and CleanUp disposes of whichever session was made.
 */
using System.Numerics;
using BenchmarkDotNet.Attributes;
using Murvel.Client.Core;
using Murvel.Playing;
using Murvel.Shared.Extensions;

namespace Murvel.Benchmarks.Locations;

/// <summary>The client's share of a location, without drawing. A tick may take an eighth of a frame, which is 4 ms.</summary>
[MemoryDiagnoser]
public class SceneBenchmarks
{
    private const int Creatures = 50;

    private PlaySession? _play;
    private int _frame;

    [GlobalSetup(Target = nameof(WalkAmongFiftyCreatures))]
    public void Populate()
    {
        _play = PlaySession.AtHome();
        var views = _play.Battle.LocationController;
        var random = _play.Stage.Random;
        // Controllers that the home already has count towards the 3,000. They are counted once,
        // before the loop, which takes each call to add one.
        for (var count = views.ControllersOfType<ControllerBase>().Count(); count < 3000; count++)
            views.CreateLocationDecorObject("cover_flowers", random.InCircle(70).ToV3(0), Quaternion.Identity);
        for (var i = 0; i < Creatures; i++)
            _play.Spawn("mur_avatar_murvel_10_rabbit_1", random.InCircle(25).ToV3(0));
        _play.Pass(3);
    }

    [GlobalSetup(Target = nameof(TravelToTheFieldAndBack))]
    public void Start() => _play = PlaySession.AtHome();

    [GlobalCleanup]
    public void CleanUp() => _play?.Dispose();

    /// <summary>One tick with 3,000 objects.</summary>
    [Benchmark]
    public void WalkAmongFiftyCreatures()
    {
        // The player turns every 30 ticks: the first tick raises the counter to 1 and steers along
        // +X, the 31st raises it to 31 and steers along -X.
        if (_frame++ % 30 == 0)
            _play!.Steer(_frame % 60 == 1 ? Vector3.UnitX : -Vector3.UnitX);
        _play!.Frames();
    }

    [Benchmark]
    public void TravelToTheFieldAndBack() => _play!.Travel("home_to_field").Travel("field_to_home");
}
