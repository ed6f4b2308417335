using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>The dust behind a charging creature and the ring of its stamp, which its behaviour tree switches.</summary>
public sealed class BizonEffects : ControllerBase
{
    [Authored] private ParticleRenderer[] _dustTrailParticles = [];
    [Authored] private SceneObject? _aoeZone;

    public void EnableDustTrail() => Array.ForEach(_dustTrailParticles, static dust => dust.Play());

    public void DisableDustTrail() => Array.ForEach(_dustTrailParticles, static dust => dust.Stop());

    public void ShowAoeZone() => _aoeZone?.SetActive(true);

    public void HideAoeZone() => _aoeZone?.SetActive(false);

    protected override void OnStart()
    {
        DisableDustTrail();
        HideAoeZone();
    }
}
