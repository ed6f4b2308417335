/*
 * Stores the charge of an egg group, 0 in a new record.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class PetEggGroupData
{
    [JsonName("charge")] public int Charge;
}
