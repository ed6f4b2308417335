/*
 * Holds the settings of the cave: its places, sounds, cooldown, reference damage and rooms. Rooms
 * are sorted once by number, and a room index elsewhere is a position in that list, counted from
 * 0. A division opens only the rooms whose MinDivision it reaches, which sets the length of a run.
 * The remaining methods turn difficulty, level index or rarity into the matching setting.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Places;
using Murvel.Model.Shop;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>The cave through whose rooms the player fights, choosing an ability after each.</summary>
public sealed class SpiritCaveDescription(RawNode node, Descriptions<SpiritCaveRoomDescription> rooms, References references)
{
    /// <summary>
    /// The sort gives room indexes their meaning; without it a run would follow the order of the
    /// table.
    /// </summary>
    private readonly List<SpiritCaveRoomDescription> _rooms = [.. rooms.Values.OrderBy(room => room.Number)];

    /// <summary>
    /// The position in the array is the difficulty, so the keys must stay in this order.
    /// </summary>
    private readonly float[] _mobLevelMods =
        [.. new[] { "0", "1", "2", "3" }.Select(difficulty => node.GetNode("mob_level_mods_by_difficulty").GetFloat(difficulty))];

    public string GlobalMapLocationId { get; } = node.GetId<GlobalMapLocationDescription>("global_map_location_id");

    /// <summary>Where the rooms are.</summary>
    public string LocationId { get; } = node.GetString("location_id");

    /// <summary>Where runs start.</summary>
    public string HubLocationId { get; } = node.GetString("hub_location_id");

    public string HubLocationEntranceId { get; } = node.GetId<NavigationMapEntranceDescription>("hub_location_entrance_id");
    public List<string> StartAbilitySlots { get; } = node.GetStringList("start_ability_slots");
    public AudioView? RoomMusic { get; } = references.AudioViews.GetOptional(node.TryGetNode("room_music"), "sound_id");
    public AudioView? RoomLoopSound { get; } = references.AudioViews.GetOptional(node.TryGetNode("room_loop_sound"), "sound_id");
    public AudioView? RoomStartSound { get; } = references.AudioViews.GetOptional(node.TryGetNode("room_start_sound"), "sound_id");
    public AudioView? RoomFinishSound { get; } = references.AudioViews.GetOptional(node.TryGetNode("room_finish_sound"), "sound_id");
    public string TimeToRetryText { get; } = node.GetTerm("time_to_retry_text");
    public string QuestPoolId { get; } = node.GetString("quest_pool_id");

    /// <summary>Seconds from the start of one run to that of the next.</summary>
    public double Cooldown { get; } = node.GetDouble("cooldown");

    public DonutTimeCoinDefinitionDescription ResetCooldownHourPrice { get; } =
        references.CoinDefinitions.Get<DonutTimeCoinDefinitionDescription>(node.GetString("reset_cooldown_hour_price"));

    /// <summary>What the damage of abilities and traps is a multiple of.</summary>
    public AmountPerDivision ReferenceDamage { get; } = new(node.GetNode("reference_damage"));

    /// <summary>
    /// Each colour falls back to 1, 1, 1, 1 when its key is missing.
    /// </summary>
    public Dictionary<SpiritCaveAbilityRarity, Vector4> RarityColorTint { get; } =
        ByRarity(key => node.GetNode("rarity_color_tint").GetColorIn255Format(key, 1, 1, 1, 1));

    public Dictionary<SpiritCaveAbilityRarity, string> RarityLocalize { get; } =
        ByRarity(key => node.GetNode("rarity_localize").GetTerm(key));

    public bool IsAllowedOnLocation(string locationId) => locationId == LocationId || locationId == HubLocationId;

    /// <summary>
    /// Null outside the list, also for -1, which is what asking for the room before the first one
    /// comes to.
    /// </summary>
    public SpiritCaveRoomDescription? GetRoom(int roomIndex) => _rooms.ElementAtOrDefault(roomIndex);

    public List<SpiritCaveRoomDescription> GetRoomsByLevelIndex(int levelIndex) => _rooms.FindAll(room => room.LevelIndex == levelIndex);

    /// <summary>
    /// Callers use this count as the limit for room indexes, so rooms for higher divisions have to
    /// come last in number. With MinDivision 0, 0 and 1, division 0 has two rooms, at indexes 0 and
    /// 1.
    /// </summary>
    public int GetRoomsCount(int division) => _rooms.Count(room => room.MinDivision <= division);

    /// <summary>
    /// The appended 0 gives Max something to return when no room is open to the division; an empty
    /// sequence would throw.
    /// </summary>
    public int GetMaxLevelIndex(int division) =>
        _rooms.Where(room => room.MinDivision <= division).Select(room => room.LevelIndex).Append(0).Max();

    /// <summary>
    /// Difficulties out of range take the nearest entry: -1 reads the first, 7 the last.
    /// </summary>
    public float GetDifficultyLevelMod(int difficulty) => _mobLevelMods[Math.Clamp(difficulty, 0, _mobLevelMods.Length - 1)];

    /// <summary>
    /// Covers every value of the enum, Unknown included, and reads each under its name in lower
    /// case, such as "epic" for Epic.
    /// </summary>
    private static Dictionary<SpiritCaveAbilityRarity, T> ByRarity<T>(Func<string, T> read) =>
        Enum.GetValues<SpiritCaveAbilityRarity>().ToDictionary(rarity => rarity, rarity => read(rarity.ToString().ToLowerInvariant()));
}
