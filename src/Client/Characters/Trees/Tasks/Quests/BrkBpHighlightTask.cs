/*
 * Finds a task in the pass by status and optional id, and highlights it in the window. Highlight
 * keeps the current highlight through Select, which also switches off the one it replaces, and
 * OnEnd clears it the same way.
 */
using Murvel.Client.Story;
using Murvel.Model.Story;
using Murvel.Platform.Behaviors;
using Murvel.Platform.Objects;

namespace Murvel.Client.Characters;

/// <summary>Points at the first task with a status, or at a named one, until it is touched.</summary>
public sealed class BrkBpHighlightTask : BattlepassHighlightTask
{
    public SharedBool enable = new();
    public SharedString taskId = new();
    public BattlepassTaskStatus battlepassTaskStatus;

    private TutorialUiHighlight? _selectedHighlight;

    public override void OnEnd() => Select(null);

    protected override BehaviorStatus Highlight(BattlepassModel pass, string? icon)
    {
        if (!taskId.IsEmpty() && Context.References.BattlepassTasks.Find(taskId) is null)
            this.Reject($"BehaviorDesigner: BrkBpHighlightTask wrong task id:{taskId.Value} is not exist");

        // Groups are searched in turn, each in its display order. A named task must have the
        // status too, or it is passed over.
        var task = pass.TaskGroups.Values.SelectMany(static group => group.SortedTaskListForUi)
            .FirstOrDefault(one => (taskId.IsEmpty() || one.Description.Id == taskId.Value) && one.HasStatus(battlepassTaskStatus));
        // A closed window is a failure here, not a reason to wait.
        if (task is null || Window is not { } window)
            return BehaviorStatus.Failure;

        Select(window.SetTutorialHighlightTask(task, enable.Value, localizationId.Value, textPosition, icon));
        _selectedHighlight?.ListenTouches(enable.Value);
        // No highlight from the window counts as done, so the task does not keep running for a
        // touch that can't come.
        return _selectedHighlight is null ? BehaviorStatus.Success : WaitForTouch(_selectedHighlight);
    }

    private void Select(TutorialUiHighlight? highlight)
    {
        // The old highlight is switched off only if the new one differs; otherwise a repeated call
        // with the same highlight would turn off what it has just set.
        if (_selectedHighlight != highlight && _selectedHighlight.Alive())
            _selectedHighlight.SetEnabledWithText(false, null);
        _selectedHighlight = highlight;
    }
}
