/*
 * Polls a building under construction and shows its progress and whether it has workers. Setup
 * chooses the building or hides the panel, and OnUpdate refreshes it until the construction ends,
 * then raises ConstructionFinished.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>How far a construction has come, and whether anybody works at it.</summary>
public sealed class WorkshopConstructionProgressController : ControllerBase
{
    [Authored] private ProgressBar _progressBar;
    [Authored] private SceneObject _progressPanel;
    [Authored] private SceneObject _stoppedPanel;
    [Authored] private UiAnimator _animator;

    private BuildingModel? _construction;
    private bool _wasHasWorkers;

    /// <summary>
    /// Raised on every update after the end for as long as the building stays set, so the listener
    /// has to call Setup with null or another construction.
    /// </summary>
    public event Action? ConstructionFinished;

    /// <param name="construction">Null hides it.</param>
    public void Setup(BuildingModel? construction)
    {
        (_construction, _wasHasWorkers) = (construction, false);
        Owner.SetActive(construction is not null);
        if (construction is not null)
            Refresh(construction);
    }

    protected override void OnUpdate()
    {
        if (_construction?.IsUnderConstruction() == true)
            Refresh(_construction);
        else if (_construction is not null)
            ConstructionFinished?.Invoke();
    }

    private void Refresh(BuildingModel construction)
    {
        var total = construction.GetConstructionTime();
        // With 50 of 200 left the bar stands at 0.75. A total of 0 counts as done, which avoids a
        // division by zero.
        _progressBar.Value = total > 0 ? 1 - (float)(construction.GetConstructionRemainingTime() / total) : 1;
        _progressPanel.SetActive(construction.HasWorkWithWorkers);
        _stoppedPanel.SetActive(!construction.HasWorkWithWorkers);
        // Triggers when work starts or resumes, not on each update. Setup clears the flag, so a
        // newly shown construction with workers triggers it as well.
        if (construction.HasWorkWithWorkers && !_wasHasWorkers)
            _animator.SetTrigger("2 workers");
        _wasHasWorkers = construction.HasWorkWithWorkers;
    }
}
