using System.Numerics;
using BenchmarkDotNet.Attributes;
using Murvel.Model.Characters;
using Murvel.Worlds;

namespace Murvel.Benchmarks.Characters;

/// <summary>
/// One frame of a hundred characters. It may take a thirtieth of the frame, 1.1 ms, and must not allocate while all idle.
/// </summary>
[MemoryDiagnoser]
public class CrowdBenchmarks
{
    private const double Frame = 1 / 30.0;
    private const int CrowdSize = 100;

    private static readonly string[] Kinds = ["machine_tripod", "machine_crawler", "machine_drone", "machine_sentry", "murvel_01_lizard_1"];

    private readonly TestWorld _test = new();
    private readonly CharacterModel[] _crowd;

    public CrowdBenchmarks() => _crowd =
    [
        .. Enumerable.Range(0, CrowdSize).Select(
            i => _test.Spawn($"mur_avatar_{Kinds[i % Kinds.Length]}", new Vector3(i / 2 * 5, 0, i % 2), level: 20)),
    ];

    /// <summary>How many of them fight, in pairs.</summary>
    [Params(0, 20)]
    public int Fighting { get; set; }

    [Benchmark]
    public void Update()
    {
        _test.Clock.Now += Frame;
        for (var i = 0; i < Fighting; i++)
        {
            _crowd[i].Revive();
            _test.KeepAttacking(_crowd[i], _crowd[i ^ 1]);
        }

        _test.TickCharacters(Frame);
    }
}
