using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Serialization;
using Version = Murvel.Shared.Versions.Version;

namespace Murvel.Model.Places;

/// <summary>One version of one playable map: its rules, its size and look, and the tree from which it is generated.</summary>
public sealed partial class LocationDescription : Description
{
    /// <summary>The generation format that every location is expected to have.</summary>
    public const int CurrentVersion = 7;

    /// <summary>The generator sees only the seed's remainder by this, so a location has this many layouts.</summary>
    public const int MaxGenerationVariants = 100;

    public const int NoSeed = -1;

    private const int NoFormat = -1;

    private readonly List<string> _notedRouteIds;
    private readonly string _zoneTriggerId;
    private readonly LocationNoiseDescription _noiseA;
    private readonly LocationNoiseDescription _noiseB;
    private readonly LocationNoiseDescription _noiseC;

    public LocationDescription(string id, int locationVersion, RawNode node, References references)
        : base(id)
    {
        LocationVersion = locationVersion;
        Version = node.ContainsKey("version") ? new Version(node.GetString("version")) : default;
        FormatVersion = GetFormatVersion(node);
        if (FormatVersion is not (NoFormat or CurrentVersion))
            GameLog.Error($"{id} has bad format version:'{FormatVersion}'! required version:'{CurrentVersion}'");
        IsExample = node.GetBool("example");
        if (IsExample && !references.GenNodesDatabase.IsInLocationEditor)
            throw new InvalidDataException($"LocationEditor: FATAL. example location \"{id}\" out of Editor");

        Seed = node.GetInt("seed", NoSeed);
        PreloadRequirements = node.GetIds<RequirementContainer>("preload_requirements");
        ConstProperties = node.GetStringDictionary("const_properties");
        Global = node.GetBool("global");
        GenRootNode = node.ContainsKey("gen_root_item")
            ? GenNode.Builder(node.GetNode("gen_root_item"), references.GenNodesDatabase)
            : null;
        Live = node.ContainsKey("live") ? new LocationLiveDescription(node.GetNode("live")) : null;
        _noiseA = new LocationNoiseDescription("a", node, references);
        _noiseB = new LocationNoiseDescription("b", node, references);
        _noiseC = new LocationNoiseDescription("c", node, references);

        Behaviour = references.Behaviours.GetOptional(node, "behaviour_id");
        BehaviourRelation = references.BehaviourRelations.Relations[node.GetString("behaviour_relation_id", "undefined")];
        BehaviourConfig = SessionState.ReadConfig(id, node, "behaviour_config");
        AggressiveBot = node.ContainsKey("aggressive_bot") ? new LocationAggressiveBotDescription(node.GetNode("aggressive_bot")) : null;
        LocationWeather = new LocationWeatherDescription(node.GetNodeList("weather"), references);
        WelcomeDescription = new LocationWelcomeDescription(node.TryGetNode("welcome"));
        LeaveBorder = node.ContainsKey("leave_border")
            ? new LocationLeaveBorderDescription(node.GetNode("leave_border"), references)
            : null;
        Difficulties = node.GetStringList("difficulties").ConvertAll(level => references.LocationDifficulties[level]);
        TerrainDescription = new LocationTerrainDescription(node);
        _notedRouteIds = node.GetIds<NavigationMapRouteDescription>("noted_routes");
        _zoneTriggerId = node.GetId<ZoneTriggerDescription>("zone_trigger_id");

        ReadGrids(node);
        ReadRules(node);
        ReadLook(node, references);
    }

    /// <summary>The number under which the location's history lists this version; saves keep it.</summary>
    public int LocationVersion { get; }

    /// <summary>The version of the content.</summary>
    public Version Version { get; }

    /// <summary>Only the location editor loads it.</summary>
    public bool IsExample { get; }

    public int FormatVersion { get; }

    /// <summary>It is generated from a tree.</summary>
    public bool IsNewFormat => FormatVersion >= 0;

    /// <summary>With <see cref="NoSeed"/>, each generation draws its own.</summary>
    public int Seed { get; }

    /// <summary>Those that hold when the location is made become conditions of its generation.</summary>
    public IReadOnlyList<string> PreloadRequirements { get; }

    public Dictionary<string, string> ConstProperties { get; }

    public string? LocationTier => ConstProperties.GetValueOrDefault("location_tier");

    /// <summary>It lays out every map location at once.</summary>
    public bool Global { get; }

    public GenNode? GenRootNode { get; }

    public LocationLiveDescription? Live { get; }

    public BehaviourDescription? Behaviour { get; }

    public BehaviourRelationsDescription.Relation BehaviourRelation { get; }

    public SessionState? BehaviourConfig { get; }

    public ZoneTriggerDescription? ZoneTrigger { get; private set; }

    /// <summary>From the easiest on; most locations have none.</summary>
    public IReadOnlyList<LocationDifficultyDescription> Difficulties { get; }

    public bool HasDifficulties => Difficulties.Count > 0;

    public LocationAggressiveBotDescription? AggressiveBot { get; }

    public LocationWeatherDescription LocationWeather { get; }

    public LocationWelcomeDescription WelcomeDescription { get; }

    /// <summary>The routes of its exits, for finding the way from one location to another.</summary>
    public IReadOnlyList<NavigationMapRouteDescription> NotedRoutes { get; private set; } = [];

    public LocationLeaveBorderDescription? LeaveBorder { get; }

    public LocationTerrainDescription TerrainDescription { get; }

    public static int GetFormatVersion(RawNode node)
    {
        if (node.ContainsKey("generation_layers"))
            return 0;

        var format = node.GetInt("format_version", NoFormat);
        return format < 0 && node.ContainsKey("gen_root_item") ? 1 : format;
    }

    public static int GetGenerationSeedVariant(int seed) => seed % MaxGenerationVariants;

    public string GetIdVersionHash() => $"{Id} {Version}";

    public Vector3 GenerateNoiseShiftA(IEntity location, World world) => _noiseA.GenerateShift(location, world);

    public Vector3 GenerateNoiseShiftB(IEntity location, World world) => _noiseB.GenerateShift(location, world);

    public Vector3 GenerateNoiseShiftC(IEntity location, World world) => _noiseC.GenerateShift(location, world);

    public float GenerateNoiseScaleA(IEntity location, World world) => _noiseA.GenerateScale(location, world);

    public float GenerateNoiseScaleB(IEntity location, World world) => _noiseB.GenerateScale(location, world);

    public float GenerateNoiseScaleC(IEntity location, World world) => _noiseC.GenerateScale(location, world);

    public void CacheDependencies(References references)
    {
        NotedRoutes = _notedRouteIds.ConvertAll(id => references.NavigationMapRoutes[id]);
        ZoneTrigger = _zoneTriggerId.Length > 0 ? references.ZoneTriggerDescriptions[_zoneTriggerId] : null;
        AggressiveBot?.CacheDependencies(references);
        LeaveBorder?.CacheDependencies(references);
    }

    /// <summary>Replaces the results by those of the preload requirements as they hold for the player now.</summary>
    public void CheckPreloadRequirements(World world, Dictionary<string, bool> results)
    {
        results.Clear();
        foreach (var id in PreloadRequirements)
            results[id] = world.References.Requirements[id].Requirement.Check(world.Player, world);
    }

    /// <summary>The weather of a location with difficulties changes with their period; any other follows the week.</summary>
    public WeatherForecast CalculateCurrentLocationWeather(World world) => HasDifficulties
        ? LocationWeather.CalculateWeatherPeriodic(
            world.LocationDifficulties.GetCurrentPeriodNumber(), Math.Max(0, world.LocationDifficulties.GetTimeToNextPeriod()))
        : LocationWeather.CalculateWeatherCalendar(world.TsNow.Now);
}
