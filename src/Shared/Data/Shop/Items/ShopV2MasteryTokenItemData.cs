/*
 * Gives an amount of one mastery token; the pack variant holds several token ids.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("mastery_token")]
public sealed class ShopV2MasteryTokenItemData : ShopV2ItemData
{
    [JsonName("mastery_token_id")] public string? MasteryTokenId;
    [JsonName("amount")] public int Amount;
}
