/*
 * Holds a clan's profile and converts it between three forms: saved JSON, the network's
 * ClanInfoData and this changeable copy. A new field has to be added to both constructors, ToJson
 * and ToData, or it is silently lost on one of these ways. The flag is a nested object that does
 * its own converting.
 */
using Murvel.Shared.Network.Clans;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>The clan under attack, as it was when the assault began.</summary>
public sealed class MockClanInfoData
{
    public MockClanInfoData()
    {
    }

    public MockClanInfoData(RawNode json)
    {
        LeaderName = json.GetString("leader_name");
        ClanName = json.GetString("clan_name");
        WelcomeMessage = json.GetString("welcome_message");
        ClanUid = json.GetString("clan_uid");
        Language = json.GetString("language");
        Activity = json.GetInt("activity");
        GoldIncome = json.GetInt("gold_income");
        Score = json.GetInt("score");
        MembersCount = json.GetInt("members_count");
        MaxMembersCount = json.GetInt("max_members_count");
        ClanDivision = json.GetInt("clan_division");
        IconData = new MockClanIconData(json.GetNode("icon_data"));
    }

    /// <summary>
    /// Takes a snapshot: numbers and strings are copied and the icon gets an object of its own, so
    /// later changes to the given data don't show here.
    /// </summary>
    public MockClanInfoData(ClanInfoData data)
    {
        (LeaderName, ClanName, WelcomeMessage, ClanUid, Language) =
            (data.LeaderName, data.ClanName, data.WelcomeMessage, data.ClanUid, data.Language);
        (Activity, GoldIncome, Score, MembersCount, MaxMembersCount, ClanDivision) =
            (data.Activity, data.GoldIncome, data.Score, data.MembersCount, data.MaxMembersCount, data.ClanDivision);
        // A clan without an icon gets one made from a fresh ClanIconData, so IconData is never
        // null after this constructor.
        IconData = new MockClanIconData(data.IconData ?? new ClanIconData());
    }

    public string? LeaderName { get; set; }

    public string? ClanName { get; set; }

    public string? WelcomeMessage { get; set; }

    public string? ClanUid { get; set; }

    public string? Language { get; set; }

    public int Activity { get; set; }

    public int GoldIncome { get; set; }

    public int Score { get; set; }

    public int MembersCount { get; set; }

    public int MaxMembersCount { get; set; }

    public int ClanDivision { get; set; }

    /// <summary>
    /// Null after the empty constructor until it is set; ToJson and ToData then pass the null on.
    /// </summary>
    public MockClanIconData? IconData { get; set; }

    /// <summary>
    /// The keys must stay the ones that the JSON constructor reads, since files already saved hold
    /// them.
    /// </summary>
    public RawNode ToJson() => new()
    {
        ["leader_name"] = LeaderName,
        ["clan_name"] = ClanName,
        ["welcome_message"] = WelcomeMessage,
        ["clan_uid"] = ClanUid,
        ["language"] = Language,
        ["activity"] = Activity,
        ["gold_income"] = GoldIncome,
        ["score"] = Score,
        ["members_count"] = MembersCount,
        ["max_members_count"] = MaxMembersCount,
        ["clan_division"] = ClanDivision,
        ["icon_data"] = IconData?.ToJson(),
    };

    public ClanInfoData ToData() => new()
    {
        LeaderName = LeaderName,
        ClanName = ClanName,
        WelcomeMessage = WelcomeMessage,
        ClanUid = ClanUid,
        Language = Language,
        Activity = Activity,
        GoldIncome = GoldIncome,
        Score = Score,
        MembersCount = MembersCount,
        MaxMembersCount = MaxMembersCount,
        ClanDivision = ClanDivision,
        IconData = IconData?.ToData(),
    };
}
