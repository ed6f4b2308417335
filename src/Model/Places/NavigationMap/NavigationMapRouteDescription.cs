using Murvel.Model.Core;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>A way into a level of a map location, by an exit or a teleport.</summary>
public sealed class NavigationMapRouteDescription : Description
{
    public NavigationMapRouteDescription(string id, RawNode node, References references)
        : base(id)
    {
        Location = references.GlobalMapLocations[node.GetString("location_id")];
        Level = node.GetInt("level");
        node.Require(IsLevel(Level), "level", $"is no level of '{Location.Id}'");
        Price = node.GetInt("price");
        Entrance = references.NavigationMapEntrances[node.GetString("entrance_id")];
        RandomEntrances = node.GetStringList("random_entrance_id").ConvertAll(entrance => references.NavigationMapEntrances[entrance]);
        Reward = references.Rewards.GetOptional(node, "reward_id")?.Reward;
        Requirement = references.Requirements.GetOptional(node, "requirement_id")?.Requirement;
        ClosedNotification = node.GetTerm("closed_notification");
        HideForFailedPlayerRequirement = node.GetBool("hide_for_failed_player_requirement");
        OpenScenarioKey = node.GetString("open_scenario_key");
        if (!node.ContainsKey("level_info_override"))
            return;

        var shown = node.GetInt("level_info_override");
        if (IsLevel(shown))
            LevelInfoOverride = shown;
        else
            GameLog.Error(
                $"References: location '{id}' has 'level_info_override' {shown} out of level range [0..{Location.Levels.Count - 1}]");
    }

    public GlobalMapLocationDescription Location { get; }

    public int Level { get; }

    /// <summary>Gold for teleporting along it.</summary>
    public int Price { get; }

    public NavigationMapEntranceDescription Entrance { get; }

    /// <summary>If there are any, a teleport arrives at one of these instead.</summary>
    public IReadOnlyList<NavigationMapEntranceDescription> RandomEntrances { get; }

    /// <summary>For using its exit in a scene.</summary>
    public IReward? Reward { get; }

    public IRequirement? Requirement { get; }

    public string ClosedNotification { get; }

    public bool HideForFailedPlayerRequirement { get; }

    /// <summary>The key under which the scene remembers that the route's gate has opened.</summary>
    public string OpenScenarioKey { get; }

    public bool UsedByNavigationMapTeleportation => Entrance.IsTeleport && RandomEntrances.All(entrance => entrance.IsTeleport);

    /// <summary>The level that the map describes in place of the route's own.</summary>
    public int? LevelInfoOverride { get; }

    public LocationHistoryDescription GetTargetLocation() => Location.Levels[Level];

    public LocationHistoryDescription GetTargetLocationForInfo() => Location.Levels[LevelInfoOverride ?? Level];

    public bool EqualsLocationAndLevel(string locationId, int level) => Level == level && Location.Id == locationId;

    public NavigationMapRouteClosedInfo GetClosedInfo(World world) => new(
        this,
        IsClosedByRequirement: Requirement is not null && !Requirement.Check(world.Player, world),
        IsClosedByLocationLevel: GetTargetLocation() is { CheckEnterPlayerLevel: true } target && world.Player.Level < target.Level);

    private bool IsLevel(int index) => index >= 0 && index < Location.Levels.Count;
}
