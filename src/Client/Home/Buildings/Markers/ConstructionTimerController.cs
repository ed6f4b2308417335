/*
 * Displays the time, progress and number of workers that its caller pushes in. Panels and
 * backgrounds are set on each call of SetWorkingStatus, but the animator is touched only when the
 * count differs from the one kept in _workers, so repeated calls don't restart the animation.
 */
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>How far a site has come, and whether anybody works on it.</summary>
public sealed class ConstructionTimerController : BuildingHud
{
    private static readonly string[] WorkerTriggers = ["1 worker", "2 workers", "3 workers"];

    [Authored] private Text _label;
    [Authored] private Image _progressBar;
    [Authored] private SceneObject _normalBackground;
    [Authored] private SceneObject _stoppedBackground;
    [Authored] private SceneObject _activePanel;
    [Authored] private SceneObject _stoppedPanel;
    [Authored] private SceneObject _leftActiveSign;
    [Authored] private UiAnimator _activePanelAnimator;

    private int _workers;

    /// <param name="remainingTime">Seconds.</param>
    public void SetTime(double remainingTime) => _label.SetTimePeriod(remainingTime);

    public void SetProgress(float value) => _progressBar.FillAmount = value;

    public void SetWorkingStatus(int workers)
    {
        _leftActiveSign.SetActive(workers > 1);
        _activePanel.SetActive(workers > 0);
        _normalBackground.SetActive(workers > 0);
        _stoppedPanel.SetActive(workers < 1);
        _stoppedBackground.SetActive(workers < 1);
        if (workers != _workers)
            _activePanelAnimator.Stop();
        // Counts above three share the last trigger: 5 gives Min(5, 3) - 1 = 2. Zero has to stay
        // out, as it would give the index -1.
        if (workers != _workers && workers > 0)
            _activePanelAnimator.SetTrigger(WorkerTriggers[Math.Min(workers, WorkerTriggers.Length) - 1]);
        _workers = workers;
    }

    /// <summary>
    /// A reused marker still holds the count of its former building, and an equal count would then
    /// start no animation.
    /// </summary>
    protected override void OnInit(BuildingController building) => _workers = 0;
}
