/*
 * Builds one large base in the constructor and then measures a planning step and a pet update on
 * it. The base stays the same object throughout, so each invocation works on what the previous
 * ones left. A trial plan at the end of the constructor checks that the planner sees the intended
 * load.
 */
using BenchmarkDotNet.Attributes;
using Murvel.Model.Home;
using Murvel.Worlds;

namespace Murvel.Benchmarks.Pets;

/// <summary>
/// A large base. The planner runs every five seconds and in every step of an absence, and may take a thirtieth of a frame: 1.1 ms.
/// </summary>
[MemoryDiagnoser]
public class PetBenchmarks
{
    private const int Targets = 100;
    private const int Workers = 30;
    private const int Pets = 200;

    private readonly TestWorld _test = new();

    public PetBenchmarks()
    {
        _test.SetStoryLevel(10);
        _test.World.SimulationExecution.SetHomeRuntimeExecutionMode(true);
        for (int i = 0; i < Targets; i++)
        {
            // The last 5 of the 100 targets are chests under construction; the other 95 are
            // workbenches, of which the first 30 get a worker.
            if (i >= Targets - 5)
            {
                _test.Place("mur_construction_storage_chest_2").StartConstruction();
                continue;
            }

            var grove = _test.Place<WorkbenchBuildingModel>("mur_building_idle_wood_1");
            grove.Workbench.PingAutoRepeat(_test.Storage);
            if (i < Workers)
                _test.Employ("lizard_1", grove);
        }

        // Pets that exist by now count towards the 200.
        while (_test.Pets.AllPets.Count < Pets)
            _test.GivePet("lynx_1");

        _test.Plan();
        // A missing phantom world fails this pattern as well, so a benchmark can't quietly measure
        // an empty plan.
        if (_test.Planner.PhantomWorldForAfk is not { PhantomObjects.Count: >= Targets, PhantomWorkers.Count: Workers })
            throw new InvalidOperationException("The planner sees less than the base that is to be measured.");
    }

    [Benchmark]
    public void PlanFor30WorkersAnd100Targets() => _test.Plan();

    [Benchmark]
    public void TickOf200Pets() => _test.Player.Pets.Update(1);
}
