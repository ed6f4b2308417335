/*
 * Carries the four fuel values of a defender between JSON and the clan message unchanged; how much
 * has burnt since LastTs isn't worked out here.
 */
using Murvel.Shared.Network.Clans.Building;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>The food that keeps a defender at its post. Times are in seconds.</summary>
public sealed class MockCharacterFuelData
{
    public MockCharacterFuelData()
    {
    }

    /// <summary>
    /// Values are matched by position. LastTs and AssignTs are both doubles, so swapping them on
    /// one side would still compile and mix up the two times.
    /// </summary>
    public MockCharacterFuelData(RawNode json) => (LastTs, Amount, StackId, AssignTs) =
        (json.GetDouble("last_ts"), json.GetInt("amount"), json.GetString("stack_id"), json.GetDouble("assign_ts"));

    public MockCharacterFuelData(CharacterFuelData data) =>
        (LastTs, Amount, StackId, AssignTs) = (data.LastTs, data.Amount, data.StackId, data.AssignTs);

    public double LastTs { get; set; }

    public int Amount { get; set; }

    public string? StackId { get; set; }

    public double AssignTs { get; set; }

    public RawNode ToJson() => new() { ["last_ts"] = LastTs, ["amount"] = Amount, ["stack_id"] = StackId, ["assign_ts"] = AssignTs };

    public CharacterFuelData ToData() => new() { LastTs = LastTs, Amount = Amount, StackId = StackId, AssignTs = AssignTs };
}
