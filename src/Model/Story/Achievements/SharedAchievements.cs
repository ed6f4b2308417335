using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Story;

/// <summary>The achievements that the player shows to others. The codex building at home decides how many may be added.</summary>
public sealed class SharedAchievements
{
    private readonly List<Achievement> _shown;
    private readonly Dictionary<string, SharedAchievementData> _data;
    private readonly World _world;

    public SharedAchievements(AchievementsSystem system, Dictionary<string, SharedAchievementData> data, World world)
    {
        _data = data;
        _world = world;
        if (data.RemoveWhere(id => system.GetAchievement(id) is null) is { Count: > 0 } obsolete)
            GameLog.Info("Removing obsolete shared achievements: " + string.Join(", ", obsolete));
        _shown = [.. data.Keys.Select(system.GetAchievement).OfType<Achievement>()];
    }

    public event Action? Changed;

    public int Count => _shown.Count;

    public IReadOnlyList<Achievement> Get() => _shown;

    public bool Contains(Achievement achievement) => _shown.Contains(achievement);

    public bool Add(Achievement achievement)
    {
        if (Contains(achievement) || achievement.NoStagesComplete || Count >= GetMaxSharedAchievementsCount())
            return false;
        _shown.Add(achievement);
        _data[achievement.Description.Id] = new SharedAchievementData { Stage = achievement.GetCurrentStageIndex() };
        Changed?.Invoke();
        return true;
    }

    public bool Remove(Achievement achievement)
    {
        if (!_shown.Remove(achievement))
            return false;
        _data.Remove(achievement.Description.Id);
        var rest = _data.ToList();
        _data.Clear(); // A removed entry's place would go to the next one added, and the save would have another order.
        rest.ForEach(each => _data.Add(each.Key, each.Value));
        Changed?.Invoke();
        return true;
    }

    public int GetMaxSharedAchievementsCount() =>
        _world.GetHomeBuildings().OfType<PetodexBuildingModel>().FirstOrDefault()?.Description.SharedAchievementsCount ?? 0;

    /// <summary>The level of the codex building at which so many can be shown; null if there is none.</summary>
    public int? GetLevelToUnlockSharedAchievementsCount(int count) =>
        _world.References.Buildings.Values.OfType<PetodexBuildingDescription>()
            .Where(building => building.SharedAchievementsCount >= count).MinBy(building => building.SharedAchievementsCount)?.Tier + 1;
}
