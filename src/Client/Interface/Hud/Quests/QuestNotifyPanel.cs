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
        var steps = quest.SubjectsToAnnounce().Where(subject => !isNew || !subject.IsComplete).ToList();
        List(steps);

        // What is taken out of a crate meanwhile is ticked as well.
        _questEvents.End();
        _questEvents.Add(quest, nameof(Quest.OnUpdated), (Quest _) => List(steps));
        var done = _subjects.FirstOrDefault(static line => line.Owner.ActiveSelf && line.Subject is { IsComplete: true });
        var stay = _animator.ClipLength("triggerShow") + (done?.PlayCompleteAnimation() ?? 0) + _delayBeforeHide;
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

    private void List(List<QuestSubjectModel> steps) =>
        _subjects.Fill(steps, static (line, step) => line.Setup(step, isTracked: !step.IsComplete, rowLimit: 0));

    private IEnumerator Play(float stay)
    {
        _animator.Stop();
        _animator.SetTrigger("triggerShow");
        yield return Wait.Seconds(stay);
        _animator.SetTrigger("triggerHide");
    }
}
