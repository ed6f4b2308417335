using System.Numerics;
using Murvel.Model.Core;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>A swarm that scatters when the player comes, and gathers again a while after.</summary>
public sealed class CritterParticleController : CritterControllerBase
{
    [Authored] private ParticleRenderer _particleSystem;

    /// <summary>Metres a second at which its members fly from the player who disturbs them.</summary>
    [Authored] private float _velocityMultiplier = 1;

    private bool _isScattered;

    public override bool IsBusy => _isScattered;

    public override void SetMetronome(CyclesMetronome? metronome)
    {
        base.SetMetronome(metronome);
        if (!IsFast(metronome))
            _particleSystem.Stop(withChildren: false);
    }

    public override void Tick(Vector3 playerPosition)
    {
        if (_isScattered && HasWaited && !IsNear(playerPosition))
            (_isScattered, _particleSystem.Wind) = (false, default);
        else if (!_isScattered && IsAbout && IsNear(playerPosition))
            Scatter(playerPosition);
        if (_isScattered || !IsAbout)
            _particleSystem.Stop(withChildren: false);
        else if (!_particleSystem.IsEmitting)
            _particleSystem.Play(withChildren: false);
    }

    private void Scatter(Vector3 playerPosition)
    {
        _isScattered = true;
        StartWaiting();
        PlayFrightSound();
        _particleSystem.Wind = Vector3.Normalize(Transform.Position - playerPosition + 1e-4f * Vector3.UnitY) * _velocityMultiplier;
    }
}
