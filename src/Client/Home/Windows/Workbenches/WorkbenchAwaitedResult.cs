using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Home;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>
/// Stands where the button will be that takes what a workbench is making, and has its key meanwhile: whoever presses that too early
/// sees how long it takes, and orders nothing.
/// </summary>
public sealed class WorkbenchAwaitedResult : ControllerBase
{
    [Authored] private Button _button;
    [Authored] private Text _text;
    [Authored] private UiAnimator _animator;

    private WorkbenchBuildingModel? _building;
    private int _shownSeconds;

    /// <param name="building">Null hides it.</param>
    public void Show(WorkbenchBuildingModel? building)
    {
        (_building, _shownSeconds) = (building, -1);
        Owner.SetActive(building is not null);
        OnUpdate();
    }

    protected override void OnCreate() => Listen(_button, nameof(Button.Clicked), () =>
    {
        GameManager.Instance?.SoundManager.PlaySound(UiSounds.InactiveButtonClick);
        _animator.SetTrigger("pop");
    });

    protected override void OnUpdate()
    {
        if (_building is not { Workbench: RegularWorkbench workbench } building)
            return;
        var isAtWork = workbench.IsProducing()
            && (building.HasWorkWithWorkers || workbench.TickTimerWithoutWorkers || !workbench.Description.ManualCraft);
        var seconds = isAtWork ? Math.Max(1, building.PredictCraftRemainingTime(1, 0, workbench.CalculateTimeToCraftEnd(0))) : 0;
        if (seconds == _shownSeconds)
            return;
        _shownSeconds = seconds;
        if (seconds > 0)
            _text.SetTimePeriod(seconds, "ui_workbench_take_later", isShort: true);
        else
            _text.Term = "ui_workbench_take_not_yet";
    }
}
