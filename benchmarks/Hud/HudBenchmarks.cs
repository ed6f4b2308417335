using BenchmarkDotNet.Attributes;
using Murvel.Playing;

namespace Murvel.Benchmarks.Hud;

/// <summary>One frame of the HUD in a fight, with its layout and its triangles. It must not allocate.</summary>
[MemoryDiagnoser]
public class HudBenchmarks
{
    private HudFight _fight = null!;

    [GlobalSetup]
    public void Begin()
    {
        _fight = new HudFight();
        _fight.Play(240);
    }

    [GlobalCleanup]
    public void End() => _fight.Dispose();

    [Benchmark]
    public void Frame() => _fight.Play(1);
}
