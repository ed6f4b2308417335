/*
 * Wraps the description of a pet with the player's level and two flags for the kind of purchase;
 * the pet may be null.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("pet")]
public sealed class ShopV2PetItemData : ShopV2ItemData
{
    [JsonName("pet")] public ShopV2PetData? Pet;
    [JsonName("player_level")] public int PlayerLevel;
    [JsonName("is_worker_purchase")] public bool IsWorkerPurchase;
    [JsonName("is_codex_purchase")] public bool IsCodexPurchase;
}
