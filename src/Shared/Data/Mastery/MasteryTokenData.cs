/*
 * Stores how many of a mastery token there are, 0 in a new record.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Mastery;

public sealed class MasteryTokenData
{
    [JsonName("amount")] public int Amount;
}
