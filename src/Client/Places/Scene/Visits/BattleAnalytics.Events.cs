/*
 * Turns the tallies of a visit into analytics events for entering, leaving, death and a finished
 * canyon challenge. The starting facts are gathered once and repeated in both area events, which
 * SendArea completes with the player's state at the moment of sending. Collect flattens the fields
 * into a dictionary, so their order decides which value wins. Leaving is reported once per visit,
 * and the experience batched until then goes out right after it.
 */
using System.Globalization;
using Murvel.Client.Characters;
using Murvel.Client.Support;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <content>The events of a visit.</content>
public sealed partial class BattleAnalytics
{
    /// <summary>What both the event of entering and that of leaving say of the beginning.</summary>
    private readonly Field[] _start;
    private readonly double _startTime;
    /// <summary>
    /// Leaving can be reported from a pause and again from Dispose; this lets only the first
    /// through.
    /// </summary>
    private bool _analyticsSended;

    private double TimeSpent => Battle.Stage.Time.RealNow - _startTime;

    private int WeaponsCount => CountDurable(PlayerModel.Inventories, "weapon") + CountDurable(PlayerModel.Equip, "weapon");

    /// <summary>
    /// Amount times healing per piece, over all carried food: 3 pieces with 20 health and 5
    /// regeneration give 75. It takes in transport and wagon, unlike the weapon count, which looks
    /// at inventory and equipment.
    /// </summary>
    private int HealCount => Carried().SelectMany(static inventories => inventories.GetAllStacks())
        .Where(static stack => stack.GetDescription().UseBehaviour is FoodInventoryItemBehaviourDescription)
        .Sum(static food => (int)(food.GetAmount() * (food.GetStat("health") + food.GetStat("health_regen"))));

    private bool HasBinoculars => PlayerModel.Inventories.GetAllStacks().Concat(PlayerModel.Equip.GetAllStacks())
        .Any(static stack => stack.GetDescription().UseBehaviour is BinocularsInventoryItemBehaviourDescription);

    public void SendDeath(string reason, bool isFirstDeath) => Manager.AnalyticsManager.SendBattlePlayerDeath(Collect(
    [
        ("is_event", 0), Exact("in_game_time", Player.PlayingTimeTs), Exact("location_time", (float)TimeSpent), ("death_cause", reason),
        Field.Flag("is_first_death", isFirstDeath), ("hard", (int)Player.Donut.Amount),
    ]));

    /// <summary>
    /// The invariant culture keeps the decimal separator a point on every device, whatever its
    /// language.
    /// </summary>
    private static Field Exact(string key, IFormattable number) => new(key, number.ToString(null, CultureInfo.InvariantCulture));

    private static string JsonList(IEnumerable<string> ids) => $"[{string.Join(',', ids.Select(static id => $"\"{id}\""))}]";

    /// <summary>Of two fields with one key the later counts.</summary>
    private static Dictionary<string, string> Collect(IEnumerable<Field> fields)
    {
        Dictionary<string, string> collected = [];
        foreach (var (key, value) in fields)
        {
            // A null value is left out and doesn't erase an earlier value of the same key; callers
            // use null for fields that don't apply.
            if (value is not null)
                collected[key] = value;
        }

        return collected;
    }

    private Field[] DescribeStart()
    {
        // Counts a quest only if one of its active subjects names this location; a quest with just
        // finished subjects here is left out.
        var quests = World.QuestSystem.GetActiveQuests()
            .Where(quest => quest.Subjects.Any(subject => subject.IsActive && subject.GlobalMapLocationIds.Contains(LevelId)))
            .Select(static quest => quest.Id).ToList();
        return
        [
            ("location_name", LevelId), ("is_event", 0), ("active_quest_id", JsonList(quests)), Field.Flag("is_quest", quests.Count > 0),
            ("weapons_start", WeaponsCount), ("heal_start", HealCount), ("sys_memory", DeviceFacts.MemoryMegabytes),
            Exact("absorbe", BattleSystemFormulas.CalculateDamageAbsorb(PlayerModel, World)), Field.Flag("has_telescope", HasBinoculars),
            .. DescribeRaid(),
        ];
    }

    /// <summary>As which of the clan's attackers the player comes, and to whom.</summary>
    private Field[] DescribeRaid()
    {
        if (Player.ClanPvP.GetAssaultData(Battle.Location.GlobalMapLocationId) is not { } raid)
            return [];

        // The wave is one more than the attackers before: an AttackersCount of 2 gives wave 3.
        // When it is 0, the members who have finished their attack are counted instead.
        var earlier = raid.AttackersCount > 0 ? raid.AttackersCount : raid.FinishAttackMemberUids.Count;
        return [Field.Flag("round", raid.IsRevenge), ("wave", earlier + 1), ("enemy_alliance_id", raid.ClanInfo?.ClanUid)];
    }

    private void SendEnterAnalytics(bool isTeleportIn) => SendArea(
    [
        ("status", "in"), ("via", isTeleportIn ? "teleport" : null),
        ("safe_count", PlaceId == "Town" ? Battle.Location.DragboxObjects.GetCount().ToStringLookup() : null),
    ]);

    private void SendLeaveAnalytics()
    {
        if (_analyticsSended)
            return;

        // Set before anything is sent, so that a further call returns at once.
        _analyticsSended = true;
        // Has to precede CollectAnalyticsData below, as it gives the carried items their final
        // status and refreshes the pets' health.
        _durability?.OnLeaveLocation();
        var (quality, device) = (Manager.QualityManager, Manager.DeviceProfilesManager.CurrentDeviceProfile?.Settings);
        SendArea(
        [
            ("status", "out"), ("af_content", _customLeaveContext ?? "global_map"), Exact("time_spent", (float)TimeSpent),
            ("frags", _frags), Field.Flag("died", _isDead), ("hit_point_healed", _healthHealed), ("hit_point_lost", _healthLost),
            Field.Flag("is_full", PlayerModel.Inventories.OccupiedCellsCount() == PlayerModel.Inventories.CellsCount()),
            ("weapons_finish", WeaponsCount), ("heal_finish", HealCount),
            ("weapons_points_lost", _weaponDurabilityDiff), ("def_points_lost", _armorDurabilityDiff),
            Field.Flag("is_wendigo", _wendigoMetPlayer), ("wendigo_hit_point_lost", _healthLostToWendigo),
            ("average_fps", Battle.FrametimeAnalytics.AverageFPS), ("target_fps", quality.TargetFps),
            ("recommended_fps", device?.RecommendedFps.ToStringLookup()),
            Field.Flag("is_recommended_quality_level", quality.CurrentQualityType == device?.RecommendedQualityLevel),
            ("via", _isTeleportOut ? "teleport" : null), Field.Positive("points", _bestCanyonScore),
            .. _durability?.CollectAnalyticsData() ?? [],
        ]);

        // Sent here because HandleExperience only adds these up. A source that gave nothing is
        // skipped, and the sub-place is lost in the summing, hence the empty text.
        foreach (var (place, (amount, levelUp)) in _batchedExp)
        {
            if (amount > 0)
                Manager.AnalyticsManager.SendExpGained(amount, levelUp, place, "");
        }
    }

    private void SendArea(Field[] own)
    {
        // The pet that is out now. Its losses are sent as 0 when none is out, even if one was hurt
        // earlier in the visit.
        var pet = Player.Pets.Pets.SpawnedPet;
        // Later fields win: the spirit cave's round and wave, coming last, replace those that a
        // clan raid put into the start fields.
        var fields = Collect(
        [
            .. _start, .. own, ("level", Player.Level), Exact("in_game_time", Player.PlayingTimeTs),
            ("telescope_use_cnt", _binocularsUseCount),
            ("food_consumed", JsonList(PlayerModel.Digestion.Slots.Select(static slot => slot.CurrentStack?.Id ?? ""))),
            Field.Positive("pet_hit_point_lost", pet is null ? 0 : _petHealthLost),
            Field.Positive("pet_died", pet is null ? 0 : _petWoundsCount), .. DescribeSpiritCave(),
        ]);
        Manager.AnalyticsManager.SendBattleArea(PetAnalytics.AddPetAnalytics(pet, fields));
    }

    private Field[] DescribeSpiritCave()
    {
        if (Player.SpiritCaveModel is not { IsActive: true } cave)
            return [];

        // Each perk is written as id and level, so two of them give a text like [a:2,b:1], without
        // quotes.
        var perks = cave.Abilities.GetLearnedAbilities().Select(static ability => $"{ability.Description.Id}:{ability.Level}");
        return [("player_perks", $"[{string.Join(',', perks)}]"), ("round", cave.AttemptsCount), ("wave", cave.RoomIndex),
            ("division", cave.Division)];
    }

    private void OnCanyonChallengeFinished()
    {
        if (World.Ladders.LadderCanyonChallenge is not { } run)
            return;

        // Several runs may end in one visit; the best score is kept for the points of the leave
        // event, while each run is also reported by itself below.
        _bestCanyonScore = Math.Max(_bestCanyonScore, run.Score);
        var ladder = World.Ladders.GetLadderModelByViewId(World.References.LadderSystem.CanyonLadderViewId);
        // Takes the wear as it stands in mid-visit, without source and status. Where durability
        // isn't tracked this is null, and no wear fields are added.
        var wear = _durability?.CollectCurrentAnalyticsData().Where(static field => field.Key is not ("equip_source" or "equip_status"));
        Manager.AnalyticsManager.SendArenaComplete(Collect(
        [
            ("amount", run.Score), ("division", ladder?.Division ?? 0), ("round", run.TotalRunsCount), ("count", run.CycleRunsCount),
            ("wave", run.CompletedWavesCount), Exact("time_spent", run.GetTotalTime()), ("ladder_id", run.ParticipateLadderId),
            .. wear ?? [],
        ]));
    }
}
