using MessagePack;

namespace Murvel.Shared.Network.Clans;

[MessagePackObject]
public sealed class ClanInfoData
{
    [Key(0)] public string? LeaderName;
    [Key(1)] public string? ClanName;
    [Key(2)] public string? WelcomeMessage;
    [Key(3)] public string? ClanUid;
    [Key(4)] public string? Language;
    [Key(5)] public int Activity;
    [Key(6)] public int GoldIncome;
    [Key(7)] public int Score;
    [Key(8)] public int MembersCount;
    [Key(9)] public int MaxMembersCount;
    [Key(10)] public ClanIconData? IconData;
    [Key(11)] public int ClanDivision;
}
