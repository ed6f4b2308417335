using Murvel.Client.Core;
using Murvel.Platform.Animation;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>The dust behind a charging creature and the ring of its stamp, which its behaviour tree switches.</summary>
public sealed class BizonEffects : ControllerBase
{
    [Authored] private ParticleRenderer[] _dustTrailParticles = [];

    /// <summary>Of the ring; its "enabled" opens and closes it.</summary>
    [Authored] private Animator? _animator;

    public void EnableDustTrail() => Array.ForEach(_dustTrailParticles, static dust => dust.Play());

    public void DisableDustTrail() => Array.ForEach(_dustTrailParticles, static dust => dust.Stop());

    public void ShowAoeZone() => _animator?.SetBool("enabled", true);

    public void HideAoeZone() => _animator?.SetBool("enabled", false);

    protected override void OnStart()
    {
        DisableDustTrail();
        HideAoeZone();
    }
}
