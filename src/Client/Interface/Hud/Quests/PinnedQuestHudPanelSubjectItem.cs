/*
 * Draws one objective, either a quest step or a pass task. Both Setup overloads store which of the
 * two it is and go through Show, which resets the animation and colours, draws the progress and
 * lists the requirements. Between setups OnUpdate keeps the timer and the requirements current.
 * PlayCompleteAnimation flashes the texts, and a later Setup cancels that flash.
 */
using System.Collections;
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>One objective with its progress, and below it what the player still needs for it.</summary>
public sealed class PinnedQuestHudPanelSubjectItem : HudPart, IInstantiableUiElement
{
    [Authored] private UiAnimator _animator;
    [Authored] private Text _title;
    [Authored] private Text _timer;
    [Authored] private Text _amount;
    [Authored] private Image _pinIcon;
    [Authored] private Color _defaultTitleColor;
    [Authored] private Color _trackTitleColor;
    [Authored] private Color _trackPinColor;
    [Authored] private Color _successTextColor;
    [Authored] private float _textColorAnimationDuration = 0.1f;
    [Authored] private SceneObject _subItemContainer;
    [Authored] private PinnedQuestHudPanelSubjectSubItem _subItemPrefab;

    private InstantiableUiList<PinnedQuestHudPanelSubjectSubItem> _subItems = null!;
    private BattlepassTaskModel? _task;
    private IConditionsProvider? _conditionsProvider;
    /// <summary>
    /// Compared by reference, so a different object fades in even if it describes the same
    /// objective.
    /// </summary>
    private object? _shown;
    private Routine? _fade;
    private bool _isTracked;
    private int _subItemsLimit;
    /// <summary>
    /// Version of the conditions at the last listing; OnUpdate compares it instead of reading the
    /// conditions every frame.
    /// </summary>
    private int _shownVersion;
    private double _lastTimerUpdateTs;

    /// <summary>None for a task of a pass.</summary>
    [NotAuthored]
    public QuestSubjectModel? Subject { get; private set; }

    /// <summary>Seconds.</summary>
    public float CompleteAnimationLength => _animator.ClipLength("success");

    private int ConditionsVersion => _conditionsProvider?.ConditionsVersion ?? 0;

    /// <returns>The rows that its requirements take, at most the limit.</returns>
    public int Setup(QuestSubjectModel subject, bool isTracked, int rowLimit)
    {
        (Subject, _task) = (subject, null);
        return Show(subject.GenerateDescription(), isTracked, subject, rowLimit);
    }

    /// <summary>
    /// A task needs its conditions handed in, whereas a step is its own provider; a task also
    /// counts as tracked in every case.
    /// </summary>
    public void Setup(BattlepassTaskModel task, IConditionsProvider? conditions, int rowLimit)
    {
        (Subject, _task) = (null, task);
        Show(task.Description.GenerateDescription(World), isTracked: true, conditions, rowLimit);
    }

    public void UpdateProgress()
    {
        var (amount, required) = Subject is not null
            ? (Subject.GetCurrentAmount(), Subject.GetRequiredAmount())
            : (_task?.ProgressAmount ?? 0, _task?.Description.Amount ?? 0);
        _amount.Owner.SetActive(Subject?.IsAmount() ?? true);
        _amount.ShowFraction(amount, required);
        _timer.Owner.SetActive(Subject?.IsTimer() == true);
        // Restarts the wait in OnUpdate, whoever asked for the update.
        _lastTimerUpdateTs = Now;
        if (Subject?.IsTimer() == true)
            _timer.SetTimePeriod(Subject.GetRemainingTime());
    }

    public void PlayCompleteAnimation()
    {
        UpdateProgress();
        _fade?.Stop();
        _fade = Run(FadeTexts());
        _animator.SetTrigger("success");
    }

    protected override void OnInit() => _subItems = new(_subItemPrefab, _subItemContainer, Manager);

    protected override void OnDispose() => _subItems.Dispose();

    protected override void OnUpdate()
    {
        if (!IsInited)
            return;
        // Redraws once more than a second has passed; the timer's object is active only for a step
        // with a timer.
        if (_timer.Owner.ActiveSelf && Now - _lastTimerUpdateTs > 1)
            UpdateProgress();
        // With a limit of 0 no rows are wanted, so a new version is ignored.
        if (_subItemsLimit > 0 && ConditionsVersion != _shownVersion)
            ShowRequirements(_subItemsLimit);
    }

    private int Show(string title, bool isTracked, IConditionsProvider? conditions, int rowLimit)
    {
        _conditionsProvider = conditions;
        // Takes back the pose that a finished objective may have left on this item.
        _animator.Sample("success", 0);
        // The panel is set up again with every change, and only what is new in it fades in.
        var shown = (object?)Subject ?? _task;
        if (shown != _shown)
            _animator.SetTrigger("show");
        _shown = shown;
        _title.SetLocalizedText(title);
        // Has to stop before ShowTracking, or the running fade would overwrite the tracking
        // colours in a later frame.
        _fade?.Stop();
        _isTracked = isTracked;
        ShowTracking();
        _pinIcon.Color = isTracked ? _trackPinColor : _defaultTitleColor;
        UpdateProgress();
        return ShowRequirements(rowLimit);
    }

    private void ShowTracking() => SetTextColor(_isTracked ? _trackTitleColor : _defaultTitleColor);

    private void SetTextColor(Color color) => _title.Color = _amount.Color = _timer.Color = color;

    /// <summary>A flash of the colour of success.</summary>
    private IEnumerator FadeTexts()
    {
        var from = _title.Color;
        // With 0.1 seconds and frames of 0.05, it draws 0 and 50 percent and then returns to the
        // tracking colours; a duration of 0 skips straight to them.
        for (var time = 0f; time < _textColorAnimationDuration; time += Stage.Time.Delta)
        {
            SetTextColor(Color.Lerp(from, _successTextColor, time / _textColorAnimationDuration));
            yield return null;
        }

        ShowTracking();
    }

    /// <summary>
    /// The version is noted before the conditions are read, so a change in between leads to another
    /// listing.
    /// </summary>
    private int ShowRequirements(int limit)
    {
        (_subItemsLimit, _shownVersion) = (limit, ConditionsVersion);
        var conditions = (limit > 0 ? _conditionsProvider?.GetConditions() : null) ?? [];
        var rows = 0;
        // The limit counts rows, not conditions: with a limit of 2, a hidden stack takes none, and
        // a visible stack and a pet after it fill both.
        for (var i = 0; i < conditions.Count && rows < limit; i++)
        {
            if (conditions[i].StackCondition is { } stack && stack.IsVisible())
                _subItems[rows++].SetupConditions(stack);
            else if (conditions[i].CatchPetCondition is { } pet)
                _subItems[rows++].SetupCatchPet(pet);
        }

        // Tells the list how many rows are in use now, since an earlier listing may have had more.
        _subItems.PreparePrefabsCountIfNeeded(rows);
        _subItemContainer.SetActive(rows > 0);
        return rows;
    }
}
