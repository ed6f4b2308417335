/*
 * Plays the flag's animation when the player switches the pole, and goes to the stored pose
 * without it on attaching or enabling.
 */
using Murvel.Platform.Animation;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>A pole on which the player raises and lowers a flag.</summary>
public sealed class FlagpoleBuildingController : DecorationWithStateBuildingController
{
    private const string RaiseSoundId = "brk2_flagstaff_usa_national_anthem";

    [Authored] private Animator _animator;

    public override void ProcessInteraction()
    {
        base.ProcessInteraction();
        // The base call has already switched the state, so this reads the new one. The opposite
        // trigger is cleared because an unconsumed trigger stays set and could fire later.
        _animator.ResetTrigger(IsStateActive ? "Hide" : "Show");
        _animator.SetTrigger(IsStateActive ? "Show" : "Hide");
        if (IsStateActive)
            Manager.SoundManager.PlaySound(RaiseSoundId, Transform, is3D: true);
    }

    protected override void InitState()
    {
        if (IsStateActive)
            _animator.SetTrigger("IdleShow");
        else
            _animator.ResetTrigger("IdleShow");
    }
}
