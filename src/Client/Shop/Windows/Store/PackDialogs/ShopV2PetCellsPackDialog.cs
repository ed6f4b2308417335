namespace Murvel.Client.Shop;

/// <summary>Sells more room in the pet vault.</summary>
public sealed class ShopV2PetCellsPackDialog : ShopV2CommonPackDialog
{
    public override string DialogId => "shop_v2_pet_cells_pack";
}
