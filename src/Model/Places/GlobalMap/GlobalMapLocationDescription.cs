/*
 * Describes a map place from its node and answers what blocks the way to it. Construction resolves
 * the levels, coordinates and requirements through the references, so those must be loaded
 * beforehand. The routes work the other way round: they point at this object, and
 * CacheDependencies gathers them once they exist. The display properties read the first level,
 * which ReadLevels makes sure is there.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>A place on the map. Each of its levels is a location; the first stands for the whole.</summary>
public sealed class GlobalMapLocationDescription(string id, RawNode node, References references) : Description(id)
{
    /// <summary>
    /// The order of the node is kept and matters, because GetFirstActiveLocationBlocker reports the
    /// earliest that fails.
    /// </summary>
    private readonly List<GlobalMapLocationBlocker> _blockers =
        node.GetNodeList("location_blockers").ConvertAll(blocker => new GlobalMapLocationBlocker(blocker, references));

    /// <summary>
    /// GlobalMapModel uses the position in this list as the level number, counted from 0, so
    /// reordering the levels changes which location a number means.
    /// </summary>
    public IReadOnlyList<LocationHistoryDescription> Levels { get; } = ReadLevels(node, references);

    /// <summary>Null for a place that the navigation map doesn't show.</summary>
    public GlobalMapLocationCoordsDescription? Coords { get; } = references.GlobalMapLocationCoords.GetValueOrDefault(id);

    /// <summary>The event that may run here.</summary>
    public string? GlobalMapEventId { get; internal set; }

    public string Event3dModel { get; } = node.GetAddress("event_3d_model");

    public bool EventTierDifficultyLevel { get; } = node.GetBool("event_tier_difficulty_level");

    public bool PlayerTierDifficultyLevel { get; } = node.GetBool("player_tier_difficulty_level");

    public bool HideOffers { get; } = node.GetBool("hide_offers");

    public string NotifyText { get; } = node.GetTerm("notify_text");

    public string NotifyIcon { get; } = node.GetAddress("notify_icon");

    public string WalkRequirementFailText { get; } = node.GetTerm("walk_requirement_fail_text");

    public string RunRequirementFailText { get; } = node.GetTerm("run_requirement_fail_text");

    public string RideRequirementFailText { get; } = node.GetTerm("ride_requirement_fail_text");

    public string WagonRequirementFailText { get; } = node.GetTerm("wagon_requirement_fail_text");

    public int SpeechMax { get; } = node.GetInt("speech_max");

    public float SpeechInterval { get; } = node.GetFloat("speech_interval");

    public IReadOnlyList<SpeechInfo> Speeches { get; } = node.GetNodeList("speeches")
        .ConvertAll(speech => new SpeechInfo(speech.GetTerm("text"), speech.GetFloat("duration"), speech.GetInt("weight")));

    /// <summary>The range, in degrees.</summary>
    public IReadOnlyList<int> Temperature { get; } = node.GetIntList("temperature") is { Count: >= 2 } range ? range : [5, 26];

    /// <summary>
    /// Maps each name under stats to its list of strings.
    /// </summary>
    public IReadOnlyDictionary<string, List<string>> Stats { get; } =
        node.TryGetNode("stats").ToDescriptions(name => node.GetNode("stats").GetStringList(name));

    /// <summary>
    /// A stat without a requirement_id gets a null Requirement.
    /// </summary>
    public IReadOnlyList<SpecialStatInfo> SpecialStats { get; } = node.GetNodeList("special_stats").ConvertAll(
        stat => new SpecialStatInfo(stat.GetTerm("text"), references.Requirements.GetOptional(stat, "requirement_id")?.Requirement));

    public string CustomMarkerId { get; } = node.GetString("custom_marker_id");

    public string TimerResource { get; } = node.GetId<ResourceDescription>("timer_resource");

    public string TimerFormat { get; } = node.GetTerm("timer_format");

    public bool TeleportUnlockedByDefault { get; } = node.GetBool("teleport_unlocked_by_default");

    /// <summary>
    /// Empty until CacheDependencies has run, as are the teleportation routes and the entrances.
    /// </summary>
    public IReadOnlyList<NavigationMapRouteDescription> IncomeRoutes { get; private set; } = [];

    public IReadOnlyList<NavigationMapRouteDescription> IncomeTeleportationRoutes { get; private set; } = [];

    /// <summary>Those of the routes that lead here.</summary>
    public IReadOnlyList<NavigationMapEntranceDescription> Entrances { get; private set; } = [];

    /// <summary>
    /// Also false before CacheDependencies, when no route is known yet.
    /// </summary>
    public bool CanUseTeleporter => IncomeTeleportationRoutes.Count > 0;

    /// <summary>
    /// This is the number that the first level's own description carries, not a position in Levels.
    /// </summary>
    public int Level => Levels[0].Level;

    public string Name => Levels[0].Name;

    public string Description => Levels[0].Description;

    public string Icon => Levels[0].Icon;

    public string LargeIcon => Levels[0].LargeIcon;

    public string DifficultyColor => Levels[0].DifficultyColor;

    public IReadOnlyList<ElementDescription> Elements => Levels[0].Elements;

    public IReadOnlyList<GlobalMapLocationResourceDescription> Resources => Levels[0].Resources;

    /// <summary>
    /// Call it once the navigation routes are loaded. The lists are copies, so routes added later
    /// show up only after another call, which replaces the lists and doesn't append to them.
    /// </summary>
    public void CacheDependencies(References loaded)
    {
        IncomeRoutes = [.. loaded.NavigationMapRoutes.Values.Where(route => route.Location == this)];
        // Filters the list assigned just above, so the order of these assignments matters.
        IncomeTeleportationRoutes = [.. IncomeRoutes.Where(route => route.UsedByNavigationMapTeleportation)];
        // Several routes can share an entrance, which is then listed once.
        Entrances = [.. IncomeRoutes.Select(route => route.Entrance).Distinct()];
    }

    /// <summary>
    /// Null means that nothing blocks the way. If the first blocker passes and the next two fail,
    /// the second is returned and the third isn't checked.
    /// </summary>
    public GlobalMapLocationBlocker? GetFirstActiveLocationBlocker(World world) =>
        _blockers.Find(blocker => !blocker.Check(world.Player, world));

    private static List<LocationHistoryDescription> ReadLevels(RawNode node, References references)
    {
        // An id that is missing from LocationsHistories fails at the lookup, before the count is
        // checked.
        var levels = node.GetStringList("levels").ConvertAll(level => references.LocationsHistories[level]);
        // Level, Name and the other display properties index Levels[0] without a check of their
        // own, so they rely on this one.
        node.Require(levels.Count > 0, "levels", "lists no location");
        return levels;
    }

    /// <summary>Something that is said at the place on the map, for some seconds.</summary>
    public sealed record SpeechInfo(string Text, float Duration, int Weight);

    /// <summary>A line about the place, shown while its requirement holds.</summary>
    public sealed record SpecialStatInfo(string Text, IRequirement? Requirement);
}
