/*
 * Describes a clan as others see it, from its names and icon to its score and member counts.
 * Search results, the player's own clan data and assault data share this type, so a changed key or
 * JSON name affects them all.
 */
using MessagePack;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Network.Clans;

[MessagePackObject]
public sealed class ClanInfoData
{
    [Key(0), JsonName("leader_name")] public string? LeaderName;
    [Key(1), JsonName("clan_name")] public string? ClanName;
    [Key(2), JsonName("welcome_message")] public string? WelcomeMessage;
    [Key(3), JsonName("clan_uid")] public string? ClanUid;
    [Key(4), JsonName("language")] public string? Language;
    [Key(5), JsonName("activity")] public int Activity;
    [Key(6), JsonName("gold_income")] public int GoldIncome;
    [Key(7), JsonName("score")] public int Score;
    [Key(8), JsonName("members_count")] public int MembersCount;
    /// <summary>
    /// Together with MembersCount this tells whether the clan is full.
    /// </summary>
    [Key(9), JsonName("max_members_count")] public int MaxMembersCount;
    [Key(10), JsonName("icon_data")] public ClanIconData? IconData;
    [Key(11), JsonName("clan_division")] public int ClanDivision;
}
