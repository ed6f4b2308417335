/*
 * Fills one row for a canyon wave in a single Setup call, which writes each part anew, so a row
 * can be reused for another wave.
 */
namespace Murvel.Client.Ui.Canyon;

/// <summary>One wave in a line: ticked off, or lit with its threats.</summary>
public sealed class CanyonChallengeRowController : ControllerBase, IInstantiableUiElement
{
    [Authored] private Text _tierNumber;
    [Authored] private Text _name;
    [Authored] private SceneObject _highlight;
    [Authored] private SceneObject _completed;
    [Authored] private Image[] _iconSlots;

    public void Setup(GameManager manager, CanyonChallengeWaveDescription wave, bool isCompleted, int number)
    {
        var threats = manager.RunningWorld.References.CanyonChallengeDescription.Threats;
        _tierNumber.SetNumber(number);
        _name.Term = wave.Name;
        _highlight.SetActive(!isCompleted);
        _completed.SetActive(isCompleted);
        // Slots without a threat get null: with 4 slots and 2 threats, slots 2 and 3 do; for a
        // completed wave, all do.
        for (var i = 0; i < _iconSlots.Length; i++)
            _iconSlots[i].ShowSprite(!isCompleted && i < wave.ThreatIds.Count ? threats[wave.ThreatIds[i]].NormalIcon : null);
    }
}
