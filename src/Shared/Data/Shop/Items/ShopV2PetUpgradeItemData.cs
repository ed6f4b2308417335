/*
 * Targets an existing pet by instance id and carries whole-number flucts for health and strength,
 * both 0 by default.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("pet_upgrade")]
public sealed class ShopV2PetUpgradeItemData : ShopV2ItemData
{
    [JsonName("pet_instance_id")] public string? PetInstanceId;
    [JsonName("health_fluct")] public int HealthFluct;
    [JsonName("strength_fluct")] public int StrengthFluct;
}
