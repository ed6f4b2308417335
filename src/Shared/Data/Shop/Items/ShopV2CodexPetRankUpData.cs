using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class ShopV2CodexPetRankUpData : ShopV2ItemData
{
    [JsonName("codex_record_id")] public string? CodexRecordId;
    [JsonName("dna_amount")] public int DnaAmount;
}
