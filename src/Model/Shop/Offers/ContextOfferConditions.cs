/*
 * Turns the keys of an offer's node into a list of checks and runs them against the player's
 * world. The constructor parses the node and adds closures to _conditions, which keep the parsed
 * settings and read the live state when called. FindUnmet calls them in the order they were added
 * and stops at the first that answers a reason, so that order decides which reason is logged when
 * several fail. ContextOfferModel.CheckAvailableInGlobalContext refuses the offer on a reason,
 * even an empty one. Level and payer quantile can also be tested alone, through MatchLevel and
 * MatchPayerQuantile.
 */
using Murvel.Model.Characters;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>
/// What must hold for an offer to be shown, whatever its kind. Each key of the offer adds one condition, which answers null while it
/// is met, and otherwise says why not.
/// </summary>
public sealed partial class ContextOfferConditions
{
    private readonly List<Condition> _conditions = [];
    private readonly List<QuantileDescription> _quantiles;
    private readonly Bounds _levels;

    public ContextOfferConditions(RawNode node, References references)
    {
        _quantiles = references.Quantiles.GetAll(node, "payer_quantiles");
        _levels = new Bounds(node.TryGetNode("level"));
        StatId = node.TryGetNode("stats").GetString("stat");
        StatLevelRange = node.TryGetNode("stats").GetIntList("level_range");
        // The pair is demanded only of a node with "stats". Without that key the list may have
        // another length, so code that indexes it has to check first.
        node.Require(!node.ContainsKey("stats") || StatLevelRange.Count == 2, "stats", "\"level_range\" is [minimum, maximum]");

        _conditions.Add(ReadSingleShow(node));
        _conditions.Add(ReadLocations(node));
        Add("weather", weather => ReadWeather(weather, references));
        // Added whether or not the key is there, since an empty quantile list lets every player
        // through.
        _conditions.Add((_, _, world) => Unless(
            MatchPayerQuantile(world.Player.Quantile),
            $"payer quantile {world.Player.Quantile.Id} does not match [{Join(_quantiles.Select(quantile => quantile.Id))}]"));
        _conditions.Add((_, _, world) => _levels.Check("player level", world.Player.Level));
        Add("time_start", start => ReadTime(new(start), isStart: true));
        Add("time_end", end => ReadTime(new(end), isStart: false));
        Add("wallet", wallet => ReadWallet(wallet, references));
        Add("mastery", mastery => ReadMastery(mastery, references));
        Add("quest", ReadQuests);
        Add("quest_pool", ReadQuestPools);
        if (node.ContainsKey("battlepass_id"))
            _conditions.Add(ReadBattlepass(node));
        Add("health", ReadHealth);
        Add("stack_amount_1", check => ReadStackAmount(new(check), node));
        Add("stack_amount_2", check => ReadStackAmount(new(check), node));
        // The child node is ignored because StatId and StatLevelRange were already read from it
        // above.
        Add("stats", _ => CheckStat);
        // The assignment inside the call also publishes the name in Group, which is what the
        // checks of the other offers compare with.
        if (node.GetString("group") is { Length: > 0 } group)
            _conditions.Add(ReadGroup(Group = group));
        Add("clan_building_module_tier", ReadClanModule);
        Add("inventory_free_cells", cells => InBounds(new(cells), "inventory free cells", OfferPlaces.CountFreeCells));
        // The presence of the key adds the check, not its value: false is a demand of its own,
        // while a missing key demands nothing.
        if (node.ContainsKey("is_digestion_full"))
            _conditions.Add(ReadDigestion(node.GetBool("is_digestion_full")));
        Add("vip", vip => ReadVip(vip, references));
        Add("context_offer_bought_status", status => ReadOfferStatus(status, "bought", offer => offer.IsBought()));
        Add("context_offer_shown_status", status => ReadOfferStatus(status, "shown", offer => offer.IsShown()));
        if (node.ContainsKey("canyon_preset_ids"))
            _conditions.Add(ReadCanyonPresets(node.GetStringList("canyon_preset_ids")));
        Add("pet_pocket", pocket => ReadPetPocket(pocket, references));
        Add("absent_equipment", filter => ReadAbsentEquipment(new(filter, references)));

        // Runs the reader at once, so the child node is parsed while the offer is built and not at
        // each check.
        void Add(string key, Func<RawNode, Condition> read)
        {
            if (node.ContainsKey(key))
                _conditions.Add(read(node.GetNode(key)));
        }
    }

    /// <summary>
    /// A FormattableString keeps its arguments apart from its text, so the message is put together
    /// only if it gets logged.
    /// </summary>
    private delegate FormattableString? Condition(ContextOfferModel offer, string locationId, World world);

    /// <summary>Of the offers of one group, only one is ever shown.</summary>
    public string Group { get; } = "";

    public string StatId { get; }

    /// <summary>The least and the most points of the stat.</summary>
    public IReadOnlyList<int> StatLevelRange { get; }

    /// <summary>
    /// An empty list means no restriction, not that nobody matches.
    /// </summary>
    public bool MatchPayerQuantile(QuantileDescription quantile) => _quantiles.Count == 0 || _quantiles.Contains(quantile);

    public bool MatchLevel(int level) => _levels.Contains(level);

    /// <summary>The reason of the first that isn't met, which may be empty; null if all are.</summary>
    internal FormattableString? FindUnmet(ContextOfferModel offer, string locationId, World world) =>
        _conditions.Select(condition => condition(offer, locationId, world)).FirstOrDefault(reason => reason is not null);

    /// <summary>
    /// The reason is built by the caller before this runs, even when the condition is met, so its
    /// arguments must be computable in both cases. ReadGroup therefore writes "shown?." for an
    /// offer that may be null.
    /// </summary>
    private static FormattableString? Unless(bool isMet, FormattableString reason) => isMet ? null : reason;

    private static string Join<T>(IEnumerable<T> items) => string.Join(", ", items);

    private static Condition InBounds(Bounds bounds, string name, Func<World, int> getValue) =>
        (_, _, world) => bounds.Check(name, getValue(world));

    /// <summary>
    /// The three flags are ranked: single_show hides single_show_on_location, which hides
    /// single_buy. With none of them set the last branch is met, so the offer may be shown again
    /// and again.
    /// </summary>
    private static Condition ReadSingleShow(RawNode node)
    {
        var (once, oncePerLocation, untilBought) =
            (node.GetBool("single_show"), node.GetBool("single_show_on_location"), node.GetBool("single_buy"));
        return (offer, locationId, world) =>
        {
            var mode = world.Player.ContextOffersSystem.OfferMode;
            // Repeat mode adds a wait and doesn't lift the flags below. With ShowTs 1000 and a
            // delay of 3600, the offer is refused at 4599 and goes on to the flags at 4600. An
            // offer without a record has no showing to wait for.
            if (mode.Repeat && offer.IsDataExists() && world.TsNow.Now < offer.ShowTs + mode.RepeatDelay)
                return $"repeat delay {mode.RepeatDelay} is not expired";
            if (once)
                return Unless(!offer.IsShown(), $"single_show is true and offer already shown");
            return oncePerLocation
                ? Unless(!offer.IsShownOnLocation(
                    locationId), $"single_show_on_location is true and offer already shown on location {locationId}")
                : Unless(!(untilBought && offer.IsBought()), $"single_buy is true and offer already bought");
        };
    }

    /// <summary>
    /// The models are searched at each check, because they are built after the descriptions. The
    /// asking offer is among them, so once shown it also blocks itself.
    /// </summary>
    private static Condition ReadGroup(string group) => (_, _, world) =>
    {
        var shown = world.Player.ContextOffersSystem.Models.Values
            .FirstOrDefault(other => other.Description.Conditions.Group == group && other.IsShown());
        return Unless(shown is null, $"offer {shown?.Description.Id} is already shown in group {group}");
    };

    /// <summary>
    /// Ids without a model are skipped. For wanted true and statuses [true, false], "all" fails
    /// because a false is present, while without "all" one true is enough. If no id is known, "all"
    /// is met and its opposite isn't.
    /// </summary>
    private static Condition ReadOfferStatus(RawNode node, string key, Func<ContextOfferModel, bool> getStatus)
    {
        var (ids, all, wanted) = (node.GetStringList("offer_ids"), node.GetBool("all"), node.GetBool(key));
        return (_, _, world) =>
        {
            var models = world.Player.ContextOffersSystem.Models;
            var statuses = ids.Where(models.ContainsKey).Select(id => getStatus(models[id])).ToList();
            bool isMet = all ? !statuses.Contains(!wanted) : statuses.Contains(wanted);
            return Unless(isMet, $"context_offer_{key}_status {wanted} all:{all} for offers [{Join(ids)}]");
        };
    }

    /// <summary>
    /// An empty list allows every location. With locations_any_for_global_map, being outside a
    /// location on the global map is enough, whatever the id.
    /// </summary>
    private static Condition ReadLocations(RawNode node)
    {
        var (ids, orOnMap) = (node.GetStringList("locations"), node.GetBool("locations_any_for_global_map"));
        return (_, locationId, world) => Unless(
            ids.Count == 0 || ids.Contains(locationId) || (orOnMap && !world.GlobalMapMovement.IsInsideLocation),
            $"locations list [{Join(ids)}] does not contain {locationId}");
    }

    /// <summary>
    /// A location named by the node takes precedence over the one the offer is tried on.
    /// </summary>
    private static Condition ReadWeather(RawNode node, References references)
    {
        var (place, wanted) =
            (references.LocationsHistories.GetByKeyIfContains(node, "location_id"), node.GetStringDictionary("const_properties"));
        return (_, locationId, world) =>
        {
            var location = (place ?? world.References.LocationsHistories.GetValueOrDefault(locationId))?.LastVersionLocation;
            var actual = location?.CalculateCurrentLocationWeather(world).Weather.ConstProperties ?? [];
            // Except compares key and value together, so a property that is missing or has another
            // value stays in the remainder and fails the check. Extra properties of the actual
            // weather don't matter. Without a location the actual set is empty, and only an empty
            // demand is met.
            return Unless(!wanted.Except(actual).Any(), $"weather condition {Pairs(wanted)} does not met current weather {Pairs(actual)}");
        };

        static string Pairs(Dictionary<string, string> properties) =>
            string.Join(' ', properties.Select(pair => $"{pair.Key}:{pair.Value}"));
    }

    /// <summary>
    /// The time is evaluated anew at each check, as it may depend on the world. The exact moment
    /// passes for both a start and an end.
    /// </summary>
    private static Condition ReadTime(TimeJointDescription time, bool isStart) => (_, _, world) =>
    {
        double ts = time.Evaluate(world);
        return isStart
            ? Unless(world.TsNow.Now >= ts, $"time start {ts} is not reached")
            : Unless(world.TsNow.Now <= ts, $"time end {ts} is expired");
    };

    /// <summary>
    /// Sets an upper limit on the tier: with max_tier 2, a module of tier 2 passes and one of tier
    /// 3 doesn't. A missing map, building or module leaves the condition unmet. If several share a
    /// sub-type, the last one counts.
    /// </summary>
    private static Condition ReadClanModule(RawNode node)
    {
        var (buildingType, moduleType, maxTier) =
            (node.GetString("building_sub_type"), node.GetString("module_sub_type"), node.GetInt("max_tier"));
        return (_, _, world) =>
        {
            var buildings = world.GlobalMap.Current?.Buildings.Get<ClanBuildingModel>() ?? [];
            if (buildings.LastOrDefault(other => other.Description.SubType == buildingType) is not { } building)
                return $"clan building module tier building {buildingType} not found";
            if (building.Modules.Values.LastOrDefault(other => other.Description.SubType == moduleType) is not { } module)
                return $"clan building module tier module {moduleType} not found";
            return Unless(
                module.Description.Tier <= maxTier, $"clan building module tier {module.Description.Tier} is more than {maxTier}");
        };
    }

    /// <summary>
    /// The empty reason still refuses the offer, since it isn't null, but
    /// CheckAvailableInGlobalContext sees its empty format and logs no failure.
    /// </summary>
    private static Condition ReadCanyonPresets(List<string> ids) => (_, _, world) => Unless(
        world.Ladders.LadderCanyonChallenge is { GotConfig: true } && ids.Contains(world.Player.CanyonChallengeModel.GetPresetId()),
        $"");

    /// <summary>Both ends count.</summary>
    private readonly record struct Bounds(int Min, int Max)
    {
        /// <summary>
        /// A missing maximum leaves the range open: a node with only min 5 gives [5, int.MaxValue].
        /// </summary>
        public Bounds(RawNode node, string minKey = "min", string maxKey = "max")
            : this(node.GetInt(minKey), node.GetInt(maxKey, int.MaxValue))
        {
        }

        public bool Contains(int value) => Min <= value && value <= Max;

        public FormattableString? Check(string name, int value) =>
            Unless(Contains(value), $"{name} {value} is not in range [{Min}, {Max}]");
    }
}
