using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Extensions;
using MarsagliaXorshift128 = Murvel.Shared.Randomness.MarsagliaXorshift128;

namespace Murvel.Model.Story;

/// <summary>
/// Owns the player's quests: starts them, runs their subjects group by group, pays them out, expires them and starts what
/// follows. Nothing counts before the first location is entered.
/// </summary>
public sealed partial class QuestSystem
{
    private readonly OrderedDictionary<string, Quest> _quests = [];
    private readonly OrderedDictionary<string, Quest> _activeQuests = [];
    private readonly List<Quest> _expired = [];
    private readonly QuestsData _data;
    private readonly World _world;
    private bool _anyLocationLoaded;

    public QuestSystem(QuestSystemDescription description, QuestsData data, World world)
    {
        Description = description;
        _data = data;
        _world = world;
        Chapters = new QuestChapters(world);
        foreach (string id in data.Quests.RemoveWhere(id => !description.Quests.ContainsKey(id)))
            GameLog.Info($"Quest not found in json, removing from data: {id}");
    }

    public QuestSystemDescription Description { get; }

    public QuestChapters Chapters { get; }

    /// <summary>Loads the saved quests; runs once, when the player exists.</summary>
    public void Init()
    {
        foreach ((string id, var data) in _data.Quests.ToList())
            AddQuest(CreateQuest(id, data, init: false, 0), activate: false);
        ValidateLocationLocks();
        RecordCompletedChapters();
        _world.WorldEventBus.OnEnterLocation += OnEnterLocation;
    }

    /// <summary>Expires quests; runs once a second while a location is played.</summary>
    public void Update()
    {
        foreach ((_, var quest) in _activeQuests)
        {
            if (quest.IsActive && quest.IsExpired(_world.TsNow.Now))
                _expired.Add(quest);
        }
        foreach (var quest in _expired)
            quest.Cancel(expire: true);
        _expired.Clear();
    }

    /// <summary>Every quest that the player has or had.</summary>
    public IReadOnlyList<Quest> GetQuests() => _quests.Values;

    /// <summary>The quests that run or wait to be handed in; a live view.</summary>
    public IReadOnlyList<Quest> GetActiveQuests() => _activeQuests.Values;

    public Quest? GetQuest(string id) => _quests.GetValueOrDefault(id);

    public Quest? GetActiveQuest(string id) => _activeQuests.GetValueOrDefault(id);

    public bool HasQuest(string id) => _quests.ContainsKey(id);

    public bool HasActiveQuest(string id) => _activeQuests.ContainsKey(id);

    public bool IsComplete(string id) => GetQuest(id) is { IsComplete: true };

    public bool IsRewardCollected(string id) => GetQuest(id) is { IsRewardCollected: true };

    public bool IsQuestHidden(Quest quest) => quest.Description.Category switch
    {
        QuestCategory.Hidden => true,
        QuestCategory.Diary => _world.Player.SettlerDiary.GetVisibleChapter()?.HasQuest(quest.Id) != true,
        _ => false,
    };

    public bool HasQuestToFinishForAvatarView(string avatarViewId)
    {
        // Asked at every tick for each character near the player, so it allocates nothing.
        var quests = GetActiveQuests();
        for (var i = 0; i < quests.Count; i++)
        {
            if (quests[i].IsComplete && quests[i].Description.FinishAvatarViewId == avatarViewId)
                return true;
        }

        return false;
    }

    /// <summary>A saved stream of chance, from which the boards draw; null if the design has none of that id.</summary>
    public MarsagliaXorshift128? GetQuestSystemRandom(string randomId) => _world.Randoms.Randoms.GetValueOrDefault(randomId);

    public bool IsQuestCanceledWhenItemDeleted(string stackId) => GetActiveQuests().Any(quest => quest.IsQuestCanceledWhenItemDeleted(stackId));

    /// <summary>The player has thrown an item away: gives up the quests that can't be done without it.</summary>
    public void CancelQuestWhenItemDeleted(string stackId)
    {
        foreach (var quest in GetActiveQuests().Where(quest => quest.IsQuestCanceledWhenItemDeleted(stackId)).ToList())
            quest.Cancel(expire: false);
    }

    public int CountReadyToClaimRewardQuests() => GetActiveQuests().Count(quest => quest.CanTakeRewards());

    /// <summary>Whether all items of the quest's reward list fit into the backpack at once.</summary>
    public bool CheckPutRewardIntoInventory(Quest quest)
    {
        Dictionary<InventoryStackDescription, int> items = [];
        foreach (var reward in quest.Description.Rewards?.Rewards ?? [])
        {
            if (reward.Item is { } item)
                items[item] = items.GetValueOrDefault(item) + reward.GetAmount();
        }
        return items.Count == 0 || _world.Player.Character.Inventories.CanAddAll(items);
    }

    /// <summary>Builds a quest that isn't the player's yet.</summary>
    /// <param name="init">The quest is new, not loaded.</param>
    /// <param name="listedTs">When a board listed it; 0 for now.</param>
    public Quest? CreateQuest(string id, QuestData questData, bool init, double listedTs)
    {
        if (!Description.Quests.TryGetValue(id, out var description))
        {
            GameLog.Error($"Quest not found: {id}");
            return null;
        }
        var quest = new Quest(description, questData, _world);
        if (init)
        {
            quest.Init(listedTs == 0 ? _world.TsNow.Now : listedTs);
            Report("added_to_pool", quest);
        }
        return quest;
    }

    /// <summary>Builds a quest that was written while the game runs, such as a player's note. It takes the place of any design with its id.</summary>
    /// <inheritdoc cref="CreateQuest(string, QuestData, bool, double)"/>
    public Quest? CreateQuest(QuestDescription? description, QuestData questData, bool init, double listedTs)
    {
        if (description is null)
            return null;
        Description.Quests[description.Id] = description;
        return CreateQuest(description.Id, questData, init, listedTs);
    }

    /// <summary>Starts a quest, from its board if it is offered there; null if the player has it already or there is none.</summary>
    public Quest? TryCreateAndAddQuest(string id, bool replaceExisting)
    {
        if (!Description.Quests.ContainsKey(id) || (HasQuest(id) && !replaceExisting))
            return null;
        string? poolId = _world.References.QuestPoolsDescription.Values.FirstOrDefault(pool => pool.Lists(id))?.Id;
        var board = poolId is null ? null : _world.Player.QuestPoolCollection.GetPool(poolId, createIfNotExist: false);
        if (board is not null && board.QuestBoard.Any(offered => offered.Id == id))
            board.TakeQuest(id);
        else
            AddQuest(CreateQuest(id, new QuestData { PoolId = poolId }, init: true, 0), activate: true);
        return GetQuest(id);
    }

    /// <summary>Makes a quest the player's, in place of any other with its id.</summary>
    public void AddQuest(Quest? quest, bool activate)
    {
        if (quest is null)
            return;
        if (activate)
            Activate(quest);
        GetQuest(quest.Id)?.UnSubscribe(_world.WorldEventBus);
        _quests[quest.Id] = quest;
        _data.Quests[quest.Id] = quest.Data;
        if (quest.IsActive || quest.CanTakeRewards())
        {
            Listen(quest);
            _activeQuests[quest.Id] = quest;
        }
        _world.WorldEventBus.SendQuestAdded(quest);
        OnQuestAdded?.Invoke(quest);
        OnChange?.Invoke();
        if (quest.IsTracked)
            OnQuestTracked?.Invoke(quest);
        if (_anyLocationLoaded)
            InitialSubscribeAndCheck(quest);
        if (activate && Description.IsNotifySubjectsUpdate(quest.Description.Category))
            quest.Notification = QuestNotification.Started;
    }

    /// <summary>Forgets a quest that is over, without an event.</summary>
    public void RemoveQuestWithData(string questId)
    {
        _quests.Remove(questId);
        _activeQuests.Remove(questId);
        _data.Quests.Remove(questId);
    }

    /// <summary>At most one quest is tracked.</summary>
    public void SetQuestTracked(Quest quest, bool tracked)
    {
        foreach (var other in GetActiveQuests().ToList())
            other.SetTracked(false);
        quest.SetTracked(tracked);
    }

    /// <summary>Takes back the running quests of the line that begins with the initial ones.</summary>
    public void ResetTutorialQuests()
    {
        foreach (var quest in LineFrom(Description.InitialTutorialQuests).Select(GetActiveQuest))
        {
            quest?.Cancel(expire: false);
            quest?.Reset();
        }
    }

    private void Activate(Quest quest)
    {
        quest.AwardOnStart();
        quest.SetActive(_world.TsNow);
        if (quest.Description.TrackOnStart)
            SetQuestTracked(quest, true);
    }

    private void InitialSubscribeAndCheck(Quest quest)
    {
        quest.Subscribe(_world.WorldEventBus);
        quest.CheckComplete();
        if (quest.Description.AwardWhenCompleted)
            quest.AwardOnFinish();
    }

    private void OnEnterLocation(LocationModel location)
    {
        if (!_anyLocationLoaded)
        {
            _anyLocationLoaded = true;
            foreach (var quest in GetActiveQuests().ToList())
                InitialSubscribeAndCheck(quest);
        }
        FailIfLocationChangeQuests(isLeave: false);
        StartInitialTutorialQuests();
    }

    private void StartInitialTutorialQuests()
    {
        if (_world.Tutorial.HardTutorialComplete)
            return;
        foreach (string id in Description.InitialTutorialQuests)
            TryCreateAndAddQuest(id, replaceExisting: false);
    }

    /// <summary>Some quests and all that follow them.</summary>
    private List<string> LineFrom(IEnumerable<string> questIds)
    {
        var line = questIds.Distinct().ToList();
        for (int i = 0; i < line.Count; i++)
            line.AddRange(Description.Quests[line[i]].NextQuestIds.Except(line).ToList());
        return line;
    }
}
