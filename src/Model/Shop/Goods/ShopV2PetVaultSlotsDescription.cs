/*
 * Registers the "pet_vault_slots" content type. It reads no fields of its own, since
 * ShopV2PetVaultSlotsItemModel works from the level of the player's vault.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>The next enlargement of the pet vault.</summary>
[TypeKey<ShopV2ItemDescription>("pet_vault_slots")]
public sealed class ShopV2PetVaultSlotsDescription(RawNode node, References references) : ShopV2ItemDescription(node, references)
{
    public override ShopV2ItemData ToData() => InitData(new ShopV2PetVaultSlotsItemData());
}
