using Murvel.Client.Interface;
using Murvel.Platform.Templates;
using Murvel.Shared.Factories;

namespace Murvel.Client.Challenges;

/// <summary>A frame for a ring that a run has won. Whoever opens it fills its <see cref="Container"/>.</summary>
[TypeKey<DialogController>("canyon_challenge_ring")]
public sealed class CanyonChallengeRingDialog : ModalDialogController
{
    [Authored] public CanyonChallengeRingDialogContainer Container { get; private set; }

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
