/*
 * Keeps one member's result in a finished ladder, close to LadderScoreData but without its cheater
 * flag.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class HistoryLadderScoreData
{
    [JsonName("ladder_member_id")] public string? LadderMemberId;
    [JsonName("public_uid")] public string? PublicUid;
    [JsonName("score")] public double Score;
    [JsonName("place")] public int Place;
    [JsonName("old_place")] public int OldPlace;
    /// <summary>
    /// An object here, while LadderScoreData holds a plain string under the same key, so the name
    /// must be converted.
    /// </summary>
    [JsonName("name")] public UnicodeStringData Name = new();
    [JsonName("level")] public int Level;
    [JsonName("icon")] public ClanIconData Icon = new();
    [JsonName("is_qualified")] public bool IsQualified;
    [JsonName("achievements")] public Dictionary<string, SharedAchievementData> Achievements = [];
    [JsonName("abilities")] public Dictionary<string, int> Abilities = [];
}
