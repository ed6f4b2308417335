/*
 * Limits how many particles each renderer below its object may show, by the power of the weather
 * and by whether the player is indoors. UpdatePower and the closed-volume event each store their
 * own input and then call SetCounts, which works from both, so they may come in any order.
 */
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Places;

/// <summary>Rain, snow, mist or drifting leaves: all the particles below its object. None come through a roof over the player.</summary>
public sealed class ParticleSystemWeatherEffect : WeatherEffect
{
    /// <summary>
    /// MaxCount is the limit found at Init. Scaling the live value instead would compound: 100 at
    /// half power gives 50, then 25.
    /// </summary>
    private (ParticleRenderer Particles, int MaxCount, ParticleSystemTimeScaler Scaler)[] _systems = [];

    private float _power = 1;
    private bool _isIndoors;

    public override void Init(BattleController battleController)
    {
        _systems = [.. Owner.Down<ParticleRenderer>()
            .Select(static particles => (particles, particles.MaxCount, new ParticleSystemTimeScaler(particles)))];
        Listen(battleController.Player.Character, nameof(CharacterModel.OnEnterClosedVolume), (bool enter, ClosedVolumeType _) =>
        {
            _isIndoors = enter;
            SetCounts();
        });
    }

    public override void UpdatePower(float power)
    {
        _power = power;
        SetCounts();
    }

    protected override void OnUpdate()
    {
        foreach (var system in _systems)
            system.Scaler.Tick();
    }

    private void SetCounts()
    {
        foreach (var (particles, maxCount, _) in _systems)
            particles.MaxCount = _isIndoors ? 0 : (int)MathF.Round(maxCount * _power);
    }
}
