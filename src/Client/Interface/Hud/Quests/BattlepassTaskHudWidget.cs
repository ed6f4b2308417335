/*
 * Shows either the pinned battle pass task or the pinned quest step, with its progress. ShowPinned
 * copies the pin into fields and subscribes to its progress, and UpdateVisual redraws from those
 * fields. When the pin changes after the shown one was finished, AnimateComplete first plays the
 * old line out and then calls ShowPinned; otherwise the new one appears at once. Hiding through
 * SetVisible drops the progress subscriptions until the widget is shown again.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The pinned task or step in one line, for builder mode, which has no room for the whole panel. A click opens its book.</summary>
public sealed class BattlepassTaskHudWidget : HudPart
{
    private const string Complete = "complete";
    private const string NextQuest = "next_quest";

    /// <summary>The next text is put in after this part of its clip, while the line can't be seen.</summary>
    private const float NextQuestShare = 1 / 3.5f;

    /// <summary>
    /// Replaced with each pin, unlike the subscriptions made through Listen in OnInit.
    /// </summary>
    private readonly Subscriptions _pinEvents = new();

    [Authored] private Button _button;
    [Authored] private NotifyIconController _notify;
    [Authored] private UiAnimator _animator;
    [Authored] private SceneObject _pinnedTaskRoot;
    [Authored] private SceneObject _pinnedTaskRootBg;
    [Authored] private Text _name;
    [Authored] private Text _amount;
    [Authored] private Image _sigilIcon;
    [Authored] private Sprite _questBookIcon;

    private BattlepassTaskModel? _currentTask;
    private QuestSubjectModel? _currentQuestSubject;
    private Routine? _completion;

    private PinnedTaskModel Pinned => World.BattlepassSystem.PinnedTask;

    public void SetVisible(bool active)
    {
        if (active == Owner.ActiveSelf)
            return;
        _completion?.Stop();
        _pinEvents.End();
        // A stopped animation could leave the line midway, so the clip is sampled beyond its end
        // to reach its last pose.
        _animator.Sample(NextQuest, float.MaxValue);
        Owner.SetActive(active);
        if (active)
            ShowPinned();
    }

    protected override void OnInit()
    {
        Listen(_button, nameof(Button.Clicked), Manager.OpenPinnedTask);
        Listen(Pinned, nameof(Pinned.OnPinnedTaskChanged), OnPinnedTaskChanged);
        Listen(typeof(Translator), nameof(Translator.OnLocalize), UpdateVisual);
    }

    protected override void OnDispose() => _pinEvents.End();

    private void OnPinnedTaskChanged()
    {
        // Changes during the animation need no queue, as its last step reads the pin anew; a
        // widget hidden by SetVisible does so when shown.
        if (!Owner.ActiveInTree || _completion is { IsDone: false })
            return;
        // The fields still hold the previous pin here, so this asks whether what was on screen is
        // finished.
        if (_currentTask is { IsCompleted: true } || _currentQuestSubject is { IsComplete: true })
            _completion = Run(AnimateComplete());
        else
            ShowPinned();
    }

    private IEnumerator AnimateComplete()
    {
        UpdateVisual();
        _animator.Play(Complete);
        yield return Wait.Seconds(_animator.ClipLength(Complete));
        _animator.Play(NextQuest);
        // With a clip of 3.5 seconds the text changes after 1 second.
        yield return Wait.Seconds(_animator.ClipLength(NextQuest) * NextQuestShare);
        ShowPinned();
    }

    private void ShowPinned()
    {
        (_currentTask, _currentQuestSubject) = (Pinned.Task, Pinned.QuestSubject);
        _pinEvents.End();
        _pinEvents.Add(_currentTask, nameof(BattlepassTaskModel.OnChanged), UpdateVisual);
        _pinEvents.Add(Pinned.Quest, nameof(Quest.OnUpdated), (Quest _) => UpdateVisual());
        UpdateVisual();
    }

    private void UpdateVisual()
    {
        // A quest step goes before a task, so the task counts only when there is no step.
        var (task, step) = (_currentQuestSubject is null ? _currentTask : null, _currentQuestSubject);
        _notify.SetCount(World.CountWaitingRewards());
        _sigilIcon.Sprite = SpriteOf(task?.Battlepass.Description.View.PanelButtonIcon) ?? _questBookIcon;
        var isShown = task is not null || step is not null;
        _pinnedTaskRoot.SetActive(isShown);
        _pinnedTaskRootBg.SetActive(isShown);
        _name.SetLocalizedText(step?.GenerateDescription() ?? task?.Description.GenerateDescription(World) ?? "");
        // A task shows its amount in every case; a step may have none, and then the fraction is
        // hidden and left unset.
        _amount.Owner.SetActive(step?.IsAmount() ?? true);
        if (task is not null)
            _amount.ShowFraction(task.ProgressAmount, task.Description.Amount);
        else if (step is not null && step.IsAmount())
            _amount.ShowFraction(step.GetCurrentAmount(), step.GetRequiredAmount());
    }
}
