using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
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
    [Authored] private Text _amount;
    [Authored] private ProgressBar _progress;
    [Authored] private SceneObject _claimRewardText;
    [Authored] private SceneObject _completeBg;
    [Authored] private SceneObject _selectionFrame;
    [Authored] private Button _button;
    [Authored] private Button _rerollButton;
    [Authored] private PinButton _pinTask;

    private GameManager _manager = null!;
    private BattlepassTaskCategoryModel? _category;

    public event Action<BattlepassTaskModel>? Selected;

    [NotAuthored] public BattlepassTaskModel Model { get; private set; } = null!;
    [Authored] public TutorialUiHighlight Highlight { get; private set; }

    private PinnedTaskModel Pinned => _manager.RunningWorld.BattlepassSystem.PinnedTask;

    public void Init(GameManager manager)
    {
        _manager = manager;
        Listen(_button, nameof(Button.Clicked), () => Selected?.Invoke(Model));
        Listen(_rerollButton, nameof(Button.Clicked), Reroll);
        Listen(_pinTask, nameof(PinButton.Clicked), TogglePin);
    }

    /// <param name="category">Only the tasks of a season have one.</param>
    public void Show(BattlepassTaskModel task, BattlepassTaskCategoryModel? category, bool isSelected)
    {
        (Model, _category) = (task, category);
        _name.SetLocalizedText(task.Description.GenerateDescription(_manager.RunningWorld));
        _name.Color = Stage.Ui.Theme.Color(Pinned.IsPinned(task) ? "accent" : "ink");
        // A page of the story is its two tasks, so there is nothing to count.
        _scorePanel.SetActive(task.Battlepass != _manager.RunningWorld.BattlepassSystem.BattlepassStory.BattlepassModel);
        _scoreIcon.ShowSprite(task.Battlepass.Description.View.ScoreIcon);
        _scoreText.ShowNumber(task.Score, "+");
        _amountPanel.SetActive(task is { IsActive: true, Description.Amount: > 1 });
        _amount.ShowFraction(task.ProgressAmount, task.Description.Amount);
        _progress.Value = (float)task.ProgressAmount / Math.Max(1, task.Description.Amount);
        _claimRewardText.SetActive(task is { IsCompleted: true, IsRewardCollected: false });
        _completeBg.SetActive(task.IsCompleted);
        _selectionFrame.SetActive(isSelected);
        _rerollButton.Owner.SetActive(isSelected && category?.CanRerollTask(task.Description.Id) == true);
        _pinTask.Show(task.IsActive, Pinned.IsPinned(task));
    }

    private void Reroll()
    {
        var (group, order, id) = (Model.Group, Model.Order, Model.Description.Id);
        if (_category?.CanRerollTask(id) != true)
            return;

        _category.RerollTask(id);
        if (group.SortedTaskListForUi.FirstOrDefault(task => task.Order == order) is { } replacement)
            Pinned.Pin(replacement);
    }

    private void TogglePin()
    {
        if (Pinned.IsPinned(Model))
        {
            Pinned.Unpin();
            Pinned.SetPinAllowed(false);
            return;
        }

        Pinned.SetPinAllowed(true);
        Pinned.Pin(Model);
    }
}
