/*
 * Shows the pinned task of a pass, or else the open objectives of the pinned quest, with the
 * number of waiting rewards. Most events only set _isStale, and OnLateUpdate then redraws once for
 * them all through UpdateCurrentPinnedTaskVisual. That redraw waits while the panel is away or a
 * finished objective is being ticked off. SetVisible and AnimateAppear redraw at once instead.
 * Events of the shown task or quest itself skip the flag and only refresh the rows in use through
 * UpdateProgress.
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

/// <summary>What the player is to do next: the objectives of the pinned quest, or a task of a pass. A click opens their book.</summary>
public sealed class PinnedQuestPanel : HudPart
{
    private readonly Subscriptions _taskEvents = new();

    [Authored] private Button _button;
    [Authored] private UiAnimator _animator;
    [Authored] private Text _title;
    [Authored] private Image _icon;

    /// <summary>Shown while nothing is pinned.</summary>
    [Authored] private Text _widget;
    [Authored] private Sprite _questBookIcon;
    [Authored] private SceneObject _notifyRoot;
    [Authored] private Text _notifyCount;

    /// <summary>Beside the number while the Ship's Log has a share in it.</summary>
    [Authored] private SceneObject _logKey;
    [Authored] private SceneObject _subjectsPanel;
    [Authored] private PinnedQuestHudPanelSubjectItem _subjectPrefab;

    /// <summary>Objectives and their requirements together.</summary>
    [Authored] private int _maxVisibleLines = 6;

    private InstantiableUiList<PinnedQuestHudPanelSubjectItem> _questSubjects = null!;
    private Quest? _currentQuest;
    private Routine? _completion;
    /// <summary>
    /// Set from AnimateDisappear until AnimateAppear or SetVisible. Meanwhile OnLateUpdate leaves
    /// the old contents alone, and _isStale keeps the change for later.
    /// </summary>
    private bool _isAway;
    private bool _isStale;

    private BattlepassModel Story => World.BattlepassSystem.BattlepassStory.BattlepassModel;

    private PinnedTaskModel Pinned => World.BattlepassSystem.PinnedTask;

    /// <summary>
    /// Ends an unfinished hide or show by sampling the show clip past its end, so that the panel is
    /// not left halfway through one. It also clears _isAway, as a notice that was cut short never
    /// gets to AnimateAppear.
    /// </summary>
    public void SetVisible(bool active)
    {
        Owner.SetActive(active);
        _isAway = false;
        _animator.Stop();
        _animator.Sample("triggerShow", float.MaxValue);
        if (active)
            UpdateCurrentPinnedTaskVisual();
    }

    /// <returns>Seconds that it takes.</returns>
    public float AnimateDisappear()
    {
        // A stopped tick-off no longer reaches its MarkStale. Nothing is lost by that, because
        // AnimateAppear redraws in any case.
        _completion?.Stop();
        _isAway = true;
        _animator.SetTrigger("triggerHide");
        return _animator.ClipLength("triggerHide");
    }

    /// <returns>Seconds that it takes.</returns>
    public float AnimateAppear()
    {
        _isAway = false;
        // Redrawn before the trigger, so that the panel comes in with its new contents.
        UpdateCurrentPinnedTaskVisual();
        _animator.SetTrigger("triggerShow");
        return _animator.ClipLength("triggerShow");
    }

    /// <summary>Ticks the objective off before the panel moves on.</summary>
    public void AnimateSubjectComplete(Quest quest, QuestSubjectModel subject)
    {
        // Only a visible row of the shown quest can be ticked off. Rows out of use stay in the
        // list, hence the check for ActiveInTree.
        if (quest != _currentQuest
            || _questSubjects.FirstOrDefault(line => line.Owner.ActiveInTree && line.Subject == subject) is not { } done)
            return;
        // With two objectives done in quick succession, the wait starts anew, so the first one's
        // redraw cannot cut into the second one's animation.
        _completion?.Stop();
        _completion = Run(TickOff(done));
    }

    protected override void OnInit()
    {
        _questSubjects = new(_subjectPrefab, _subjectsPanel, Manager);
        var quests = World.QuestSystem;
        Listen(_button, nameof(Button.Clicked), Manager.OpenPinnedTask);
        Listen(Pinned, nameof(Pinned.OnPinnedTaskChanged), MarkStale);
        Listen(quests, nameof(quests.OnChange), MarkStale);
        Listen(quests, nameof(quests.OnQuestRewardCollected), (Quest _) => MarkStale());
        Listen(World.BattlepassSystem, nameof(BattlepassSystem.OnTaskCompleted), (BattlepassTaskModel _) => MarkStale());
        Listen(Story, nameof(BattlepassModel.OnChanged), MarkStale);
        Listen(typeof(Translator), nameof(Translator.OnLocalize), MarkStale);
        Listen(Manager.GamepadManager, nameof(GamepadManager.OnGamepadChanged), MarkStale);
        Owner.SetActive(false);
    }

    protected override void OnDispose()
    {
        _taskEvents.End();
        _questSubjects.Dispose();
    }

    protected override void OnLateUpdate()
    {
        // The last condition also holds for null, so only a tick-off that is still running delays
        // the redraw.
        if (IsInited && _isStale && !_isAway && _completion is not { IsDone: false })
            UpdateCurrentPinnedTaskVisual();
    }

    private void MarkStale() => _isStale = true;

    private IEnumerator TickOff(PinnedQuestHudPanelSubjectItem line)
    {
        line.PlayCompleteAnimation();
        // Until the clip is over the row has to keep the completed objective, which a redraw would
        // drop.
        yield return Wait.Seconds(line.CompleteAnimationLength);
        MarkStale();
    }

    private void UpdateCurrentPinnedTaskVisual()
    {
        var (task, quest) = (Pinned.Task, Pinned.Quest);
        (_isStale, _currentQuest) = (false, quest);
        // Ended before anything is added: otherwise each redraw would add the handlers once more,
        // and a quest no longer pinned would go on refreshing the rows.
        _taskEvents.End();
        _taskEvents.Add(task, nameof(BattlepassTaskModel.OnChanged), UpdateProgress);
        _taskEvents.Add(quest, nameof(Quest.OnUpdated), (Quest _) => UpdateProgress());

        var pass = task?.Battlepass.Description.View;
        _title.Term = pass?.Name ?? quest?.Description.Header ?? "";
        _icon.Sprite = SpriteOf(pass?.PanelButtonIcon) ?? _questBookIcon;
        _icon.Owner.SetActive(task is not null || quest is not null);
        _title.Owner.SetActive(_icon.Owner.ActiveSelf);
        _widget.Owner.SetActive(!_icon.Owner.ActiveSelf);
        // A task goes before a quest. Either method returns how many rows it has filled, and with
        // neither pinned that is 0.
        var lines = task is not null ? SetupTask(task) : quest is not null ? SetupSubjects(quest) : 0;
        _questSubjects.PreparePrefabsCountIfNeeded(lines);

        var rewards = World.CountWaitingRewards();
        _notifyRoot.SetActive(rewards > 0);
        _notifyCount.ShowNumber(rewards);
        // A gamepad has the same button for both.
        _logKey.SetActive(Story.GetNotifyCount() > 0 && Manager.GamepadManager.GamepadType == GamepadType.Keyboard);
    }

    private int SetupTask(BattlepassTaskModel task)
    {
        _questSubjects[0].Setup(task, World.BattlepassSystem.TaskSystem.TaskHandlers.GetValueOrDefault(task), _maxVisibleLines - 1);
        return 1;
    }

    /// <summary>The pinned objective comes first, and only it shows its requirements.</summary>
    private int SetupSubjects(Quest quest)
    {
        var group = quest.GetCurrentGroup();
        var open = quest.Subjects.Where(subject => !subject.IsComplete && subject.Description.Group <= group);
        var (budget, lines) = (_maxVisibleLines, 0);
        // False sorts before true, so the pinned objective comes first, and the others keep the
        // quest's order because the sort is stable. TakeWhile looks at the budget anew before each
        // row, after the loop has lowered it.
        foreach (var subject in open.OrderBy(subject => subject != Pinned.QuestSubject).TakeWhile(_ => budget > 0))
        {
            var isPinned = subject == Pinned.QuestSubject;
            // Setup returns the lines that the requirements take. With 6 lines and a pinned
            // objective with 3 requirements, the budget falls by 4 to 2, two more objectives bring
            // it to 0, and 3 rows are filled.
            budget -= 1 + _questSubjects[lines++].Setup(subject, isPinned, isPinned ? budget - 1 : 0);
        }
        return lines;
    }

    /// <summary>
    /// Leaves the choice and order of the rows as they are; those change only with a full redraw.
    /// </summary>
    private void UpdateProgress()
    {
        foreach (var line in _questSubjects)
        {
            if (line.Owner.ActiveSelf)
                line.UpdateProgress();
        }
    }
}
