using System.Numerics;
using Murvel.Model.Core;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>A swarm that scatters when the player comes, and gathers again a while after.</summary>
public sealed class CritterParticleController : CritterControllerBase
{
    [Authored] private ParticleRenderer _particleSystem;

    /// <summary>How many times faster its members fly off when they are disturbed.</summary>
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
        if (IsNear(playerPosition))
        {
            if (!_isScattered)
                PlayFrightSound();
            _isScattered = true;
            StartWaiting();
        }
        _isScattered &= !HasWaited;
        _particleSystem.SimulationSpeed = _isScattered ? _velocityMultiplier : 1;
        if (_isScattered || !IsAbout)
            _particleSystem.Stop(withChildren: false);
        else if (!_particleSystem.IsEmitting)
            _particleSystem.Play(withChildren: false);
    }
}
