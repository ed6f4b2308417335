using Murvel.Shared.Data;
using MarsagliaXorshift128 = Murvel.Shared.Randomness.MarsagliaXorshift128;

namespace Murvel.Model.Core;

/// <summary>
/// The sources of chance: named streams, which go on after a reload where the save left them, and the engine's generator, which
/// nothing saves.
/// </summary>
public sealed class RandomsModel
{
    /// <summary>As many as a float between 0 and 1 can tell apart everywhere.</summary>
    private const int FloatSteps = 1 << 24;

    private readonly Random _engine;

    public RandomsModel(Dictionary<string, Xorshift128Data> data, World world)
    {
        _engine = world.Random;
        foreach (var id in world.References.Randoms.Keys)
        {
            if (!data.TryGetValue(id, out var state))
                data.Add(id, state = new Xorshift128Data());
            Randoms.Add(id, new MarsagliaXorshift128(_engine.Next(), state));
        }
    }

    public Descriptions<MarsagliaXorshift128> Randoms { get; } = [];

    /// <summary>From 0 to 1, both included.</summary>
    public float EngineValue() => _engine.Next(FloatSteps + 1) / (float)FloatSteps;

    public float EngineRange(float minInclusive, float maxInclusive) => float.Lerp(minInclusive, maxInclusive, EngineValue());

    /// <summary>Bounds in the wrong order keep their meaning: the first is included, the second isn't.</summary>
    public int EngineRange(int minInclusive, int maxExclusive) =>
        minInclusive <= maxExclusive ? _engine.Next(minInclusive, maxExclusive) : _engine.Next(maxExclusive, minInclusive) + 1;

    /// <summary>A generator whose state isn't saved.</summary>
    public MarsagliaXorshift128 CreateSeedBasedRandom(int seed) => new(seed);
}
