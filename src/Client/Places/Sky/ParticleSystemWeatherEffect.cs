using Murvel.Client.Interface;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Places;

/// <summary>Rain, snow, mist or drifting leaves: all the particles below its object.</summary>
public sealed class ParticleSystemWeatherEffect : WeatherEffect
{
    private (ParticleRenderer Particles, int MaxCount, ParticleSystemTimeScaler Scaler)[] _systems = [];

    public override void Init(BattleController battleController) => _systems =
        [.. Owner.Down<ParticleRenderer>()
            .Select(static particles => (particles, particles.MaxCount, new ParticleSystemTimeScaler(particles)))];

    public override void UpdatePower(float power)
    {
        foreach (var (particles, maxCount, _) in _systems)
            particles.MaxCount = (int)MathF.Round(maxCount * power);
    }

    protected override void OnUpdate()
    {
        foreach (var system in _systems)
            system.Scaler.Tick();
    }
}
