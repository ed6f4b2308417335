/*
 * Plays and stops three independent particle effects, one pair of methods for each slot. A slot
 * left null is skipped, so a creature may have fewer than three attacks. At the start all that are
 * set are stopped, so none plays before its clip calls for it.
 */
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Interface;

/// <summary>The particles of up to three attacks. The methods are named as the clips' events are.</summary>
public sealed class Special_Attack : Component
{
    public ParticleRenderer? AttackFX { get; set; }

    public ParticleRenderer? AttackFX2 { get; set; }

    public ParticleRenderer? AttackFX3 { get; set; }

    public void Special_attack() => AttackFX?.Play();

    public void Special_attack2() => AttackFX2?.Play();

    public void Special_attack3() => AttackFX3?.Play();

    public void Special_attack_finish() => AttackFX?.Stop();

    public void Special_attack2_finish() => AttackFX2?.Stop();

    public void Special_attack3_finish() => AttackFX3?.Stop();

    protected override void OnStart()
    {
        Special_attack_finish();
        Special_attack2_finish();
        Special_attack3_finish();
    }
}
