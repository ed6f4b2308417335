using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Ends a looping effect gently: what flies lives on for a moment.</summary>
public sealed class SoftInterruptFxComponent : FxComponent
{
    /// <summary>All of the effect's unless the template lists some.</summary>
    [Authored] private ParticleRenderer[]? _particleSystemsToStop;
    [Authored] private ParticleRenderer[] _particleSystemsToPlay = [];
    [Authored] private SceneObject[] _toDisable = [];
    [Authored] private float _interruptionDuration = 1;

    public override void SoftInterrupt()
    {
        SetActive(_toDisable, false);
        foreach (var particles in _particleSystemsToStop ??= [.. Owner.Down<ParticleRenderer>(inactive: true)])
            particles.Stop();
        foreach (var particles in _particleSystemsToPlay)
            particles.Play();
        Get<FxObject>()?.RequestDespawnIn(_interruptionDuration);
    }

    public override void OnDespawn()
    {
        SetActive(_toDisable, true);
        base.OnDespawn();
    }
}
