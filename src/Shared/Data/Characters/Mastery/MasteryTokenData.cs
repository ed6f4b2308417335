/*
 * Stores how many mastery tokens of one sort are held, as an entry of MasteryTokensData.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class MasteryTokenData
{
    [JsonName("amount")] public int Amount;
}
