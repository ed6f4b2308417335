/*
 * Adds the last pet that triggered the offer and a show time separate from the inherited ShowTs.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("pet_offer")]
public sealed class PetContextOfferData : ContextOfferData
{
    [JsonName("last_triggered_pet_id")] public string? LastTriggeredPetId;
    [JsonName("triggered_pet_show_ts")] public double TriggeredPetShowTs;
}
