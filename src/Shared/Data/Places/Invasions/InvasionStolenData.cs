/*
 * Records a stolen stack's id and amount, for single attackers and for the additional thefts.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class InvasionStolenData
{
    [JsonName("stack_id")] public string? StackId;
    [JsonName("amount")] public int Amount;
}
