/*
 * Refers to a pet by instance id alone and holds no target level.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("pet_leveling")]
public sealed class ShopV2PetLevelingData : ShopV2ItemData
{
    [JsonName("pet_instance_id")] public string? PetInstanceId;
}
