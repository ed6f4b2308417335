using Murvel.Shared.Network.Clans.Building;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>What a member can do at a module, as it stands.</summary>
public sealed class MockActiveBonusData
{
    public MockActiveBonusData()
    {
    }

    public MockActiveBonusData(RawNode json)
    {
        FuelAmount = json.GetInt("fuel_amount");
        LastFuelTs = json.GetDouble("last_fuel_ts");
        FuelIsTicking = json.GetBool("fuel_is_ticking");
        Amount = json.GetDouble("amount");
        MembersAmounts = json.GetIntDictionary("members_amounts");
    }

    public int FuelAmount { get; set; }

    /// <summary>Since when the fuel burns or, if uses cost fuel, the amount. In seconds.</summary>
    public double LastFuelTs { get; set; }

    public bool FuelIsTicking { get; set; }

    /// <summary>Gold, or what is left of a boost.</summary>
    public double Amount { get; set; }

    /// <summary>The gold that waits for each member, by member uid.</summary>
    public Dictionary<string, int> MembersAmounts { get; } = [];

    public RawNode ToJson() => new()
    {
        ["fuel_amount"] = FuelAmount,
        ["last_fuel_ts"] = LastFuelTs,
        ["fuel_is_ticking"] = FuelIsTicking,
        ["amount"] = Amount,
        ["members_amounts"] = MembersAmounts.Count > 0 ? MembersAmounts.ToDictionary() : null,
    };

    public ActiveBonusData ToData() => new()
    {
        FuelAmount = FuelAmount,
        LastFuelTs = LastFuelTs,
        FuelIsTicking = FuelIsTicking,
        Amount = Amount,
        ByMemberValues = MembersAmounts.Count > 0 ? MembersAmounts.ToDictionary() : null,
    };
}
