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

    private readonly Subscriptions _questEvents = new();

    private InstantiableUiList<PinnedQuestHudPanelSubjectItem> _subjects = null!;

    /// <returns>Seconds until it has gone again.</returns>
    public float Show(Quest quest)
    {
        Owner.SetActive(true);
        _title.Term = quest.Description.Header;
        var isNew = _known.Add(quest) && !quest.HasBegun;
        _status.Term = isNew ? "ui_hud_quest_new" : "ui_hud_quest_updated";
        Manager.SoundManager.PlaySound(References.QuestSystemDescription.GetNotificationSound(quest.Notification));
        _subjects.Fill(
            quest.SubjectsToAnnounce().Where(subject => !isNew || !subject.IsComplete),
            static (line, step) => line.Setup(step, isTracked: !step.IsComplete, rowLimit: 0));

        // What is taken out of a crate meanwhile is ticked as well.
        _questEvents.End();
        _questEvents.Add(quest, nameof(Quest.OnUpdated), (Quest _) => { TickOff(); });
        var stay = _animator.ClipLength("triggerShow") + TickOff() + _delayBeforeHide;
        StopAll();
        Run(Play(stay));
        return stay + _animator.ClipLength("triggerHide");
    }

    public void Hide()
    {
        _questEvents.End();
        Owner.SetActive(false);
    }

    protected override void OnInit()
    {
        _subjects = new(_subjectPrefab, _subjectsRoot, Manager);
        _known.UnionWith(World.QuestSystem.GetActiveQuests());
        Hide();
    }

    protected override void OnDispose()
    {
        _questEvents.End();
        _subjects.Dispose();
        _known.Clear();
    }

    /// <returns>Seconds that it takes.</returns>
    private float TickOff()
    {
        var length = 0f;
        foreach (var line in _subjects)
        {
            if (!line.Owner.ActiveSelf || line.IsTicked)
                continue;
            line.UpdateProgress();
            if (line.Subject is { IsComplete: true })
                length = line.PlayCompleteAnimation();
        }

        return length;
    }

    private IEnumerator Play(float stay)
    {
        _animator.Stop();
        _animator.SetTrigger("triggerShow");
        yield return Wait.Seconds(stay);
        _animator.SetTrigger("triggerHide");
    }
}
