using System.Collections;
using Murvel.Model.Core;
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Tells for a moment how a quest has moved on, in the place of the pinned task.</summary>
public sealed class QuestNotifyPanel : HudPart
{
    [Authored] private UiAnimator _animator;
    [Authored] private Text _title;
    [Authored] private Text _status;
    [Authored] private PinnedQuestHudPanelSubjectItem _subjectPrefab;
    [Authored] private SceneObject _subjectsRoot;

    /// <summary>Seconds to read it.</summary>
    [Authored] private float _delayBeforeHide = 1;

    /// <summary>What a quest outside of it asks for may have been done already, which is no news.</summary>
    private readonly HashSet<Quest> _known = [];

    private InstantiableUiList<PinnedQuestHudPanelSubjectItem> _subjects = null!;

    /// <returns>Seconds until it has gone again.</returns>
    public float Show(Quest quest)
    {
        Owner.SetActive(true);
        _title.Term = quest.Description.Header;
        var isNew = _known.Add(quest);
        _status.Term = isNew ? "ui_hud_quest_new" : "ui_hud_quest_updated";
        Manager.SoundManager.PlaySound(References.QuestSystemDescription.GetNotificationSound(quest.Notification));
        _subjects.Fill(quest.SubjectsToAnnounce().Where(subject => !isNew || !subject.IsComplete),
            static (line, subject) => line.Setup(subject, isTracked: !subject.IsComplete, rowLimit: 0));
        var done = _subjects.FirstOrDefault(static line => line.Owner.ActiveSelf && line.Subject is { IsComplete: true });
        var stay = _animator.ClipLength("triggerShow") + (done?.PlayCompleteAnimation() ?? 0) + _delayBeforeHide;
        StopAll();
        Run(Play(stay));
        return stay + _animator.ClipLength("triggerHide");
    }

    public void Hide() => Owner.SetActive(false);

    protected override void OnInit()
    {
        _subjects = new(_subjectPrefab, _subjectsRoot, Manager);
        _known.UnionWith(World.QuestSystem.GetActiveQuests());
        Hide();
    }

    protected override void OnDispose()
    {
        _subjects.Dispose();
        _known.Clear();
    }

    private IEnumerator Play(float stay)
    {
        _animator.Stop();
        _animator.SetTrigger("triggerShow");
        yield return Wait.Seconds(stay);
        _animator.SetTrigger("triggerHide");
    }
}
