/*
 * Gives DNA for one codex pet; Amount is saved as "pet_dna_amount", not "amount".
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("pet_dna")]
public sealed class ShopV2PetDnaItemData : ShopV2ItemData
{
    [JsonName("codex_pet_id")] public string? CodexPetId;
    [JsonName("pet_dna_amount")] public int Amount;
}
