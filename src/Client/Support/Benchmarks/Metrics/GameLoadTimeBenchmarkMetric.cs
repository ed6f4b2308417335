/*
 * Keeps the game clock's value, in milliseconds, from when the first scene load starts; the
 * inherited stopwatch is never started.
 */
using Murvel.Client.Core;
using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

/// <summary>Milliseconds from the start of the game to the first scene.</summary>
[TypeKey<BenchmarkMetric>("game_load_time")]
public sealed class GameLoadTimeBenchmarkMetric(BenchmarkMetricDescription description, GameManager game)
    : SceneSwitchTimeBenchmarkMetric(description)
{
    private float? _value;

    public override float Value => _value ?? 0;

    /// <summary>
    /// `??=` lets the first load of either kind set the value, and later loads leave it: 12.5
    /// seconds stays 12500.
    /// </summary>
    public override void OnSceneLoadStarted(bool isGlobalMap) => _value ??= (float)(game.Stage.Time.RealNow * 1000);

    protected override bool Measures(bool isGlobalMap) => false;
}
