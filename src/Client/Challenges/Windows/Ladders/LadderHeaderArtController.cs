/*
 * Switches a header's ribbons by the state of the ladder it was last shown for, and follows that
 * state while it is shown. LadderHeaderPanelController picks the art by ArtId and uses its two
 * colours.
 */
using Murvel.Client.Core;
using Murvel.Model.Challenges;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Shared.Data;

namespace Murvel.Client.Challenges;

/// <summary>What adorns the header of one ladder, with colours of its own. Its ribbons fly higher while the player takes part.</summary>
public sealed class LadderHeaderArtController : ControllerBase
{
    [Authored] private SceneObject _commonRibbons;
    [Authored] private SceneObject _participationRibbons;

    private LadderModel _ladder = null!;

    [Authored] public string ArtId { get; private set; } = "";

    [Authored] public Color TimerColor { get; private set; }

    [Authored] public Color StateTextColor { get; private set; }

    public void Show(LadderModel ladder)
    {
        _ladder = ladder;
        Owner.SetActive(true);
        // Ends the listening of an earlier Show, so handlers don't pile up and a former ladder
        // can't change the ribbons.
        EndListeningWhileShown();
        ListenWhileShown(ladder, nameof(ladder.OnStateChanged), SetupRibbons);
        // The event tells only of later changes, so the present state is applied here.
        SetupRibbons();
    }

    private void SetupRibbons()
    {
        var takesPart = _ladder.State.StateType == LadderStateType.Participation;
        _commonRibbons.SetActive(!takesPart);
        _participationRibbons.SetActive(takesPart);
    }
}
