/*
 * Holds mastery tokens by key; a key that is absent has no record, which readers must handle.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class MasteryTokensData
{
    [JsonName("tokens")] public Dictionary<string, MasteryTokenData> Tokens = [];
}
