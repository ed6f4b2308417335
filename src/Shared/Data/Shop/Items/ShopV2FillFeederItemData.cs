/*
 * Names the stack that goes into a feeder and how many units of it.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("fill_feeder")]
public sealed class ShopV2FillFeederItemData : ShopV2ItemData
{
    [JsonName("stack_id")] public string? StackId;
    [JsonName("stack_amount")] public int StackAmount;
}
