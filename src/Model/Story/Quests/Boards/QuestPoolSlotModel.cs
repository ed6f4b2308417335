/*
 * Keeps a slot's offers in step with its save, the calendar and the player's quests. The board
 * calls CleanupQuests before it populates, so that expired offers make room for new ones.
 * TakeQuest moves an offer into the QuestSystem, and a take or a collected reward raises an event
 * on which the board refills. _questBoard holds the live offers and _data.QuestBoard their saved
 * form; both are written and cleared together.
 */
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Story;

/// <summary>One slot of a board: the quests that it offers, and its day.</summary>
public sealed partial class QuestPoolSlotModel
{
    private const double SecondsPerDay = 86400;

    private readonly OrderedDictionary<string, Quest> _questBoard = [];
    private readonly QuestPoolSlotData _data;
    private readonly QuestPoolModel _pool;
    private readonly World _world;

    /// <summary>
    /// Restoring offers already uses the world's QuestSystem, and logging reads the pool's
    /// Description, so both must be set before a slot is built.
    /// </summary>
    public QuestPoolSlotModel(QuestPoolSlotDescription description, QuestPoolSlotData data, QuestPoolModel pool, World world)
    {
        Description = description;
        _data = data;
        _pool = pool;
        _world = world;
        data.QuestBoard.RemoveWhere(id => !description.Quests.Contains(id));
        // Loops over a copy, because AddQuestOnBoard writes to the same saved collection.
        foreach ((string id, var quest) in data.QuestBoard.ToList())
            AddQuestOnBoard(id, quest, init: false);

        // Boards are built before the saved quests are, so a slot listens to the system and not to its quests.
        QuestSystem.OnQuestCompleted += OnQuestCompleted;
        QuestSystem.OnQuestRewardCollected += OnQuestRewardCollected;
        QuestSystem.OnQuestCanceled += OnQuestCanceled;
    }

    public event Action? OnChange;

    public event Action? OnQuestStatusChange;

    public event Action? OnQuestRewardsCollected;

    public event Action? OnQuestTaken;

    public QuestPoolSlotDescription Description { get; }

    public IReadOnlyList<Quest> QuestBoard => _questBoard.Values;

    private QuestSystem QuestSystem => _world.QuestSystem;

    private bool IsLogEnabled => _world.Providers.Debug.LogContextOffers;

    private double Now => _world.TsNow.Now;

    /// <summary>A quest that was listed today takes up room, and isn't offered again, until tomorrow.</summary>
    private bool IsOncePerDay => Description.IsDailyUpdate && !Description.IsLimitedByRetries;

    /// <summary>
    /// GetQuest gives null for a quest that the player doesn't have; OfType drops those. The query
    /// is lazy and reads the current state at each use.
    /// </summary>
    private IEnumerable<Quest> PlayerQuests => Description.Quests.Select(QuestSystem.GetQuest).OfType<Quest>();

    /// <summary>Null when the take is free, as the day's first one is.</summary>
    public CoinDefinitionDescription? GetTakeQuestPrice() =>
        Description.RetryPrices.ElementAtOrDefault(Math.Min(_data.DailyQuestTakeCount, Description.RetryPrices.Count) - 1);

    public bool IsRetriesDepleated() => Description.IsLimitedByRetries && _data.DailyQuestTakeCount >= Description.MaxQuestsPerDay;

    /// <summary>Seconds.</summary>
    public double GetTimeToNextUpdate() => Description.IsDailyUpdate ? _data.UpdateTs + SecondsPerDay - Now : 0;

    public bool HasActiveQuests(bool includingFinishedElsewhere) => PlayerQuests.Any(quest =>
        (quest.IsActive || quest.CanTakeRewards()) && (includingFinishedElsewhere || quest.Description.FinishAvatarViewId.Length == 0));

    /// <summary>
    /// Adds the player's quests that hold a place to those on offer. With one ordinary quest
    /// running and one VIP quest offered, asking for ordinary ones gives 1 and asking for both
    /// gives 2.
    /// </summary>
    public int GetOccupiedQuestsCount(bool normalQuests, bool vipQuests) =>
        PlayerQuests.Where(Occupies).Concat(QuestBoard).Count(quest => quest.IsVipLocked ? vipQuests : normalQuests);

    /// <summary>Begins a new day when it is due, and withdraws what may no longer be offered.</summary>
    public void CleanupQuests()
    {
        // A daily slot is stamped with the start of its day and not with the current time, so that
        // the countdown ends at the boundary. With offset 0 and Now at 90000, the stamp is 86400
        // and 82800 seconds remain.
        if (!Description.IsDailyUpdate)
            _data.UpdateTs = Now;
        else if (!IsToday(_data.UpdateTs))
            (_data.UpdateTs, _data.DailyQuestTakeCount) = (GetDayStart(Now), 0);

        int count = _questBoard.Count;
        // ToList is needed here and below, since removal changes the collection that is being
        // filtered.
        foreach (var quest in QuestBoard.Where(quest => Description.IsDailyUpdate && !IsToday(quest.ListedTs)).ToList())
            RemoveQuestOnCleanup(quest.Id, "expired");
        // Asks for unmet requirements but not for FindReasonNotToRepeat, which would refuse each
        // of these quests as already on board.
        foreach (var quest in QuestBoard.Where(quest => FindUnmetRequirement(quest.Description) is not null).ToList())
            RemoveQuestOnCleanup(quest.Id, "requirements failed");
        if (_questBoard.Count < count)
            NotifyChanged();
    }

    /// <summary>
    /// The zero timestamp makes the next CleanupQuests of a daily slot begin a new day. The slot
    /// stays empty until the board is populated again.
    /// </summary>
    public void Reset()
    {
        foreach (var quest in QuestBoard.ToList())
            RemoveQuestOnCleanup(quest.Id, "pool reset");
        _data.UpdateTs = 0;
        _data.DailyQuestTakeCount = 0;
    }

    /// <exception cref="KeyNotFoundException">The quest isn't on offer.</exception>
    public void TakeQuest(string questId)
    {
        // Looked up first, so a quest that isn't on offer throws before anything has changed.
        var quest = _questBoard[questId];
        // Leaves the board before it joins the QuestSystem; otherwise it would be counted twice,
        // as an offer and as a running quest.
        _questBoard.Remove(questId);
        _data.QuestBoard.Remove(questId);
        _data.DailyQuestTakeCount++;
        quest.PoolId = _pool.Description.Id;
        QuestSystem.AddQuest(quest, activate: true);
        NotifyChanged();
        // Must follow AddQuest: the board refills in response, and the taken quest has to be
        // running by then to hold its place and not be offered again.
        OnQuestTaken?.Invoke();
        Log($"Quest {questId} taken from pool");
    }

    /// <summary>
    /// In a once-per-day slot the day of listing decides, not the day of finishing. A quest listed
    /// and handed in today keeps its place, while one listed yesterday and handed in today frees
    /// it.
    /// </summary>
    private bool Occupies(Quest quest) =>
        quest.IsActive || quest.CanTakeRewards()
            || (IsOncePerDay && (quest.IsRewardCollected || quest.IsCanceled) && IsToday(quest.ListedTs));

    /// <summary>
    /// With an offset of 3600, the time 89999 belongs to the day that began at 3600, and 90000
    /// begins the next one.
    /// </summary>
    private double GetDayStart(double ts) =>
        Math.Floor((ts - Description.DailyUpdateTimerOffset) / SecondsPerDay) * SecondsPerDay + Description.DailyUpdateTimerOffset;

    private bool IsToday(double ts) => ts >= GetDayStart(Now);

    private void AddQuestOnBoard(string questId, QuestData questData, bool init)
    {
        // If no quest is created, neither collection is touched, so a saved entry stays in the
        // save without being offered.
        if (QuestSystem.CreateQuest(questId, questData, init, _data.UpdateTs) is not { } quest)
            return;
        _questBoard[questId] = quest;
        _data.QuestBoard[questId] = questData;
        Log($"Quest {questId} added to pool");
    }

    /// <summary>
    /// Raises no event itself; CleanupQuests notifies once after its whole sweep.
    /// </summary>
    private void RemoveQuestOnCleanup(string questId, string reason)
    {
        _questBoard.Remove(questId);
        _data.QuestBoard.Remove(questId);
        _world.Providers.Analytics.SendQuest("removed_from_pool", questId, string.Empty, 0);
        Log($"Quest {questId} removed from pool because {reason}");
    }

    private void OnQuestCompleted(Quest quest)
    {
        // The QuestSystem reports quests of other slots too, so each handler first checks that the
        // quest is in this slot's list.
        if (!Description.Quests.Contains(quest.Id))
            return;
        OnQuestStatusChange?.Invoke();
        Log($"quest {quest.Id} completed");
    }

    private void OnQuestRewardCollected(Quest quest)
    {
        if (!Description.Quests.Contains(quest.Id))
            return;
        OnQuestStatusChange?.Invoke();
        // The board populates in response, which can fill a place that the finished quest has
        // freed.
        OnQuestRewardsCollected?.Invoke();
        Log($"quest {quest.Id} rewards collected");
    }

    private void OnQuestCanceled(Quest quest)
    {
        if (!Description.Quests.Contains(quest.Id))
            return;
        // The new offer carries over the VIP lock alone. It bypasses GetValidQuests, so
        // ReuseCanceled has no say here.
        if (Description.ReturnCanceledOnBoard)
            AddQuestOnBoard(quest.Id, new QuestData { IsVipLocked = quest.IsVipLocked }, init: true);
        Log($"quest {quest.Id} canceled{(Description.ReturnCanceledOnBoard ? " and returned to pool" : string.Empty)}");
    }

    private void NotifyChanged()
    {
        OnChange?.Invoke();
        OnQuestStatusChange?.Invoke();
    }

    private void Log(string message)
    {
        if (IsLogEnabled)
            GameLog.Info(
                $"#QuestPool# {_pool.Description.Id}{(Description.Id == "default" ? string.Empty : ":" + Description.Id)}: {message}");
    }
}
