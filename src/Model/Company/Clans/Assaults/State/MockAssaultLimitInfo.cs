/*
 * Keeps a clan's daily assault count, its limit and a flag for having reached it, reads and writes
 * them as JSON under the same keys, and copies them into AssaultsLimitInfo. The flag is stored and
 * not derived: raising the count from 4 to 5 with a limit of 5 leaves it as it was.
 */
using Murvel.Shared.Network.Clans.PvP;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>How many assaults a clan has started today.</summary>
public sealed class MockAssaultLimitInfo
{
    public MockAssaultLimitInfo()
    {
    }

    public MockAssaultLimitInfo(RawNode json)
    {
        DailyLimitReached = json.GetBool("daily_limit_reached");
        DailyAssaultsCount = json.GetInt("daily_assaults_count");
        DailyAssaultsLimit = json.GetInt("daily_assaults_limit");
    }

    public bool DailyLimitReached { get; set; }

    public int DailyAssaultsCount { get; set; }

    public int DailyAssaultsLimit { get; set; }

    public RawNode ToJson() => new()
    {
        ["daily_assaults_count"] = DailyAssaultsCount,
        ["daily_assaults_limit"] = DailyAssaultsLimit,
        ["daily_limit_reached"] = DailyLimitReached,
    };

    public AssaultsLimitInfo ToData() => new()
    {
        DailyLimitReached = DailyLimitReached, DailyAssaultsCount = DailyAssaultsCount, DailyAssaultsLimit = DailyAssaultsLimit,
    };
}
