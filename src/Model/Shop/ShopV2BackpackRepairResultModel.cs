using Murvel.Model.Items;
using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <summary>What became of the player's backpacks in a purchase, for the window that shows it.</summary>
public sealed class ShopV2BackpackRepairResultModel
{
    public DurabilityInventoryStack? TargetBackpack { get; init; }
    public DurabilityInventoryStack? OldEquipedBackpack { get; init; }
    public DurabilityInventoryStackData? BackpackData { get; init; }
    public InventoryStackDescription? BackpackDescription { get; init; }
    public ShopV2ItemRepairResult CalculatedResult { get; init; }
}
