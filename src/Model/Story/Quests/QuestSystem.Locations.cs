namespace Murvel.Model.Story;

public sealed partial class QuestSystem
{
    /// <summary>The quests that fail when the player leaves a location of the map, or else those that fail on arriving there.</summary>
    public List<Quest> GetFailIfLocationChangeQuests(string? globalMapLocationId, bool isLeave) =>
        [.. GetActiveQuests()
            .Where(quest => quest.Description.FailIfLocationChange && quest.ComebackLocationId == globalMapLocationId == isLeave)];

    /// <summary>The quests that fail when the player leaves a level of a location; the client asks before it lets them go.</summary>
    public List<Quest> GetFailIfLevelChangeQuests(string locationId) =>
    [
        .. GetActiveQuests().Where(quest =>
            quest.Description.FailIfLocationChange && quest.GetCurrentSubject()?.Description.LocationIds.Contains(locationId) == true),
    ];

    public void FailIfLocationChangeQuests(bool isLeave)
    {
        foreach (var quest in GetFailIfLocationChangeQuests(_world.GlobalMapMovement.GlobalMapLocationDescription.Id, isLeave))
            quest.Cancel(expire: false);
    }

    /// <summary>A location has gone from the map: frees the quests that were locked to it, or lets them expire.</summary>
    public void ResetLocationLock(string globalMapLocationId)
    {
        var locked = GetQuests().Where(quest => quest.IsLocationLocked && quest.ComebackLocationId == globalMapLocationId).ToList();
        foreach (var quest in locked)
        {
            quest.IsLocationLocked = false;
            if (quest.Description.FailIfLocationRemoved && (quest.IsActive || quest.CanTakeRewards()))
                quest.Cancel(expire: true);
        }
    }

    /// <summary>Frees the quests whose location the game has lost since the save, as when a new version no longer has it.</summary>
    public void ValidateLocationLocks()
    {
        foreach (var quest in GetQuests().Where(quest => quest.IsLocationLocked))
            quest.IsLocationLocked = quest.ComebackLocationId.Length > 0 && _world.GlobalMap.IsLocationPresent(quest.ComebackLocationId);
    }
}
