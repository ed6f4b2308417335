using Murvel.Client.Core;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Interface;

/// <summary>Slows particles down while the game is in slow motion. Its owner ticks it.</summary>
public sealed class ParticleSystemTimeScaler(ParticleRenderer particleSystem)
{
    private float? _originalSimulationSpeed;

    public void Tick()
    {
        if (GameManager.Instance?.GameSpeed is { IsSlowMoActive: true } speed)
        {
            _originalSimulationSpeed ??= particleSystem.SimulationSpeed;
            particleSystem.SimulationSpeed = speed.GetSpeedModifier();
        }
        else if (_originalSimulationSpeed is { } original)
        {
            (particleSystem.SimulationSpeed, _originalSimulationSpeed) = (original, null);
        }
    }
}
