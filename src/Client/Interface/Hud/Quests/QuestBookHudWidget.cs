using System.Collections;
using Murvel.Model.Core;
using Murvel.Model.Story;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Shared.Data;

namespace Murvel.Client.Interface;

/// <summary>The pinned task on the HUD. When a quest moves on, the panel makes way for a notice of that, and then returns.</summary>
public sealed class QuestBookHudWidget : BattleHudPart
{
    [Authored] private PinnedQuestPanel _pinnedQuestPanel;
    [Authored] private QuestNotifyPanel _questNotifyPanel;

    private Routine? _questNotifyRoutine;
    private bool _active;
    private bool _hiddenByInvasion;

    /// <summary>Whether the quests can be opened there.</summary>
    public bool IsShown => _active;

    public void SetVisible(bool active)
    {
        active &= !_hiddenByInvasion;
        if (!IsInited || active == _active)
            return;
        _active = active;
        StopQuestNotify();
        _pinnedQuestPanel.SetVisible(active);
    }

    /// <summary>While the result of a raid is shown; it counts from the next <see cref="SetVisible"/> on.</summary>
    public void SetHiddenByInvasion(bool hidden) => _hiddenByInvasion = hidden;

    public bool CheckQuestNotifyPlaying() => _active && _questNotifyRoutine is { IsDone: false };

    public bool CheckCanNotifyQuestUpdate(Quest quest) => _active && !Player.Invasion.IsUnderAttack && quest.CheckQuestNotifyHud();

    public void AnimateQuestUpdate(Quest quest)
    {
        StopQuestNotify();
        // It counts as announced before the panel comes in, which asks for its sound.
        _questNotifyRoutine = Run(PlayNotice(quest, quest.Notification));
    }

    public void AnimateSubjectComplete(Quest quest, QuestSubjectModel subject) => _pinnedQuestPanel.AnimateSubjectComplete(quest, subject);

    public void StopQuestNotify()
    {
        _questNotifyRoutine?.Stop();
        _questNotifyPanel.Hide();
    }

    protected override void OnInit()
    {
        _pinnedQuestPanel.Init(Manager);
        _questNotifyPanel.Init(Manager);
    }

    protected override void OnDispose()
    {
        _active = false;
        _pinnedQuestPanel.Dispose();
        _questNotifyPanel.Dispose();
    }

    private IEnumerator PlayNotice(Quest quest, QuestNotification news)
    {
        yield return Wait.Seconds(_pinnedQuestPanel.AnimateDisappear());
        yield return Wait.Seconds(_questNotifyPanel.Show(quest, news));
        _questNotifyPanel.Hide();
        yield return Wait.Seconds(_pinnedQuestPanel.AnimateAppear());
    }
}
