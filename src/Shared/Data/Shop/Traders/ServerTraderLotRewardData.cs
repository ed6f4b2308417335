/*
 * What a lot gives: a stack with an amount and level, gold, or both; a null stack id names no
 * item.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class ServerTraderLotRewardData
{
    [JsonName("stack_id")] public string? StackId;
    [JsonName("item_amount")] public int ItemAmount;
    [JsonName("item_level")] public int ItemLevel;
    [JsonName("gold_amount")] public int GoldAmount;
}
