/*
 * Carries no slot count; the kind "pet_vault_slots" and the shared fields are its content.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("pet_vault_slots")]
public sealed class ShopV2PetVaultSlotsItemData : ShopV2ItemData;
