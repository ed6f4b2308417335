namespace Murvel.Shared.Data.Shop.Items;

public sealed class ShopV2PetVaultSlotsItemData : ShopV2ItemData;
