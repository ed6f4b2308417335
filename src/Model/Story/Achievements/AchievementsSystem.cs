/*
 * Owns the achievements, their groups and the shared selection, and passes their events on to
 * listeners. The constructor drops saved entries without a description, builds the achievements
 * and then what refers to them. Counting starts at the first location entry, when the subjects
 * subscribe to the bus. An achievement stops listening once its last stage is complete, and
 * Dispose detaches the rest.
 */
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Story;

/// <summary>The player's achievements. They count from the first entry into a location on, and grant nothing.</summary>
public sealed class AchievementsSystem : IDisposable
{
    private readonly OrderedDictionary<string, Achievement> _achievements = [];
    private readonly OrderedDictionary<string, AchievementGroup> _groups = [];
    private readonly World _world;

    public AchievementsSystem(AchievementsData data, World world)
    {
        _world = world;
        var references = world.References;
        if (data.Achievements.RemoveWhere(id => !references.Achievements.ContainsKey(id)) is { Count: > 0 } obsolete)
            GameLog.Info("Remove obsolete achievements data: " + string.Join(", ", obsolete));
        foreach ((string id, var description) in references.Achievements)
        {
            // The constructor of Achievement already compares saved amounts with the stages. A
            // stage completed there sets Notification, but raises no event here, as the handlers
            // are attached afterwards.
            var achievement = new Achievement(description, data.Achievements.GetOrCreate(id), world);
            achievement.OnAmountChanged += OnAmountChanged;
            achievement.OnStageChanged += OnStageChanged;
            achievement.OnWatched += () => OnAchievementWatched?.Invoke();
            _achievements.Add(id, achievement);
        }
        // Groups share the instances built above, so the achievements must be in the dictionary
        // first.
        foreach ((string id, var group) in references.AchievementsGroups)
            _groups.Add(id, new AchievementGroup(group, [.. group.Achievements.Select(achievement => _achievements[achievement.Id])]));
        // Comes after the loop because its constructor calls GetAchievement and removes saved
        // entries for which that returns null.
        SharedAchievements = new SharedAchievements(this, data.SharedAchievements, world);
        world.WorldEventBus.OnEnterLocation += OnFirstLocation;
    }

    public event Action<Achievement>? OnAchievementChanged;

    public event Action<Achievement, int>? OnAchievementAmountChanged;

    public event Action? OnAchievementWatched;

    public SharedAchievements SharedAchievements { get; }

    /// <summary>True until the first location. A HUD that starts while it is false clears pending notifications unseen.</summary>
    public bool EnableNotifications { get; set; } = true;

    public IReadOnlyList<Achievement> GetAchievements() => _achievements.Values;

    public IReadOnlyList<AchievementGroup> GetAchievementsGroups() => _groups.Values;

    public Achievement? GetAchievement(string id) => _achievements.GetValueOrDefault(id);

    public AchievementGroup? GetAchievementGroup(string id) => _groups.GetValueOrDefault(id);

    public IEnumerable<Achievement> GetNotNotifiedAchievements() => GetAchievements().Where(achievement => achievement.Notification);

    public int GetTotalAchievementsCountToView() => _achievements.Count;

    public int GetOpenedAchievementsCount() => _groups.Values.Sum(group => group.GetOpenedAchievementsCount());

    public int GetNewAchievementsCount() => _groups.Values.Sum(group => group.GetNewAchievementsCount());

    public void CallAchievementChanged(Achievement achievement) => OnAchievementChanged?.Invoke(achievement);

    public void Dispose()
    {
        // Has no effect if a location was already entered, since removing an absent handler is
        // allowed.
        _world.WorldEventBus.OnEnterLocation -= OnFirstLocation;
        foreach (var achievement in GetAchievements())
            achievement.Unsubscribe(_world.WorldEventBus);
    }

    private void OnFirstLocation(LocationModel location)
    {
        // Detached at once, so that later locations don't subscribe the achievements again.
        _world.WorldEventBus.OnEnterLocation -= OnFirstLocation;
        foreach (var achievement in GetAchievements())
            achievement.Subscribe(_world.WorldEventBus);
        // Cleared only after subscribing, so stages completed while subjects catch up still fall
        // in the time when it is true.
        EnableNotifications = false;
    }

    private void OnAmountChanged(Achievement achievement, int newAmount)
    {
        // Achievement checks its stages before it reports the amount, so an amount that completes
        // a stage raises OnAchievementChanged twice: from OnStageChanged and then from here.
        CallAchievementChanged(achievement);
        OnAchievementAmountChanged?.Invoke(achievement, newAmount);
    }

    private void OnStageChanged(Achievement achievement)
    {
        // Nothing is left to count for, so its subjects leave the bus.
        if (achievement.AllStagesComplete)
            achievement.Unsubscribe(_world.WorldEventBus);
        string stageName = achievement.GetLastCompletedStage() is { } stage ? AchievementsSystemDescription.GetName(stage.Rank) : "-1";
        _world.Providers.Analytics.SendAchievement(achievement.Description.Id, stageName);
        CallAchievementChanged(achievement);
    }
}
