using Murvel.Client.Interface;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Sells more room in the pet vault.</summary>
[TypeKey<DialogController>("shop_v2_pet_cells_pack")]
public sealed class ShopV2PetCellsPackDialog : ShopV2CommonPackDialog;
