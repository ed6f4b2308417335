/*
 * Lists the waves of the current run up to the next one, then reports back when the window closes.
 * Show keeps the callback and opens the window, OnShow rebuilds the rows from the player's
 * challenge model, and OnHide runs the callback.
 */
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Shared.Factories;

namespace Murvel.Client.Challenges;

/// <summary>The waves that a run has got through, and the one that would come next.</summary>
[TypeKey<DialogController>("canyon_challenge_result")]
public sealed class CanyonChallengeResultDialog : ModalDialogController
{
    [Authored] private SceneObject _itemsRoot;
    [Authored] private CanyonChallengeRowController _itemPrefab;

    private InstantiableUiList<CanyonChallengeRowController> _rows = null!;
    private Action? _onAccept;

    /// <param name="onAccept">Runs once, however the window is closed.</param>
    public void Show(Action? onAccept)
    {
        _onAccept = onAccept;
        Show();
    }

    protected override void OnInit() => _rows = new(_itemPrefab, _itemsRoot, _manager);

    protected override void OnShow()
    {
        var challenge = _manager.RunningPlayer.CanyonChallengeModel;
        // With three waves done, next is 4: rows 1 to 3 are ticked off and row 4 is highlighted. A
        // number without a wave is left out, so after the last wave no row is highlighted.
        var next = challenge.WaveNumber + 1;
        _rows.Fill(
            Enumerable.Range(1, next).Where(number => challenge.GetWave(number) is not null),
            (row, number) => row.Setup(_manager, challenge.GetWave(number)!, number == next, number < next, number));
    }

    /// <summary>
    /// The field is emptied before the callback runs, so a second hide finds nothing to run, and a
    /// callback that calls Show again does not have its new action wiped.
    /// </summary>
    protected override void OnHide() => Interlocked.Exchange(ref _onAccept, null)?.Invoke();
}
