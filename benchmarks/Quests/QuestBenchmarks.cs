using BenchmarkDotNet.Attributes;
using Murvel.Worlds;

namespace Murvel.Benchmarks.Quests;

/// <summary>What quests, passes and achievements cost while nothing happens to them. Neither may allocate.</summary>
[MemoryDiagnoser]
public class QuestBenchmarks
{
    private readonly BusyWorld _busy = new();

    [Benchmark]
    public void BattlepassUpdate() => _busy.Test.World.BattlepassSystem.Update();

    [Benchmark(OperationsPerInvoke = 5)]
    public void UnwantedEvent() => _busy.SendUnwantedEvents();
}
