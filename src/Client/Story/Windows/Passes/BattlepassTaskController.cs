/*
 * Fills one task row from its model and answers the row's three buttons. Init comes first, because
 * Show reads the pinned task through the manager; Show then stores the task and category that the
 * click handlers and OnSelectHandler use. A click on the row only raises Selected, and IsClaimable
 * tells a listener whether there is a reward to collect. Pinning and rerolling act on the world
 * model directly and don't redraw the row here.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Story;

/// <summary>A task of a pass. A click selects it, or claims it once it is done.</summary>
public sealed class BattlepassTaskController : ControllerBase, ISelectableUiElement<BattlepassTaskModel>
{
    [Authored] private Text _name;
    [Authored] private SceneObject _scorePanel;
    [Authored] private Image _scoreIcon;
    [Authored] private Text _scoreText;
    [Authored] private SceneObject _amountPanel;
    [Authored] private Text _currentAmount;
    [Authored] private Text _delimiterText;
    [Authored] private Text _needAmount;
    [Authored] private SceneObject _claimRewardText;
    [Authored] private SceneObject _completeBg;
    [Authored] private SceneObject _pinnedBg;
    [Authored] private SceneObject _defaultTaskIcon;
    [Authored] private SceneObject _pinnedTaskIcon;
    [Authored] private SceneObject _completedTaskIcon;
    [Authored] private SceneObject _selectionFrame;
    [Authored] private Button _button;
    [Authored] private Button _rerollButton;
    [Authored] private PinButton _pinTask;
    [Authored] private Color _pinnedColor;
    [Authored] private Color _defaultColor;
    [Authored] private Color _secondaryPinnedColor;
    [Authored] private Color _secondaryDefaultColor;

    private GameManager _manager = null!;
    /// <summary>
    /// Null turns rerolling off, in OnSelectHandler as well as in Reroll.
    /// </summary>
    private BattlepassTaskCategoryModel? _category;

    public event Action<BattlepassTaskModel>? Selected;

    [NotAuthored] public BattlepassTaskModel Model { get; private set; } = null!;
    [Authored] public TutorialUiHighlight Highlight { get; private set; }

    /// <summary>
    /// The pattern also fails on a null Model, so a row that was never shown answers false instead
    /// of throwing.
    /// </summary>
    public bool IsClaimable => Owner.ActiveInTree && Model is { IsCompleted: true, IsRewardCollected: false };

    private PinnedTaskModel Pinned => _manager.RunningWorld.BattlepassSystem.PinnedTask;

    public void Init(GameManager manager)
    {
        _manager = manager;
        // The lambda reads Model at the time of the click, so one subscription keeps working when
        // Show gives the row another task.
        Listen(_button, nameof(Button.Clicked), () => Selected?.Invoke(Model));
        Listen(_rerollButton, nameof(Button.Clicked), Reroll);
        Listen(_pinTask, nameof(PinButton.Clicked), TogglePin);
    }

    public void Select() => _button.Select();

    /// <param name="category">Only the tasks of a season have one.</param>
    public void Show(BattlepassTaskModel task, BattlepassTaskCategoryModel? category)
    {
        (Model, _category) = (task, category);
        var isPinned = Pinned.Task == task;
        _name.SetLocalizedText(task.Description.GenerateDescription(_manager.RunningWorld));
        _name.Color = _currentAmount.Color = isPinned ? _pinnedColor : _defaultColor;
        _delimiterText.Color = _needAmount.Color = isPinned ? _secondaryPinnedColor : _secondaryDefaultColor;
        var scoreIcon = task.Battlepass.Description.View.ScoreIcon;
        _scorePanel.SetActive(scoreIcon.Length > 0);
        _scoreIcon.ShowSprite(scoreIcon);
        _scoreText.SetNumber(task.Score);
        _amountPanel.SetActive(task.IsActive);
        _currentAmount.SetNumber(task.ProgressAmount);
        _needAmount.SetNumber(task.Description.Amount);
        // Shown only between completion and collection, while the completed background below stays
        // on after the reward is taken.
        _claimRewardText.SetActive(task is { IsCompleted: true, IsRewardCollected: false });
        _completeBg.SetActive(task.IsCompleted);
        _pinnedBg.SetActive(isPinned);
        _completedTaskIcon.SetActive(task.IsCompleted);
        // Pinned and default icons both need an active task and differ in isPinned, so at most one
        // of them shows. A task that is neither active nor completed gets no icon.
        _pinnedTaskIcon.SetActive(isPinned && task.IsActive);
        _defaultTaskIcon.SetActive(!isPinned && task.IsActive);
        _pinTask.Show(isOffered: true, isPinned);
    }

    public void OnSelectHandler(bool isSelected)
    {
        _selectionFrame.SetActive(isSelected);
        // Uses what Show stored, so Show must run first. Without a category the comparison is null
        // == true, which is false, and the button stays hidden.
        _rerollButton.Owner.SetActive(isSelected && _category?.CanRerollTask(Model.Description.Id) == true);
    }

    public TutorialUiHighlight SetTutorialHighlightTask(bool enable, string? textId, TextPosition textPosition, string? speakerIcon)
    {
        Highlight.SetEnabledWithText(enable, textId, textPosition, forceTop: true, speakerIcon);
        return Highlight;
    }

    private void Reroll()
    {
        // Read before RerollTask, so that the search below uses the old task's place whatever the
        // call does to the model. Rerolling the task with Order 2 pins the one that has Order 2
        // afterwards; if there is none, nothing is pinned.
        var (group, order, id) = (Model.Group, Model.Order, Model.Description.Id);
        // Checked again because the button's visibility dates from the last selection and the
        // category may have changed since.
        if (_category?.CanRerollTask(id) != true)
            return;

        _category.RerollTask(id);
        if (group.SortedTaskListForUi.FirstOrDefault(task => task.Order == order) is { } replacement)
            Pinned.Pin(replacement);
    }

    private void TogglePin()
    {
        if (Pinned.Task == Model)
        {
            Pinned.Unpin();
            Pinned.SetPinAllowed(false);
            return;
        }

        // Unpinning above also turns pinning off, so it has to be allowed again before Pin is
        // called.
        Pinned.SetPinAllowed(true);
        Pinned.Pin(Model);
    }
}
