using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Story;

/// <summary>A quest board. It has no tick: whoever opens it populates it, and it refills when a quest is taken or handed in.</summary>
public sealed class QuestPoolModel
{
    private readonly List<QuestPoolSlotModel> _slots = [];
    private readonly World _world;

    public QuestPoolModel(QuestPoolDescription description, QuestPoolData data, World world)
    {
        Description = description;
        _world = world;
        data.Slots.RemoveWhere(id => description.Slots.All(slot => slot.Id != id));
        foreach (var slotDescription in description.Slots)
        {
            var slot = new QuestPoolSlotModel(slotDescription, data.Slots.GetOrCreate(slotDescription.Id), this, world);
            slot.OnChange += () => OnChange?.Invoke();
            slot.OnQuestStatusChange += () => OnQuestStatusChange?.Invoke();
            slot.OnQuestRewardsCollected += PopulateQuests;
            slot.OnQuestTaken += PopulateQuests;
            _slots.Add(slot);
        }
    }

    public event Action? OnChange;

    public event Action? OnQuestStatusChange;

    public QuestPoolDescription Description { get; }

    /// <summary>The quests on offer.</summary>
    public IEnumerable<Quest> QuestBoard => _slots.SelectMany(slot => slot.QuestBoard);

    public void PopulateQuests()
    {
        foreach (var slot in _slots)
            slot.CleanupQuests();
        var activeSlots = _slots.FindAll(slot => slot.Description.Requirement?.Check(_world.Player, _world) != false);
        PopulateQuests([.. activeSlots], Description.MaxQuests, isVip: false);
        PopulateQuests(activeSlots, Description.VipQuests, isVip: true);
    }

    public void Reset()
    {
        foreach (var slot in _slots)
            slot.Reset();
    }

    /// <summary>Starts an offered quest. The caller has checked that it may be taken, and has charged its price.</summary>
    public void TakeQuest(string questId) => FindSlot(questId)?.TakeQuest(questId);

    /// <summary>Null when it is free.</summary>
    public CoinDefinitionDescription? GetTakeQuestPrice(string questId) => FindSlot(questId)?.GetTakeQuestPrice();

    /// <param name="includingFinishedElsewhere">Also counts quests that are handed in to a character.</param>
    public bool HasActiveQuests(bool includingFinishedElsewhere) => _slots.Exists(slot => slot.HasActiveQuests(includingFinishedElsewhere));

    public bool IsRetriesDepleated() => _slots.TrueForAll(slot => slot.IsRetriesDepleated());

    /// <summary>Whole seconds until a new day brings quests; 0 if none will.</summary>
    public int GetTimeToNextUpdate() => (int)_slots.Where(slot => slot.Description.IsDailyUpdate && slot.HasQuestsAfterNextUpdate())
        .Select(slot => slot.GetTimeToNextUpdate()).DefaultIfEmpty().Min();

    public bool HasDependentQuests(string targetQuestId) => Description.Slots.SelectMany(slot => slot.Quests)
        .Any(id => _world.References.QuestDescriptions.GetValueOrDefault(id)?.RequiredQuestId == targetQuestId);

    /// <summary>Whether the board is worth opening; if not, what is said instead.</summary>
    public bool CheckIsActive(Player player, out string? speechOrLocalizationId)
    {
        speechOrLocalizationId = HasActiveQuests(includingFinishedElsewhere: false) ? null : GetRefusal(player);
        return speechOrLocalizationId is null;
    }

    /// <summary>Binds the offered quests that ask for it to the location in which the board was opened.</summary>
    public void UpdateQuestBoundLocation(string locationId)
    {
        foreach (var quest in QuestBoard.Where(quest => quest.Description.IsLocationLocked))
            quest.BoundLocationId = locationId;
    }

    /// <summary>One item by its weight, from the board's random stream; none when all weights are 0.</summary>
    internal T? Draw<T>(IEnumerable<T> items, Func<T, float> getWeight)
        where T : class
    {
        // The last sum is the total to the bit, so the point never lies beyond it.
        float total = 0;
        var sums = items.Where(item => getWeight(item) > 0).Select(item => (Item: item, Sum: total += getWeight(item))).ToList();
        if (sums.Count == 0)
            return null;
        float point = _world.QuestSystem.GetQuestSystemRandom(Description.RandomId)?.Range(0f, total) ?? _world.Randoms.EngineRange(0f, total);
        return sums.Find(drawn => point <= drawn.Sum).Item;
    }

    private string? GetRefusal(Player player)
    {
        if (Description.UsePoolRequirement?.Check(player, _world) == false)
            return Description.UsePoolRequirementFailPhrase;
        bool hasActiveQuests = HasActiveQuests(includingFinishedElsewhere: true);
        if (IsRetriesDepleated() && !hasActiveQuests)
            return Description.ComeBackLaterPhrase;
        if (QuestBoard.Any())
            return null;
        if (hasActiveQuests)
            return Description.HasActiveQuestsPhrase;
        return GetTimeToNextUpdate() != 0 ? Description.ComeBackLaterPhrase : Description.NoInteractiveQuestsPhrase;
    }

    private QuestPoolSlotModel? FindSlot(string questId) =>
        _slots.Find(slot => slot.QuestBoard.Any(quest => quest.Id == questId))
        ?? _slots.Find(slot => slot.Description.Quests.Contains(questId));

    private void PopulateQuests(List<QuestPoolSlotModel> activeSlots, int questsLimit, bool isVip)
    {
        while (Draw(activeSlots, slot => slot.Description.Weight) is { } slot
            && _slots.Sum(other => other.GetOccupiedQuestsCount(!isVip, isVip)) < questsLimit)
        {
            if (!slot.PopulateQuest(isVip) || slot.GetOccupiedQuestsCount(!isVip, isVip) >= slot.Description.MaxQuests)
                activeSlots.Remove(slot);
        }
    }
}
