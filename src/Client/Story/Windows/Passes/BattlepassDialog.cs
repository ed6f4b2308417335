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

    private const int FirstLevel = 1;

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
    [Authored] private Button _claimButton;
    [Authored] private Text _tasksHint;
    [Authored] private BattlepassLevelsScrollListAdapter _levelsScrollListAdapter;
    [Authored] private Button _currentLevelButton;

    /// <summary>Beside the levels. A single line needs no name.</summary>
    [Authored] private SceneObject _lineHeaders;

    /// <summary>In the order of the design data's lines: the free one, then the two that are sold.</summary>
    [Authored] private BattlepassLevelRewardLineButtonController[] _levelRewardLineButtons;

    private SelectableUiList<BattlepassTaskGroupController, BattlepassTaskModel> _taskGroups = null!;
    private InstantiableUiList<BattlepassLeftPanelButton> _leftPanelButtons = null!;
    private BattlepassTaskModel? _selectedTask;
    private QuestBookDialogContext? _questsToShow;
    private int? _scrollToLevel;
    private bool _isDiary;

    /// <summary>A level that is reached meanwhile is shown.</summary>
    private int _shownLevel;

    /// <summary>Null while the quest book or the diary is shown.</summary>
    [NotAuthored] public BattlepassModel? Battlepass { get; private set; }
    [Authored] public QuestBookDialogPanel QuestBook { get; private set; }

    private World World => _manager.RunningWorld;
    private BattlepassSystem Passes => World.BattlepassSystem;

    public TutorialUiHighlight? GetHighlightOf(BattlepassTaskModel task) =>
        Battlepass is null
            ? null : _taskGroups.Select(group => group.GetHighlightOf(task)).FirstOrDefault(static found => found is not null);

    public TutorialUiHighlight? SetTutorialHighlightLevel(int level, string? textId, TextPosition textPosition, string? speakerIcon) =>
        _levelsScrollListAdapter.SetTutorialHighlightLevel(level, textId, textPosition, speakerIcon);

    /// <summary>The level before it stays in sight.</summary>
    public void ScrollToLevel(int level) => _levelsScrollListAdapter.SmoothScrollToLevel(level == FirstLevel + 1 ? level : level - 1);

    protected override bool TrySetContext(DialogContext context)
    {
        var forPass = context as BattlepassDialogContext;
        (_questsToShow, _scrollToLevel) = (context as QuestBookDialogContext, forPass?.LevelToScroll);
        _isDiary = context is SettlerDiaryDialogContext;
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
        Listen(_levelsScrollListAdapter, nameof(_levelsScrollListAdapter.LeftLevelChanged), UpdateLineHeaders);
        Listen(_prevButton, nameof(Button.Clicked), () => OpenNeighbour(-1));
        Listen(_nextButton, nameof(Button.Clicked), () => OpenNeighbour(1));
        Listen(_claimButton, nameof(Button.Clicked), ClaimFinishedTasks);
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
        _shownLevel = pass.Level;
        Passes.SetLastViewedBattlepass(pass.Description.Id);
        ListenWhileShown(pass, nameof(pass.OnChanged), UpdateVisual);
        ListenWhileShown(Passes.PinnedTask, nameof(PinnedTaskModel.OnPinnedTaskChanged), ShowTasks);
        ListenWhileShown(typeof(Translator), nameof(Translator.OnLocalize), ShowTasks);
        ListenWhileShown(World.Player.Character, nameof(CharacterModel.OnLevelChanged), (int _, int _) => _header.Show(pass));
        var firstOwed = pass.Levels.FindLevelWithAvailableRewardsToCollect();
        ShowPass(pass, LeftmostBeside(pass, _scrollToLevel ?? firstOwed?.Level ?? NextLevel(pass)));
        _groupsScrollRect.NormalizedPosition = Vector2.UnitY;
    }

    protected override void OnHide()
    {
        QuestBook.Hide();
        _diary.Hide();
        (Battlepass, _selectedTask, _questsToShow, _scrollToLevel) = (null, null, null, null);
        BattlepassDoubleDialog.TryShowRequestedOffer(_manager);
    }

    /// <summary>
    /// The level before it stays in sight, unless that is of another tier: the lines are headed by the leftmost level's offers. The first
    /// one lists all that the player begins with, and would fill the view.
    /// </summary>
    private static int LeftmostBeside(BattlepassModel pass, int level) =>
        level == FirstLevel + 1 || level > 1 && pass.Levels.GetLevel(level).GetBattlepassStoryTier() != pass.Levels.GetLevel(level - 1).GetBattlepassStoryTier()
            ? level : level - 1;

    /// <summary>What the player looks for here is what comes next.</summary>
    private static int NextLevel(BattlepassModel pass) => Math.Min(pass.LevelInProgress, pass.Levels.MaxDefinedLevel.Level);

    private static bool IsClaimable(BattlepassTaskModel task) => task is { IsCompleted: true, IsRewardCollected: false };

    private void OpenNeighbour(int step)
    {
        var pages = _rail.Down<BattlepassLeftPanelButton>().FindAll(static page => page.Owner.ActiveInTree);
        pages[(pages.FindIndex(static page => page.IsCurrent) + step + pages.Count) % pages.Count].Open();
    }

    private void ShowRail()
    {
        var passes = Passes.BattlepassCyclics.Battlepasses.Values.Select(static cyclic => cyclic.BattlepassModel).OfType<BattlepassModel>();
        _leftPanelButtons.Fill(
            passes.Prepend(Passes.BattlepassStory.BattlepassModel), (button, pass) => button.Show(pass, pass == Battlepass));
        _questBookButton.ShowQuestBook(Battlepass is null && !_isDiary);
        _diaryButton.ShowDiary(_isDiary);
    }

    private void ShowPass(BattlepassModel pass, int? startLevel)
    {
        _header.Show(pass);
        _tasksHint.Term = pass == Passes.BattlepassStory.BattlepassModel ? "ui_bp_story_hint" : "ui_bp_season_hint";
        ShowTasks();
        _levelsScrollListAdapter.Setup(pass, startLevel);
        UpdateLineHeaders();
    }

    private void ShowTasks()
    {
        _taskGroups.Fill(Battlepass!.TaskGroups.Values, (view, group) => view.Show(group, _selectedTask));
        _claimButton.Owner.SetActive(Battlepass.AllTasks.Any(IsClaimable));
    }

    private void UpdateVisual()
    {
        ShowPass(Battlepass!, startLevel: null);
        if (_shownLevel != Battlepass!.Level)
        {
            _shownLevel = Battlepass.Level;
            ScrollToLevel(NextLevel(Battlepass));
        }
        BattlepassDoubleDialog.TryShowRequestedOffer(_manager);
    }

    private void UpdateLineHeaders()
    {
        if (Battlepass is not { } pass)
            return;

        var level = _levelsScrollListAdapter.LeftLevel;
        var leftmost = pass.Levels.GetLevel(level);
        var tier = leftmost.GetBattlepassStoryTier();
        // While the player scrolls, the list keeps its width.
        _lineHeaders.SetActive(pass.Levels.GetLevel(Math.Max(1, pass.Level)).HasSeveralLines);
        _currentLevelButton.Owner.SetActive(level > Math.Max(1, pass.LevelInProgress));
        foreach (var (header, line) in _levelRewardLineButtons.Zip(World.References.BattlepassLines.Values))
        {
            var isUnlocked = pass.LevelRewards.IsLevelRewardLineUnlocked(level, line.Id);
            header.Owner.SetActive(leftmost.HasSeveralLines && leftmost.Lines[line.Id].Rewards.Count > 0);
            header.Setup(
                pass, isUnlocked ? new(line, tier, null) : BattlepassLevelRewardLineParameters.ForSale(pass, line, tier, World), isUnlocked,
                pass.Description.AlwaysUnlock(level, line.Id, World.References));
        }
    }

    private void OnLevelRewardLineButtonClick(BattlepassLevelRewardLineButtonController selected)
    {
        var other = _levelRewardLineButtons[selected == _levelRewardLineButtons[1] ? 2 : 1];
        _manager.DialogsManager.Get<BattlepassDoubleDialog>()
            ?.Show(Battlepass!, selected.LevelRewardLineParameters, other.LevelRewardLineParameters);
    }

    /// <summary>A level that this completes brings tasks of its own, some of which the player may have done already.</summary>
    private void ClaimFinishedTasks()
    {
        _manager.SoundManager.PlaySound(UiSounds.Ding);
        for (var level = 0; level != Battlepass!.Level;)
        {
            level = Battlepass.Level;
            foreach (var task in Battlepass.AllTasks.Where(IsClaimable).ToList())
                task.CollectReward();
        }
    }

    private void OnTaskSelected(BattlepassTaskModel task)
    {
        if (IsClaimable(task))
        {
            _manager.SoundManager.PlaySound(UiSounds.Ding);
            task.CollectReward();
            return;
        }

        _selectedTask = task;
        ShowTasks();
    }

    private void OnRemoveBattlepass(BattlepassModel removed)
    {
        if (removed != Battlepass)
        {
            ShowRail();
            return;
        }

        Passes.SetLastViewedStoryBattlepass();
        Hide();
    }
}
