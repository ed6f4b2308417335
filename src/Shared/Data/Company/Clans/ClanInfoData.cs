/*
 * Describes a clan to the player: its texts, score, income, size and icon.
 * ClanCommandToDataConverter.GetClanInfo fills it from a network message, and assaults keep one
 * for the clan concerned.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class ClanInfoData
{
    /// <summary>
    /// The three texts start as empty wrappers, while ClanUid and Language start null and need a
    /// check.
    /// </summary>
    [JsonName("leader_name")] public UnicodeStringData LeaderName = new();
    [JsonName("clan_name")] public UnicodeStringData ClanName = new();
    [JsonName("welcome_message")] public UnicodeStringData WelcomeMessage = new();
    [JsonName("clan_uid")] public string? ClanUid;
    [JsonName("language")] public string? Language;
    [JsonName("gold_income")] public int GoldIncome;
    [JsonName("score")] public int Score;
    [JsonName("members_count")] public int MembersCount;
    [JsonName("max_members_count")] public int MaxMembersCount;
    [JsonName("clan_icon")] public ClanIconData IconData = new();
    [JsonName("clan_division")] public int ClanDivision;
}
