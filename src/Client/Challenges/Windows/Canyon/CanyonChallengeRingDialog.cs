using Murvel.Client.Interface;
using Murvel.Platform.Templates;

namespace Murvel.Client.Challenges;

/// <summary>A frame for a ring that a run has won. Whoever opens it fills its <see cref="Container"/>.</summary>
public sealed class CanyonChallengeRingDialog : ModalDialogController
{
    [Authored] public CanyonChallengeRingDialogContainer Container { get; private set; }

    public override string DialogId => "canyon_challenge_ring";

    protected override void OnInit()
    {
    }

    protected override void OnShow()
    {
    }

    protected override void OnHide()
    {
    }
}
