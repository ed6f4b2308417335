/*
 * Drives a particle swarm that is either calm or scattered. The base class supplies the checks of
 * time, weather, distance and waiting, and each Tick uses them first to settle the state, then to
 * start or stop emission through PlayIfAbout. Scattering may change the wind of the particle
 * system, so Init keeps the calm value to return to.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>A swarm that scatters when the player comes, and gathers again a while after.</summary>
public sealed class CritterParticleController : CritterControllerBase
{
    [Authored] private ParticleRenderer _particleSystem;

    /// <summary>Who disturbs its members drives them off; else they only stop coming.</summary>
    [Authored] private bool _useVelocityModule;

    /// <summary>Metres a second at which its members fly from the player who disturbs them.</summary>
    [Authored] private float _velocityMultiplier = 1;

    private Vector3 _calmWind;
    private bool _isScattered;

    public override void Init(
        GameManager manager, BattleController battleController, LocationModel location, LocationDecorObjectView view, GenItem? genItem)
    {
        base.Init(manager, battleController, location, view, genItem);
        _calmWind = _particleSystem.Wind;
        PlayIfAbout();
    }

    public override void SetPosition(Vector3 position, Quaternion rotation, Vector3 scale) =>
        base.SetPosition(position with { Y = Ground.SampleTerrain1(position) }, rotation, scale);

    /// <summary>
    /// A scattered swarm is ticked out of view too, so its wait can end and its wind be reset
    /// there.
    /// </summary>
    public override bool IsActive() => _isScattered;

    public override void Tick(Vector3 playerPosition)
    {
        // Both are needed: an authored wait of 5 seconds becomes 4 to 6, but a player who stays
        // near keeps the swarm scattered for longer.
        if (_isScattered && HasWaited && !IsNear(playerPosition))
            (_isScattered, _particleSystem.Wind) = (false, _calmWind);
        else if (!_isScattered && IsAbout() && IsNear(playerPosition))
            Scatter(playerPosition);
        PlayIfAbout();
    }

    private bool IsAbout() => CheckDayTime() && CheckWeatherType();

    private void PlayIfAbout()
    {
        if (_isScattered || !IsAbout())
            _particleSystem.Stop(withChildren: false);
        else if (!_particleSystem.IsEmitting)
            _particleSystem.Play(withChildren: false);
    }

    private void Scatter(Vector3 playerPosition)
    {
        _isScattered = true;
        StartWaiting();
        PlayFrightSound();
        // The tiny upward offset gives Normalize a direction even when the player stands exactly
        // at the swarm's position; the wind then points straight up.
        if (_useVelocityModule)
            _particleSystem.Wind =
                _calmWind + Vector3.Normalize(Transform.Position - playerPosition + 1e-4f * Vector3.UnitY) * _velocityMultiplier;
    }
}
