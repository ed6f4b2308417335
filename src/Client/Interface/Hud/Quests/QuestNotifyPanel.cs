/*
 * Plays a notice about a quest: header, sound and the objectives to announce, the first completed
 * of which is ticked off. Show fills the panel, starts Play and returns the length of the whole
 * sequence. The caller waits that long and then calls Hide, as Play itself only triggers the
 * closing animation.
 */
using System.Collections;
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;

namespace Murvel.Client.Interface;

/// <summary>Tells for a moment how a quest has moved on, in the place of the pinned task.</summary>
public sealed class QuestNotifyPanel : HudPart
{
    [Authored] private UiAnimator _animator;
    [Authored] private Text _title;
    [Authored] private PinnedQuestHudPanelSubjectItem _subjectPrefab;
    [Authored] private SceneObject _subjectsRoot;

    /// <summary>Seconds to read it.</summary>
    [Authored] private float _delayBeforeHide = 1;

    private InstantiableUiList<PinnedQuestHudPanelSubjectItem> _subjects = null!;

    /// <returns>Seconds until it has gone again.</returns>
    public float Show(Quest quest, QuestNotification news)
    {
        Owner.SetActive(true);
        _title.Term = quest.Description.Header;
        Manager.SoundManager.PlaySound(References.QuestSystemDescription.GetNotificationSound(news));
        var pinned = World.BattlepassSystem.PinnedTask.QuestSubject;
        _subjects.Fill(quest.SubjectsToAnnounce(), (line, step) => line.Setup(step, isTracked: step == pinned, rowLimit: 0));

        // Rows out of use stay in the list, so only active ones are considered.
        var done = _subjects.FirstOrDefault(static line => line.Owner.ActiveSelf && line.Subject is { IsComplete: true });
        // With a completion clip of 0.5 seconds and a delay of 1 the notice stays for 1.5, and
        // without a completed objective for 1.
        var stay = (done?.CompleteAnimationLength ?? 0) + _delayBeforeHide;
        // An earlier Play would otherwise trigger its hiding in the middle of the new notice.
        StopAll();
        Run(Play(done, stay));
        // Has to add up to what Play waits for plus the hide clip, or the caller cuts the notice
        // short.
        return _animator.ClipLength("triggerShow") + stay + _animator.ClipLength("triggerHide");
    }

    public void Hide() => Owner.SetActive(false);

    protected override void OnInit()
    {
        _subjects = new(_subjectPrefab, _subjectsRoot, Manager);
        Hide();
    }

    protected override void OnDispose() => _subjects.Dispose();

    private IEnumerator Play(PinnedQuestHudPanelSubjectItem? done, float stay)
    {
        _animator.Stop();
        _animator.SetTrigger("triggerShow");
        yield return Wait.Seconds(_animator.ClipLength("triggerShow"));
        done?.PlayCompleteAnimation();
        yield return Wait.Seconds(stay);
        _animator.SetTrigger("triggerHide");
    }
}
