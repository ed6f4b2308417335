/*
 * Entering and leaving colliders are counted, and the lid follows whether the count is above zero.
 * Each entry needs its matching exit, or the chest would stay open.
 */
using Murvel.Platform.Animation;
using Murvel.Platform.Audio;
using Murvel.Platform.Objects;
using Murvel.Platform.Physics;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Fixtures.Clearing;

/// <summary>Opens its lid while somebody stands before it.</summary>
public sealed class TreasureChest : Component, ITriggerListener
{
    [Authored] private Animator _animator;
    [Authored] private AudioSource _creak;
    [Authored] private ParticleRenderer? _sparks;

    private int _visitors;

    public bool IsOpen => _visitors > 0;

    public void OnTriggerEnter(Collider other) => Count(other, 1);

    public void OnTriggerExit(Collider other) => Count(other, -1);

    private void Count(Collider other, int change)
    {
        // Things without a `CrateThrower`, such as a deer passing by, don't count.
        if (other.Owner.Up<CrateThrower>() is null)
            return;
        var wasOpen = IsOpen;
        _visitors += change;
        // Going from one visitor to two changes nothing; only the steps between 0 and 1 reach the
        // animator.
        if (IsOpen == wasOpen)
            return;
        _animator.SetBool("open", IsOpen);
        if (!IsOpen)
            return;
        _creak.Play();
        _sparks?.Play();
    }
}
