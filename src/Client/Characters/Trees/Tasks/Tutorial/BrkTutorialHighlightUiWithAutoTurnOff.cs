/*
 * Remembers the last highlight that was switched, so that OnEnd can turn it off.
 */
using Murvel.Client.Story;
using Murvel.Platform.Objects;

namespace Murvel.Client.Characters;

/// <summary>Turns the highlight and its bubble off again when it ends.</summary>
public sealed class BrkTutorialHighlightUiWithAutoTurnOff : BrkTutorialHighlightUi
{
    private TutorialUiHighlight? _lastUiHighlight;

    public override void OnEnd() => Keep(null);

    protected override void OnSwitched(TutorialUiHighlight highlight) => Keep(highlight);

    private void Keep(TutorialUiHighlight? highlight)
    {
        // The same highlight again changes nothing. After A, a switch to B turns A off, and ending
        // turns B off. One that is no longer alive is skipped.
        if (_lastUiHighlight != highlight && _lastUiHighlight.Alive())
            Context.SceneTutorialUi.SwitchUiHighlight(false, _lastUiHighlight.TutorialUiId);
        _lastUiHighlight = highlight;
    }
}
