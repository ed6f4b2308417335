/*
 * Lists a group's tasks as selectable rows and passes a row's selection on through its own
 * Selected event. Init builds the list that Show refills; selection comes back from outside
 * through OnTaskSelectHandler, which marks the matching row. Whether a category is found for the
 * group decides if the heading, timer and reroll count are shown. Dispose stops listening before
 * it disposes the list.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Story;

/// <summary>The tasks of one group; a season's groups also have a name, a time and rerolls.</summary>
public sealed class BattlepassTaskGroupController : ControllerBase, ISelectableUiElement<BattlepassTaskModel>
{
    [Authored] private SceneObject _taskTitle;
    [Authored] private Text _name;
    [Authored] private SceneObject _rerollPanel;
    [Authored] private Text _rerolCounter;
    [Authored] private TimerCoroutineController _refreshInTimer;
    [Authored] private BattlepassTaskController _taskPrefab;
    [Authored] private SceneObject _tasksRoot;
    [Authored] private SceneObject _allDone;
    [Authored] private SceneObject _upperSeparator;

    private SelectableUiList<BattlepassTaskController, BattlepassTaskModel> _tasks = null!;
    private GameManager _manager = null!;

    public event Action<BattlepassTaskModel>? Selected;

    public void Init(GameManager manager)
    {
        _manager = manager;
        _tasks = new(_taskPrefab, _tasksRoot, manager);
        Listen(_tasks, nameof(_tasks.Selected), (BattlepassTaskModel task) => Selected?.Invoke(task));
    }

    public void Dispose()
    {
        EndListening();
        _tasks.Dispose();
    }

    public void Show(BattlepassTaskGroupModel group)
    {
        // Reset on each fill, so ShowUpperSeparator has to be called after Show, not before.
        _upperSeparator.SetActive(false);
        // The result can be ignored: a null cyclic gives a null category below, just as a season
        // without an entry for this group does.
        _manager.RunningWorld.BattlepassSystem.TryGetCyclicBattlepass(group.Battlepass.Description.Id, out var cyclic);
        var (category, tasks) = (cyclic?.TaskCategories.GetValueOrDefault(group.Id), group.SortedTaskListForUi);
        _tasks.Fill(tasks, (row, task) => row.Show(task, category));
        _allDone.SetActive(tasks.Count == 0);
        _taskTitle.SetActive(category is not null);
        // From here on the values come from the category; without one, the name, timer and reroll
        // panel keep what they had.
        if (category is null)
            return;

        _name.Term = category.Description.View.Name;
        _refreshInTimer.ShowUntil(category.NextRefreshTs());
        // Needs both a reroll left and a task to use it on: two rerolls with an empty list hide
        // the panel.
        _rerollPanel.SetActive(category.RerollCount > 0 && tasks.Count > 0);
        _rerolCounter.SetNumber(category.RerollCount);
        // The pattern matches only an id of at least one character, so null and empty ids register
        // nothing.
        if (category.Description.View.PeriodPanelTutorialHighlightId is [_, ..] highlightId)
            _taskTitle.Get<TutorialUiHighlight>()?.Register(_manager.SceneController, highlightId);
    }

    public void ShowUpperSeparator() => _upperSeparator.SetActive(true);

    public void OnTaskSelectHandler(BattlepassTaskModel? task)
    {
        // Visits the unselected rows too, so that the old selection is cleared; a null task
        // deselects them all.
        foreach (var row in _tasks)
            row.OnSelectHandler(row.Model == task);
    }

    /// <summary>Null without a row for that task.</summary>
    public TutorialUiHighlight? SetTutorialHighlightTask(
        BattlepassTaskModel task, bool enable, string? textId, TextPosition textPosition, string? speakerIcon) =>
        _tasks.FirstOrDefault(row => row.Owner.ActiveInTree && row.Model == task)
            ?.SetTutorialHighlightTask(enable, textId, textPosition, speakerIcon);
}
