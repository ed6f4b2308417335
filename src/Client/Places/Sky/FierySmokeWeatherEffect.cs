/*
 * Plays a particle renderer as weather, with a scaler that is ticked every frame once it exists.
 */
using Murvel.Client.Interface;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Particles that are left to die away when their weather ends.</summary>
public sealed class FierySmokeWeatherEffect : WeatherEffect
{
    [Authored] private ParticleRenderer _effect;

    private ParticleSystemTimeScaler? _timeScaler;

    /// <summary>
    /// Turns false once emission stops, though particles may still be in the air.
    /// </summary>
    public override bool IsPlaying => Owner.ActiveSelf && _effect.IsEmitting;

    public override void Play()
    {
        base.Play();
        _effect.Play();
        // Made at the first Play and kept for later ones.
        _timeScaler ??= new ParticleSystemTimeScaler(_effect);
    }

    public override void Stop() => _effect.Stop();

    protected override void OnUpdate() => _timeScaler?.Tick();
}
