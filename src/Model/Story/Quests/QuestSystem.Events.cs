/*
 * Turns what happens to a single quest into the quest system's own events, bookkeeping and
 * analytics. AddQuest calls Listen for a quest that is active or can still pay out, and from then
 * on the quest's events run the handlers here. A completion may lead straight to the payout, which
 * takes the quest out of _activeQuests, records finished chapters and starts the quests that
 * follow. A cancellation takes it out too, but without starting its followers.
 */
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Story;

public sealed partial class QuestSystem
{
    /// <summary>A quest was added, completed, canceled or paid out.</summary>
    public event Action? OnChange;

    public event Action<Quest>? OnQuestAdded;

    /// <summary>A quest that pays itself out has raised <see cref="OnQuestRewardCollected"/> before.</summary>
    public event Action<Quest>? OnQuestCompleted;

    public event Action<Quest>? OnQuestRewardCollected;

    /// <summary>Also for a quest that expires or whose subject fails.</summary>
    public event Action<Quest>? OnQuestCanceled;

    public event Action<Quest>? OnQuestTracked;

    public event Action<Quest>? OnQuestNoted;

    public event Action<Quest>? OnQuestNotified;

    public event Action<Quest, QuestSubjectModel>? OnSubjectStarted;

    public event Action<Quest, QuestSubjectModel>? OnSubjectCompleted;

    /// <summary>Not for one that fails with its quest; <see cref="OnQuestCanceled"/> tells of that.</summary>
    public event Action<Quest, QuestSubjectModel>? OnSubjectCanceled;

    /// <summary>Follows each start, completion and cancellation of a subject.</summary>
    public event Action<Quest, QuestSubjectModel>? OnSubjectUpdated;

    public event Action<QuestChapter>? OnQuestChapterCompleted;

    /// <summary>
    /// Call it once for a quest object: a second call would attach the handlers again and run them
    /// twice for one event.
    /// </summary>
    private void Listen(Quest quest)
    {
        quest.OnCompleted += QuestCompleted;
        quest.OnRewardsCollected += QuestRewardsCollected;
        quest.OnCanceled += QuestCanceled;
        quest.OnSubjectStarted += SubjectStarted;
        quest.OnSubjectCompleted += SubjectCompleted;
        quest.OnSubjectCanceled += SubjectCanceled;
        quest.OnTracked += _ => OnQuestTracked?.Invoke(quest);
        quest.OnNoted += _ => OnQuestNoted?.Invoke(quest);
        quest.OnNotified += _ => OnQuestNotified?.Invoke(quest);
    }

    private void QuestCompleted(Quest quest)
    {
        quest.UnSubscribe(_world.WorldEventBus);
        Report("completed", quest);
        if (quest.Description.AwardWhenCompleted)
            quest.AwardOnFinish();
        OnChange?.Invoke();
        OnQuestCompleted?.Invoke(quest);
    }

    private void QuestRewardsCollected(Quest quest)
    {
        quest.SetTracked(false);
        // The quest stays in _quests, so HasQuest remains true and a quest that names itself as
        // its next one isn't started again.
        _activeQuests.Remove(quest.Id);
        foreach (var chapter in RecordCompletedChapters())
            OnQuestChapterCompleted?.Invoke(chapter);
        OnQuestRewardCollected?.Invoke(quest);
        OnChange?.Invoke();
        // A quest without a requirement passes, since null != false is true; only a check that
        // returns false holds it back. Ids without a design are skipped, and a quest that the
        // player already has is left as it is.
        foreach (string id in quest.Description.NextQuestIds)
        {
            if (Description.Quests.TryGetValue(id, out var next) && next.Requirement?.Check(_world.Player, _world) != false)
                TryCreateAndAddQuest(id, replaceExisting: false);
        }
        Report("rewards_collected", quest);
    }

    /// <summary>
    /// Changes _activeQuests, so quests mustn't be canceled while that dictionary is being
    /// enumerated; Update gathers them in _expired first, and other callers loop over a copied
    /// list.
    /// </summary>
    private void QuestCanceled(Quest quest)
    {
        // A player's note goes together with its data. Any other canceled quest stays in _quests,
        // so TryCreateAndAddQuest won't start it again unless it is told to replace.
        if (quest.Description.Category == QuestCategory.PlayerNote)
            RemoveQuestWithData(quest.Id);
        else
            _activeQuests.Remove(quest.Id);
        quest.UnSubscribe(_world.WorldEventBus);
        // Once these are detached, subjects that complete or are canceled later no longer reach
        // this system's events or reports.
        quest.OnCompleted -= QuestCompleted;
        quest.OnSubjectCompleted -= SubjectCompleted;
        quest.OnSubjectCanceled -= SubjectCanceled;
        if (quest.Description.ResetLocationWhenCanceled && quest.BoundLocationId is { Length: > 0 } locationId)
            _world.GlobalMap.RemoveGlobalMapLocation(locationId);
        // The notification must be Expired by now, as it alone tells an expiry from a cancellation
        // in the report.
        Report(quest.Notification == QuestNotification.Expired ? "expired" : "canceled", quest);
        OnQuestCanceled?.Invoke(quest);
        OnChange?.Invoke();
    }

    private void SubjectStarted(Quest quest, QuestSubjectModel subject)
    {
        OnSubjectStarted?.Invoke(quest, subject);
        OnSubjectUpdated?.Invoke(quest, subject);
    }

    private void SubjectCompleted(Quest quest, QuestSubjectModel subject)
    {
        OnSubjectCompleted?.Invoke(quest, subject);
        OnSubjectUpdated?.Invoke(quest, subject);
        // Comes after the events above, so a subject that this call starts is announced after the
        // one that has just completed.
        quest.Subscribe(_world.WorldEventBus);
        Report("subject_completed", quest, subject);
    }

    private void SubjectCanceled(Quest quest, QuestSubjectModel subject)
    {
        OnSubjectCanceled?.Invoke(quest, subject);
        OnSubjectUpdated?.Invoke(quest, subject);
        Report("subject_canceled", quest, subject);
    }

    /// <summary>Returns the chapters that weren't recorded as complete before.</summary>
    private List<QuestChapter> RecordCompletedChapters()
    {
        // FindAll builds a separate list, so recording the ids doesn't alter the result. If
        // chapters A and B are complete and A is recorded, this returns B, and a second call
        // returns none. Init ignores the result, so chapters already complete on loading raise no
        // event.
        var chapters = Chapters.GetCompleteChapters().FindAll(chapter => !_data.CompletedChapters.Contains(chapter.Description.Id));
        _data.CompletedChapters.AddRange(chapters.Select(chapter => chapter.Description.Id));
        return chapters;
    }

    private void Report(string action, Quest quest) => _world.Providers.Analytics.SendQuest(action, quest.Id, string.Empty, 0);

    /// <summary>
    /// Sends the subject's position in quest.Subjects as the last argument, where a report on the
    /// whole quest sends 0.
    /// </summary>
    private void Report(string action, Quest quest, QuestSubjectModel subject) =>
        _world.Providers.Analytics.SendQuest(action, quest.Id, subject.Description.Id, quest.Subjects.IndexOf(subject));
}
