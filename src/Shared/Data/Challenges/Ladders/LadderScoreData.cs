/*
 * Holds one member's standing in a ladder; LadderData uses it both for the player and for the
 * members.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class LadderScoreData
{
    [JsonName("public_uid")] public string? PublicUid;
    [JsonName("ladder_member_id")] public string? LadderMemberId;
    /// <summary>
    /// A double, although clan scores are whole numbers.
    /// </summary>
    [JsonName("score")] public double Score;
    [JsonName("place")] public int Place;

    /// <summary>Before the last count.</summary>
    [JsonName("old_place")] public int OldPlace;

    /// <summary>
    /// A plain string, unlike the UnicodeStringData in HistoryLadderScoreData.
    /// </summary>
    [JsonName("name")] public string? Name;
    [JsonName("level")] public int Level;
    [JsonName("icon")] public ClanIconData Icon = new();
    [JsonName("is_qualified")] public bool IsQualified;
    [JsonName("achievements")] public Dictionary<string, SharedAchievementData> Achievements = [];

    /// <summary>Spirit-cave abilities and their levels.</summary>
    [JsonName("abilities")] public Dictionary<string, int> Abilities = [];

    /// <summary>
    /// Has no counterpart in HistoryLadderScoreData, so it is lost when a score is kept there.
    /// </summary>
    [JsonName("is_cheater")] public bool IsCheater;
}
