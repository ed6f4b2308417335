/*
 * Gives a backpack by stack id with its own stats and flucts; unlike ShopV2StackItemData it has no
 * amount.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("backpack_item")]
public sealed class ShopV2BackpackItemData : ShopV2ItemData
{
    [JsonName("stack_id")] public string? StackId;
    [JsonName("stack_stats")] public Dictionary<string, float> StackStats = [];
    [JsonName("stack_flucts")] public Dictionary<string, float> StackFlucts = [];
}
