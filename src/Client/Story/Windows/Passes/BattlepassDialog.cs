/*
 * Hosts three kinds of page in one dialog. TrySetContext turns the context into Battlepass,
 * _isDiary and _questsToShow, and OnShow hides the other pages and fills the one they call for.
 * With Battlepass null, _isDiary decides between diary and quest book. A pass page is drawn by
 * ShowPass: header, tasks, levels and line headers, the last following the level list as it
 * scrolls. Rail buttons and arrows ask the dialogs manager for a new context, and OnHide clears
 * the page's state.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Story;

/// <summary>The quest book, the settler diary and the passes, one at a time, with a rail to change between them.</summary>
[TypeKey<DialogController>(BattlepassDialog.Id)]
public sealed class BattlepassDialog : DialogPanelController
{
    public const string Id = "battlepass";

    [Authored] private SceneObject _rail;
    [Authored] private Button _prevButton;
    [Authored] private Button _nextButton;
    [Authored] private BattlepassLeftPanelButton _questBookButton;
    [Authored] private BattlepassLeftPanelButton _diaryButton;
    [Authored] private BattlepassLeftPanelButton _leftPanelButtonPrefab;
    [Authored] private SceneObject _leftPanelButtonRoot;
    [Authored] private SceneObject _battlepassContent;
    [Authored] private SettlerDiaryPanel _diary;
    [Authored] private BattlepassHeader _header;
    [Authored] private BattlepassTaskGroupController _groupPrefab;
    [Authored] private SceneObject _groupsRoot;
    [Authored] private ScrollView _groupsScrollRect;
    [Authored] private Text _tasksHint;
    [Authored] private BattlepassLevelsScrollListAdapter _levelsScrollListAdapter;
    [Authored] private Button _currentLevelButton;

    /// <summary>In the order of the design data's lines: the free one, then the two that are sold.</summary>
    [Authored] private BattlepassLevelRewardLineButtonController[] _levelRewardLineButtons;

    private SelectableUiList<BattlepassTaskGroupController, BattlepassTaskModel> _taskGroups = null!;
    private InstantiableUiList<BattlepassLeftPanelButton> _leftPanelButtons = null!;
    /// <summary>
    /// Kept so that ShowTasks can mark the same task again after it refills the groups.
    /// </summary>
    private BattlepassTaskModel? _selectedTask;
    private QuestBookDialogContext? _questsToShow;
    /// <summary>
    /// A level asked for by the context; null lets OnShow choose one.
    /// </summary>
    private int? _scrollToLevel;
    private bool _isDiary;

    /// <summary>Null while the quest book or the diary is shown.</summary>
    [NotAuthored] public BattlepassModel? Battlepass { get; private set; }
    [Authored] public QuestBookDialogPanel QuestBook { get; private set; }

    private World World => _manager.RunningWorld;
    private BattlepassSystem Passes => World.BattlepassSystem;

    /// <summary>Null while that task is out of sight.</summary>
    public TutorialUiHighlight? SetTutorialHighlightTask(
        BattlepassTaskModel task, bool enable, string? textId, TextPosition textPosition, string? speakerIcon) => Battlepass is null
        ? null
        : _taskGroups.Select(group => group.SetTutorialHighlightTask(task, enable, textId, textPosition, speakerIcon))
            .FirstOrDefault(static found => found is not null);

    /// <summary>Null while that level is out of sight.</summary>
    public TutorialUiHighlight? SetTutorialHighlightLevel(
        int level, string? textId, TextPosition textPosition, bool listenTouches, string? speakerIcon) =>
        _levelsScrollListAdapter.SetTutorialHighlightLevel(level, textId, textPosition, listenTouches, speakerIcon);

    /// <summary>The level before it stays in sight.</summary>
    public void ScrollToLevel(int level) => _levelsScrollListAdapter.SmoothScrollToLevel(level - 1);

    /// <summary>The main key claims what is finished, and goes on with the quest that is open.</summary>
    public override void SelectDefaultControl()
    {
        // Goes from the most useful control to the least: a claimable task, the quest book's
        // selected row, the diary's selected page. The last resort skips the rail, whose buttons
        // lead away from the page.
        if (Battlepass is not null && _groupsRoot.Down<BattlepassTaskController>().Find(static row => row.IsClaimable) is { } finished)
            finished.Select();
        else if (QuestBook.Owner.ActiveInTree && QuestBook.SelectedRow is { } row)
            row.Select();
        else if (_isDiary && _diary.Owner.Down<SettlerDiaryChapterItem>().Find(static page => page.IsSelected) is { } page)
            page.Select();
        else
            Stage.Ui.SelectFirst(Owner, control => !control.Owner.IsWithin(_rail));
    }

    protected override bool TrySetContext(DialogContext context)
    {
        // A failed cast gives null, so each field left over from an earlier context is
        // overwritten, even when the new context is refused below.
        var forPass = context as BattlepassDialogContext;
        (_questsToShow, _scrollToLevel) = (context as QuestBookDialogContext, forPass?.ScrollToLevel);
        _isDiary = context is SettlerDiaryDialogContext;
        // An id that isn't among the passes falls back to the story pass.
        Battlepass = forPass is null
            ? null
            : Passes.Battlepasses.Battlepasses.GetValueOrDefault(forPass.BattlepassId ?? "") ?? Passes.BattlepassStory.BattlepassModel;
        return context is QuestBookDialogContext or SettlerDiaryDialogContext or BattlepassDialogContext;
    }

    protected override DialogContext MakeDefaultContext() => new BattlepassDialogContext(Passes.BattlepassStory.Description.Id);

    protected override void OnInit()
    {
        _taskGroups = new(_groupPrefab, _groupsRoot, _manager);
        _leftPanelButtons = new(_leftPanelButtonPrefab, _leftPanelButtonRoot, _manager);
        _questBookButton.Init(_manager);
        _diaryButton.Init(_manager);
        _diary.Init(_manager);
        _header.Init(_manager);
        _levelsScrollListAdapter.Init(_manager);
        QuestBook.Init(_manager);
        Listen(_taskGroups, nameof(_taskGroups.Selected), OnTaskSelected);
        // The line headers describe the leftmost level in view, so they are redone whenever the
        // list moves to another one.
        Listen(_levelsScrollListAdapter, nameof(_levelsScrollListAdapter.LeftLevelChanged), UpdateLineHeaders);
        Listen(_prevButton, nameof(Button.Clicked), () => OpenNeighbour(-1));
        Listen(_nextButton, nameof(Button.Clicked), () => OpenNeighbour(1));
        Listen(_currentLevelButton, nameof(Button.Clicked), () => ScrollToLevel(Battlepass?.LevelInProgress ?? 0));
        foreach (var header in _levelRewardLineButtons)
        {
            header.Init();
            Listen(header, nameof(header.OnClick), OnLevelRewardLineButtonClick);
        }
    }

    protected override void OnDispose()
    {
        _taskGroups.Dispose();
        QuestBook.Dispose();
        _diary.Dispose();
    }

    protected override void OnShow()
    {
        _battlepassContent.SetActive(Battlepass is not null);
        // Registered before the pages part ways, so the rail also follows a removed pass while the
        // quest book or diary is open.
        ListenWhileShown(Passes.Battlepasses, nameof(BattlepassesModel.OnRemove), OnRemoveBattlepass);
        ShowRail();
        if (_isDiary)
        {
            QuestBook.Hide();
            _diary.Show();
            return;
        }

        _diary.Hide();
        if (Battlepass is not { } pass)
        {
            QuestBook.Show(_questsToShow?.Quest, _questsToShow?.Pool);
            return;
        }

        QuestBook.Hide();
        Passes.SetLastViewedBattlepass(pass.Description.Id);
        ListenWhileShown(pass, nameof(pass.OnChanged), UpdateVisual);
        // A new pin or language redraws only the tasks and keeps the selected one, while a change
        // of the pass goes through UpdateVisual, which drops it.
        ListenWhileShown(Passes.PinnedTask, nameof(PinnedTaskModel.OnPinnedTaskChanged), ShowTasks);
        ListenWhileShown(typeof(Translator), nameof(Translator.OnLocalize), ShowTasks);
        ListenWhileShown(World.Player.Character, nameof(CharacterModel.OnLevelChanged), (int _, int _) => _header.Show(pass));
        ShowPass(pass);
        // The layout is rebuilt between filling and scrolling, so that positions are worked out
        // against the new content.
        Stage.Ui.RebuildAll();
        _groupsScrollRect.NormalizedPosition = Vector2.UnitY;
        // A level in the context wins. Otherwise the list goes to the first level with rewards to
        // collect, but not past the pass's own: owed 4 at level 7 gives 4. With nothing owed and
        // 50 levels defined, the lesser of 50 and 7 gives 7.
        var firstOwed = pass.Levels.FindLevelWithAvailableRewardsToCollect() ?? pass.Levels.MaxDefinedLevel;
        ScrollToLevel(_scrollToLevel ?? Math.Min(firstOwed.Level, pass.Level));
    }

    protected override void OnHide()
    {
        QuestBook.Hide();
        _diary.Hide();
        _levelsScrollListAdapter.FinishScrolling();
        (Battlepass, _selectedTask, _questsToShow, _scrollToLevel) = (null, null, null, null);
        BattlepassDoubleDialog.TryShowRequestedOffer(_manager);
    }

    private void OpenNeighbour(int step)
    {
        var pages = FindPages();
        // Adding the count keeps the index from going negative: on the first of 4 pages a step of
        // -1 gives (0 - 1 + 4) % 4 = 3, the last. The list must not be empty, and ShowRail offers
        // the arrows only when there is more than one page.
        pages[(pages.FindIndex(static page => page.IsCurrent) + step + pages.Count) % pages.Count].Open();
    }

    /// <summary>
    /// Only active buttons count, so the arrows pass over a hidden pass or a diary the player
    /// doesn't have.
    /// </summary>
    private List<BattlepassLeftPanelButton> FindPages() =>
        _rail.Down<BattlepassLeftPanelButton>().FindAll(static page => page.Owner.ActiveInTree);

    private void ShowRail()
    {
        // OfType drops cyclic passes that have no model at present; the story pass is put before
        // the rest.
        var passes = Passes.BattlepassCyclics.Battlepasses.Values.Select(static cyclic => cyclic.BattlepassModel).OfType<BattlepassModel>();
        _leftPanelButtons.Fill(
            passes.Prepend(Passes.BattlepassStory.BattlepassModel), (button, pass) => button.Show(pass, pass == Battlepass));
        _questBookButton.ShowQuestBook(Battlepass is null && !_isDiary);
        _diaryButton.ShowDiary(_isDiary);
        // Must follow the three fills above, because they decide which buttons are active and so
        // how many pages are found.
        var hasChoice = FindPages().Count > 1;
        _prevButton.Owner.SetActive(hasChoice);
        _nextButton.Owner.SetActive(hasChoice);
    }

    private void ShowPass(BattlepassModel pass)
    {
        _header.Show(pass);
        _tasksHint.Term = pass == Passes.BattlepassStory.BattlepassModel ? "ui_bp_story_hint" : "ui_bp_season_hint";
        ShowTasks();
        _levelsScrollListAdapter.Setup(pass);
        UpdateLineHeaders();
    }

    private void ShowTasks()
    {
        // Needs a pass: it is reached through ShowPass or through listeners that OnShow adds only
        // for a pass page.
        var groups = Battlepass!.TaskGroups.Values;
        _taskGroups.Fill(groups, (view, group) =>
        {
            view.Show(group);
            // The views have just been refilled, so the selection is handed to them again; null
            // leaves no task selected.
            view.OnTaskSelectHandler(_selectedTask);
            if (group != groups.First())
                view.ShowUpperSeparator();
        });
    }

    private void UpdateVisual()
    {
        // Cleared before the redraw, since ShowTasks would otherwise select the old task again.
        _selectedTask = null;
        ShowPass(Battlepass!);
        BattlepassDoubleDialog.TryShowRequestedOffer(_manager);
    }

    private void UpdateLineHeaders()
    {
        // This listener is set in OnInit rather than per page, so the list may report a move while
        // no pass is set.
        if (Battlepass is not { } pass)
            return;

        var level = _levelsScrollListAdapter.LeftLevel;
        var tier = pass.Levels.GetLevel(level).GetBattlepassStoryTier();
        // Offers the way back only when the list is scrolled past the level in progress: at 5 it
        // appears from 6 on. The floor of 1 keeps it hidden at the first level even if the
        // progress is 0.
        _currentLevelButton.Owner.SetActive(level > Math.Max(1, pass.LevelInProgress));
        // Zip pairs buttons and lines by position and stops at the shorter side, so a surplus
        // button would not be set up.
        foreach (var (header, line) in _levelRewardLineButtons.Zip(World.References.BattlepassLines.Values))
        {
            var isUnlocked = pass.LevelRewards.IsLevelRewardLineUnlocked(level, line.Id);
            header.Setup(
                pass, isUnlocked ? new(line, tier, null) : BattlepassLevelRewardLineParameters.ForSale(pass, line, tier, World), isUnlocked,
                pass.Description.AlwaysUnlock(level, line.Id, World.References));
        }
    }

    private void OnLevelRewardLineButtonClick(BattlepassLevelRewardLineButtonController selected)
    {
        // Finds the line to offer beside the clicked one: button 1 is paired with 2, and any other
        // with 1. The clicked line is passed first.
        var other = _levelRewardLineButtons[selected == _levelRewardLineButtons[1] ? 2 : 1];
        _manager.DialogsManager.Get<BattlepassDoubleDialog>()
            ?.Show(Battlepass!, selected.LevelRewardLineParameters, other.LevelRewardLineParameters);
    }

    private void OnTaskSelected(BattlepassTaskModel task)
    {
        // Choosing a finished task claims its reward instead of selecting it, and the earlier
        // selection stays as it was.
        if (task is { IsCompleted: true, IsRewardCollected: false })
        {
            task.CollectReward();
            return;
        }

        _selectedTask = task;
        // Every group is told, because the task selected before may be in another group and has to
        // lose its mark.
        foreach (var group in _taskGroups)
            group.OnTaskSelectHandler(task);
    }

    private void OnRemoveBattlepass(BattlepassModel removed)
    {
        // The open pass is gone, so the last viewed one is set back to the story pass before the
        // dialog closes. Removing another pass only refreshes the rail and, if a pass is open, its
        // page.
        if (removed == Battlepass)
        {
            Passes.SetLastViewedStoryBattlepass();
            Hide();
            return;
        }

        ShowRail();
        if (Battlepass is not null)
            UpdateVisual();
    }
}
