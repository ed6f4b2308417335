/*
 * Saves a defender's fuel: the amount, the id of its stack, and the times that go with it.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class DefenceSlotFuelData
{
    [JsonName("last_ts")] public double LastTs;
    [JsonName("amount")] public int Amount;
    [JsonName("stack_id")] public string? StackId;
    [JsonName("assign_ts")] public double AssignTs;
}
