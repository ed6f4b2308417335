/*
 * Gives several mastery tokens at once for one ability; the token dictionary is null until set, so
 * check before reading it.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("mastery_token_pack")]
public sealed class ShopV2MasteryTokenPackItemData : ShopV2ItemData
{
    [JsonName("mastery_ability_id")] public string? MasteryAbilityId;

    /// <summary>By mastery token id.</summary>
    [JsonName("tokens")] public Dictionary<string, int>? Tokens;
}
