/*
 * Shows an objective with its counter, or a plain text without one. AnimateHide starts the fade
 * and notes the time, and OnUpdate frees the row 1.5 seconds later. Both ways of filling the row
 * go through Show, which cancels a fade that is running.
 */
using Murvel.Model.Story;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>One objective of the tracked quest, or the way back to who gave it.</summary>
public sealed class QuestsSidePanelRowController : HudPart, IInstantiableUiElement
{
    /// <summary>Seconds.</summary>
    private const double HideTime = 1.5;

    [Authored] private Text _description;
    [Authored] private Text _counter;
    [Authored] private UiAnimator _animator;

    private double? _hideStartTs;

    /// <summary>None while the row is free.</summary>
    [NotAuthored]
    public QuestSubjectModel? Subject { get; private set; }

    /// <summary>
    /// Without a start time the comparison with null is false. A fade begun at 10 lasts until just
    /// before 11.5.
    /// </summary>
    public bool IsHiding() => Now - _hideStartTs < HideTime;

    public void AnimateHide()
    {
        if (IsHiding())
            return;
        _hideStartTs = Now;
        _animator.SetTrigger("hiding");
    }

    public void UpdateView(QuestSubjectModel? subject)
    {
        Subject = subject;
        Show(subject?.GenerateDescription());
        _counter.Owner.SetActive(subject?.IsAmount() == true);
        if (subject is not null)
            _counter.SetLocalizedText("ui_slash_counter".ToLocalized(subject.GetCurrentAmount(), subject.GetRequiredAmount()));
    }

    public void SetupCheckbox(string text)
    {
        Show(text);
        _counter.Owner.SetActive(false);
    }

    protected override void OnUpdate()
    {
        // Runs once per fade, since UpdateView clears the start time by way of Show.
        if (IsInited && _hideStartTs is not null && !IsHiding())
            UpdateView(null);
    }

    private void Show(string? text)
    {
        // Read before SetActive, so that "show" plays only for a row that was off.
        var appears = !Owner.ActiveSelf;
        _hideStartTs = null;
        Owner.SetActive(text is not null);
        if (text is null)
            return;
        // Back to the start of the fade, as a reused row may have been left at its end.
        _animator.Sample("hiding", 0);
        if (appears)
            _animator.SetTrigger("show");
        _description.SetLocalizedText(text);
    }
}
