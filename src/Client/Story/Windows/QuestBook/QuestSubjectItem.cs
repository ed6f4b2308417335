/*
 * Shows one step of a quest with its text, state icon, amount and remaining time, and raises
 * Selected with the step on a click. Setup sets every part from the quest and the step. OnUpdate
 * compares the timer on the screen with the step and calls Setup again when they disagree. Init
 * only attaches the click, so the row has nothing to report before Setup.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Interface;
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Story;

/// <summary>A step of a quest. A click pins it.</summary>
public sealed class QuestSubjectItem : ControllerBase, ISelectableUiElement<QuestSubjectModel>, ITooltipInfoProvider
{
    [Authored] private Button _button;
    [Authored] private SceneObject _selectionPanel;
    [Authored] private SceneObject _iconBox;
    [Authored] private SceneObject _iconDefault;
    [Authored] private SceneObject _iconTracking;
    [Authored] private SceneObject _iconComplete;
    [Authored] private Text _name;
    [Authored] private Text _amount;
    [Authored] private TimerCoroutineController _timer;

    private QuestSubjectModel _subject = null!;
    private Quest _quest = null!;

    public event Action<QuestSubjectModel>? Selected;

    public void Init(GameManager manager) => Listen(_button, nameof(Button.Clicked), () => Selected?.Invoke(_subject));

    public ITooltipModel? GetTooltipModel() => new QuestInfoTooltipModel(_subject, _quest);

    public void Setup(Quest quest, QuestSubjectModel subject, bool isPinned)
    {
        var isActive = subject.IsActive;
        (_quest, _subject) = (quest, subject);
        _name.SetLocalizedText(subject.GenerateDescription());
        _name.Color = Stage.Ui.Theme.Color(isActive ? "ink" : "muted");
        // A step that can be tracked still takes no clicks unless its quest is active.
        _button.Interactable = subject.TrackingEnabled && quest.IsActive;
        _selectionPanel.SetActive(isPinned);
        _iconBox.SetActive(subject.TrackingEnabled);
        // An active step shows the tracking icon when pinned and the default one when not; an
        // inactive step shows neither.
        _iconDefault.SetActive(isActive && !isPinned);
        _iconTracking.SetActive(isActive && isPinned);
        _iconComplete.SetActive(subject.IsComplete);
        _amount.Owner.SetActive(isActive && subject.IsAmount());
        if (_amount.Owner.ActiveSelf)
            _amount.ShowFraction(subject.GetCurrentAmount(), subject.GetRequiredAmount());
        _timer.Owner.SetActive(isActive && subject.IsTimer());
        // A step without a running timer passes 0, so no earlier time is carried over.
        _timer.SetupTimer(_timer.Owner.ActiveSelf ? subject.GetRemainingTime() : 0);
    }

    /// <summary>A step's timer starts and ends without a change of the quest.</summary>
    protected override void OnUpdate()
    {
        // The subject is null until the first Setup. The selection panel was switched by isPinned,
        // so its state serves here as the remembered value.
        if (_subject is not null && _timer.Owner.ActiveSelf != (_subject.IsActive && _subject.IsTimer()))
            Setup(_quest, _subject, _selectionPanel.ActiveSelf);
    }
}
