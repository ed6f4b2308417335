namespace Murvel.Shared.Data;

public sealed class ShopV2PetVaultSlotsItemData : ShopV2ItemData;
