using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("abandoned_cart_offer")]
public sealed class AbandonedCartContextOfferData : ContextOfferData
{
    /// <summary>The pack that the offer brings back.</summary>
    [JsonName("target_pack_id")] public string? TargetPackId;
}
