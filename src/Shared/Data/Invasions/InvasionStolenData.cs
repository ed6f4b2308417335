/*
 * Records a stack id and an amount; Murvel.Shared.Data has a separate type of the same name.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Invasions;

public sealed class InvasionStolenData
{
    [JsonName("stack_id")] public string? StackId;
    [JsonName("amount")] public int Amount;
}
