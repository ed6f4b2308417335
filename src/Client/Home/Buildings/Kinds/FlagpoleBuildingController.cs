using Murvel.Platform.Animation;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>A pole on which the player raises and lowers a flag.</summary>
public sealed class FlagpoleBuildingController : DecorationWithStateBuildingController
{
    [Authored] private Animator _animator;
    [Authored] private string _raiseSoundId = "brk2_flagstaff_usa_national_anthem";

    public override void ProcessInteraction()
    {
        base.ProcessInteraction();
        _animator.ResetTrigger(IsStateActive ? "Hide" : "Show");
        _animator.SetTrigger(IsStateActive ? "Show" : "Hide");
        if (IsStateActive)
            Manager.SoundManager.PlaySound(_raiseSoundId, Transform, is3D: true);
    }

    protected override void InitState()
    {
        if (IsStateActive)
            _animator.SetTrigger("IdleShow");
    }
}
