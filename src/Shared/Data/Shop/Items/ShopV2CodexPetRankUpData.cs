/*
 * Pairs a codex record with an amount of DNA, a whole number that starts at 0.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("codex_pet_rank_up")]
public sealed class ShopV2CodexPetRankUpData : ShopV2ItemData
{
    [JsonName("codex_record_id")] public string? CodexRecordId;
    [JsonName("dna_amount")] public int DnaAmount;
}
