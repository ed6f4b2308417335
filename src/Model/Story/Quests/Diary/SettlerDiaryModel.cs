/*
 * Runs the diary's life cycle in response to quest, location and shop events and to Update, with
 * progress kept in _data. Collecting the start quest's rewards starts the diary's quests,
 * collecting the show quest's rewards sets StartTs, and a completed quest may advance
 * CompletedChapter. Update has to be called regularly, because the end of the timer is noticed
 * only there and at the first location entry. The reward methods of the class read
 * CompletedChapter and CompletedBeforeTimer to decide what can be collected.
 */
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Model.Shop;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Story;

/// <summary>
/// A run of chapters against a timer. One quest starts it unseen, another shows it and starts the timer; when the time is up,
/// it cancels what is left of its quests. Without chapters it never starts.
/// </summary>
public sealed partial class SettlerDiaryModel
{
    private readonly SettlerDiaryData _data;
    private readonly World _world;

    public SettlerDiaryModel(SettlerDiaryData data, World world)
    {
        _data = data;
        _world = world;
        TutorialModel = new SettlerDiaryTutorialModel(world);
        Description = world.References.SettlerDiaryCommon;
        // LastChapterNumber takes the last element, so this order matters.
        Chapters = [.. world.References.SettlerDiaryChapters.Values.OrderBy(chapter => chapter.Number)];
        world.QuestSystem.OnQuestCompleted += OnQuestCompleted;
        world.QuestSystem.OnQuestRewardCollected += OnQuestRewardCollected;
        world.WorldEventBus.OnEnterLocation += TryCompleteChaptersOrFinishOnInit;
    }

    public event Action? OnActiveChanged;

    public event Action? OnVisibleChanged;

    public event Action? OnChapterCompleted;

    public event Action? OnFinished;

    public SettlerDiaryCommonDescription Description { get; }

    public IReadOnlyList<SettlerDiaryChapterDescription> Chapters { get; }

    public SettlerDiaryTutorialModel TutorialModel { get; }

    public int LastChapterNumber => Chapters.Count > 0 ? Chapters[^1].Number : 0;

    public int CompletedChapter => _data.CompletedChapter;

    public bool CompletedBeforeTimer => _data.CompletedBeforeTimer;

    public bool IsFinished => _data.IsFinished;

    public bool IsRewardsInitialScrollShown => _data.IsRewardsInitialScrollShown;

    public bool IsLastBuyPremiumShown => _data.IsLastBuyPremiumShown;

    /// <summary>Started, and something is left to collect, if only on a premium line that is still locked.</summary>
    public bool IsActive => IsRunning && (HasRewardsAhead(isPremium: false) || HasRewardsAhead(isPremium: true));

    public bool IsVisible => IsActive && _data.IsVisible;

    /// <summary>The player can read it: while it runs, and after that for as long as something earned is left to collect.</summary>
    public bool IsOpen => IsVisible || (IsFinished && HasRewardsToCollect(checkInventorySpace: false));

    public bool IsFreeCompleted => IsRunning && !HasRewardsAhead(isPremium: false);

    private bool IsRunning => _data.IsActive && !IsFinished;

    private QuestSystem QuestSystem => _world.QuestSystem;

    /// <summary>Whole seconds.</summary>
    public int GetRemainingTime() => (int)Math.Max(0, _data.StartTs + Description.TimeToComplete - _world.TsNow.Now);

    /// <summary>The quest that would show the diary is over.</summary>
    public bool CanNeverSetVisible() => IsActive && !IsVisible && QuestSystem.IsRewardCollected(Description.ShowTriggerQuestId);

    /// <summary>The chapter that is being played.</summary>
    public SettlerDiaryChapterDescription? GetCurrentActiveChapter() => FindChapter(CompletedChapter + 1);

    /// <summary>The chapter whose quests the quest book shows.</summary>
    public SettlerDiaryChapterDescription? GetVisibleChapter() => IsVisible ? GetCurrentChapter() : null;

    /// <summary>
    /// The argument is compared with chapter numbers, which count from 1. With 2 collected and 4
    /// completed, chapters 1 and 2 are Collected, 3 and 4 Completed, 5 Active and 6 Locked.
    /// </summary>
    public SettlerDiaryChapterStatus GetChapterStatus(int chapterIndex) =>
        chapterIndex <= CollectedChapter ? SettlerDiaryChapterStatus.Collected
        : chapterIndex <= CompletedChapter ? SettlerDiaryChapterStatus.Completed
        : chapterIndex == CompletedChapter + 1 ? SettlerDiaryChapterStatus.Active
        : SettlerDiaryChapterStatus.Locked;

    public int GetChapterCompletedQuestsCount(SettlerDiaryChapterDescription chapter) => chapter.QuestIds.Count(QuestSystem.IsComplete);

    /// <summary>
    /// True for a chapter without quests, which therefore completes without any action by the
    /// player.
    /// </summary>
    public bool CheckChapterComplete(SettlerDiaryChapterDescription chapter) => chapter.QuestIds.All(QuestSystem.IsComplete);

    /// <summary>
    /// OfType drops the nulls of quests that the quest system doesn't have, so the list can be
    /// shorter than QuestsCount.
    /// </summary>
    public List<Quest> GetChapterQuests(SettlerDiaryChapterDescription chapter) =>
        [.. chapter.QuestIds.Select(QuestSystem.GetQuest).OfType<Quest>()];

    public int GetNotifyCounter() => IsVisible
        ? QuestSystem.GetActiveQuests().Count(quest => quest.Description.Category == QuestCategory.Diary && quest.IsCountedAsNew())
        : 0;

    public void SetIsRewardsInitialScrollShown() => _data.IsRewardsInitialScrollShown = true;

    public void SetIsLastBuyPremiumShown() => _data.IsLastBuyPremiumShown = true;

    public void Update()
    {
        TryFinishSettlersDiary();
        TryCollectInitialReward();
    }

    private SettlerDiaryChapterDescription? FindChapter(int number) => Chapters.FirstOrDefault(chapter => chapter.Number == number);

    private void OnQuestRewardCollected(Quest quest)
    {
        // Both checks run, start before show, so one quest can serve as both triggers.
        if (quest.Id == Description.StartTriggerQuestId)
            TryStartDiary();
        if (quest.Id == Description.ShowTriggerQuestId)
            TryEnableVisibility();
    }

    private void OnQuestCompleted(Quest quest)
    {
        // Quests of later chapters are passed over here; TryCompleteChapters finds them done when
        // their chapter comes up.
        if (IsActive && GetCurrentActiveChapter()?.HasQuest(quest.Id) == true)
            TryCompleteChapters();
    }

    /// <summary>Runs at the first entry into a location, when the saved quests have been loaded.</summary>
    private void TryCompleteChaptersOrFinishOnInit(LocationModel location)
    {
        // Unsubscribes itself, so that a later location entry doesn't run this again and subscribe
        // OnPackSold twice.
        _world.WorldEventBus.OnEnterLocation -= TryCompleteChaptersOrFinishOnInit;
        _world.Player.ShopV2Model.OnSold += OnPackSold;

        TutorialModel.TryFinishTutorialQuests();
        // Comes before the timer check, because a finished diary no longer completes chapters.
        TryCompleteChapters();
        TryFinishSettlersDiary();
        // TryFinishSettlersDiary returns early for a diary that was already finished, so its
        // leftover quests are cleared here.
        TryClearSettlersDiaryQuests();
    }

    private void OnPackSold(ShopV2PackModel pack)
    {
        if (pack.Description.Id == Description.BuyPremiumPackId)
            SetPremiumUnlocked();
    }

    private void TryStartDiary()
    {
        if (_data.IsActive || Chapters.Count == 0)
            return;
        _data.IsActive = true;
        TryStartDiaryQuests();
        OnActiveChanged?.Invoke();
    }

    /// <summary>
    /// Instant quests of later chapters start too, so they can progress ahead of time; late quests
    /// wait for their chapter.
    /// </summary>
    private void TryStartDiaryQuests()
    {
        if (!IsActive)
            return;
        StartQuests(Chapters.Where(chapter => chapter.Number >= CompletedChapter).SelectMany(chapter => chapter.InstantQuestIds));
        TryStartNextChapterQuests();
    }

    private void TryStartNextChapterQuests() => StartQuests(GetCurrentActiveChapter()?.LateQuestIds ?? []);

    private void StartQuests(IEnumerable<string> questIds)
    {
        foreach (string id in questIds)
            QuestSystem.TryCreateAndAddQuest(id, replaceExisting: false);
    }

    private void TryEnableVisibility()
    {
        if (IsVisible)
            return;
        // StartTs is written only when the saved flag is first set, so a repeated trigger can't
        // restart the timer. The flag can be set while IsVisible is false, if the diary isn't
        // active; then only the event is raised.
        if (!_data.IsVisible)
        {
            _data.IsVisible = true;
            _data.IsFinished = false;
            _data.StartTs = _world.TsNow.Now;
        }
        OnVisibleChanged?.Invoke();
    }

    private void TryCompleteChapters()
    {
        // Several chapters can complete in one call: if chapter 2's quests were done while chapter
        // 1 was open, finishing chapter 1 takes CompletedChapter from 0 to 2. Incomplete late
        // quests of the next chapter stop the loop.
        while (IsRunning && GetCurrentActiveChapter() is { } chapter && CheckChapterComplete(chapter))
            CompleteCurrentChapter();
    }

    private void CompleteCurrentChapter()
    {
        _data.CompletedChapter++;
        // Records that the last chapter was done while the final reward was still available, which
        // keeps that reward collectable after the time runs out.
        if (CompletedChapter >= LastChapterNumber && IsFinalRewardAvailable())
            _data.CompletedBeforeTimer = true;
        // CompletedChapter has already moved on, so this starts the late quests of the next
        // chapter, or none after the last.
        TryStartNextChapterQuests();
        OnChapterCompleted?.Invoke();
    }

    private void TryFinishSettlersDiary()
    {
        // A diary that was never shown, and whose show quest is already over, can end here too.
        if (!(IsVisible || CanNeverSetVisible()) || GetRemainingTime() > 0)
            return;
        _data.IsFinished = true;
        OnFinished?.Invoke();
        TryClearSettlersDiaryQuests();
    }

    private void TryClearSettlersDiaryQuests()
    {
        if (!IsFinished)
            return;
        // The list is fixed before anything is canceled, because the log line needs the same
        // quests and canceling may change what the filter sees. Quests with uncollected rewards
        // are canceled as well; chapter rewards stay collectable.
        var left = Chapters.SelectMany(GetChapterQuests).Where(quest => quest.IsActive || quest.CanTakeRewards()).ToList();
        foreach (var quest in left)
            quest.CancelSilent();
        if (left.Count > 0)
            GameLog.Info("Settler diary quests canceled: " + string.Join(", ", left.Select(quest => quest.Id)));
    }
}
