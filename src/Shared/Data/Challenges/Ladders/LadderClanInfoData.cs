/*
 * Describes a clan for the ladder's top list: its names, language, income, score, size and
 * division.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class LadderClanInfoData
{
    [JsonName("leader_name")] public string? LeaderName;
    [JsonName("clan_name")] public string? ClanName;
    [JsonName("clan_uid")] public string? ClanUid;
    [JsonName("language")] public string? Language;
    [JsonName("gold_income")] public int GoldIncome;
    [JsonName("score")] public int Score;
    [JsonName("members_count")] public int MembersCount;
    [JsonName("max_members_count")] public int MaxMembersCount;
    /// <summary>
    /// Starts as a default icon, while the names stay null until they are set.
    /// </summary>
    [JsonName("icon_data")] public ClanIconData IconData = new();
    [JsonName("clan_division")] public int ClanDivision;
}
