/*
 * Gives an amount of one item stack, with stats and flucts keyed by string. Both dictionaries
 * start empty, while the stack id starts null.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("stack")]
public sealed class ShopV2StackItemData : ShopV2ItemData
{
    [JsonName("stack_id")] public string? StackId;
    [JsonName("stack_amount")] public int StackAmount;
    [JsonName("stack_stats")] public Dictionary<string, float> StackStats = [];
    [JsonName("stack_flucts")] public Dictionary<string, float> StackFlucts = [];
}
