/*
 * Describes one gift together with its sender and receiver. One record type serves all kinds of
 * gift, so the fields of the other kinds can be null and a reader has to check which are set.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>An item, a coin, a pet or a battle-pass premium.</summary>
public sealed class GiftData
{
    [JsonName("itemid")] public string? ItemId;
    [JsonName("count")] public int Count;
    /// <summary>
    /// Null unless set, unlike the collections elsewhere that start empty.
    /// </summary>
    [JsonName("stats")] public Dictionary<string, float>? Stats;
    [JsonName("fluct_modifiers")] public Dictionary<string, float>? FluctModifiers;
    [JsonName("coin_id")] public string? CoinId;
    [JsonName("pet")] public ShopV2PetData? Pet;
    [JsonName("battlepass_premium")] public BattlepassPremiumGiftData? BattlepassPremium;
    [JsonName("sender")] public string? Sender;
    [JsonName("receiver")] public string? Receiver;
}
