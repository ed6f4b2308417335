using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Model.Story;
using Murvel.Shared.Data;

namespace Murvel.Client.Story;

/// <summary>Keeps the pinned task on what the player should do next, and has the news of quests shown.</summary>
public sealed class QuestBookController : BattleBehaviour, IBattlePart
{
    /// <summary>What an arrival has changed. Their notices would hold the world still until they have been read.</summary>
    private readonly List<Quest> _early = [];

    /// <summary>
    /// What has just begun to wait for a page of the Log. The tasks there count what has happened after the quests do, so they are looked
    /// at a moment later: one that is done would leave nothing to follow.
    /// </summary>
    private (Quest Quest, QuestSubjectModel Step)? _waitsForPage;

    public QuestBookController(BattleController battle) : base(battle)
    {
        var quests = World.QuestSystem;
        Listen(quests, nameof(quests.OnQuestAdded), OnQuestAdded);
        Listen(quests, nameof(quests.OnQuestCompleted), OnQuestEnded);
        Listen(quests, nameof(quests.OnQuestCanceled), OnQuestEnded);
        Listen(quests, nameof(quests.OnSubjectStarted), OnSubjectStarted);
        Listen(quests, nameof(quests.OnSubjectCompleted), OnSubjectCompleted);
        Listen(quests, nameof(quests.OnQuestChapterCompleted), OnQuestChapterCompleted);
        Listen(quests, nameof(quests.OnQuestNotified), OnQuestNotified);
    }

    private MainUiContainer Hud => Battle.BattleUiController.Container.MainUiController.Container;

    private QuestBookHudWidget QuestWidget => Hud.QuestBookHudWidget;

    private PinnedTaskModel Pinned => World.BattlepassSystem.PinnedTask;

    public void AfterLoadingScreenVanishes()
    {
        _early.ForEach(Announce);
        _early.Clear();
    }

    public void OnFrame()
    {
        if (_waitsForPage is not var (quest, step))
            return;

        _waitsForPage = null;
        if (step.IsActive && !PinTaskTowards(step))
            FollowOn(quest, step);
    }

    private void OnQuestAdded(Quest quest)
    {
        if (quest is { IsActive: true, Description.TrackOnStart: true } && quest.GetCurrentSubject() is { } subject)
            Pin(quest, subject);
    }

    private void OnQuestEnded(Quest quest)
    {
        if (Pinned.Quest != quest)
            return;

        Pinned.Unpin();
        Pinned.SetPinAllowed(false);
    }

    private void OnSubjectStarted(Quest quest, QuestSubjectModel subject)
    {
        if (!subject.IsActive)
            return;

        if (subject.Description.Objective is BattlepassHasLevelObjective)
            _waitsForPage = (quest, subject);
        else
            FollowOn(quest, subject);
    }

    /// <summary>Follows the quest's next step in place of one that is done.</summary>
    private void FollowOn(Quest quest, QuestSubjectModel next)
    {
        if (Pinned.Quest == quest && Pinned.QuestSubject is { IsActive: false })
            Pin(quest, next);
    }

    private void OnSubjectCompleted(Quest quest, QuestSubjectModel subject)
    {
        if (subject.Description.OpenDialogOnComplete)
            Battle.BattleDialogsPresenter.Add(new QuestbookDialogPresenter(Manager, quest));

        QuestWidget.AnimateSubjectComplete(quest, subject);
        if (Pinned.Quest == quest && Pinned.QuestSubject == subject && quest.GetOpenSubject() is { } next)
            Pin(quest, next);
    }

    private void OnQuestChapterCompleted(QuestChapter chapter) =>
        Battle.BattleDialogsPresenter.Add(new QuestBookChapterCompletePresenter(chapter, Hud.CompleteChapterWidget));

    private void OnQuestNotified(Quest quest)
    {
        if (World.QuestSystem.IsQuestHidden(quest))
            quest.Notification = QuestNotification.None;
        else if (Battle.IsPlaying)
            Announce(quest);
        else if (!_early.Contains(quest))
            _early.Add(quest);
    }

    private void Announce(Quest quest)
    {
        if (quest.CheckQuestNotifyHud())
            Battle.BattleDialogsPresenter.Add(new QuestNotifyPresenter(quest, QuestWidget));
    }

    /// <summary>A story level is reached by its tasks, so they are what to point at.</summary>
    /// <returns>Whether the level has open tasks.</returns>
    private bool PinTaskTowards(QuestSubjectModel step)
    {
        if (step.PredictIsComplete())
            return false;

        Pinned.SetPinAllowed(true);
        var open = World.BattlepassSystem.BattlepassStory.BattlepassModel.AllTasks.Where(static task => !task.IsCompleted);
        if (open.MinBy(static task => task.Order) is not { } next)
            return false;

        Pinned.Pin(next);
        return true;
    }

    private void Pin(Quest quest, QuestSubjectModel subject)
    {
        Pinned.SetPinAllowed(true);
        Pinned.Pin(quest, subject);
    }
}
