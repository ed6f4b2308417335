/*
 * Looks for a damaged stack of the configured backpack on the player and at home, and passes if
 * nothing there outranks it and only materials stand in the way of its repair. Check finds the
 * stack and compares ranks; LacksOnlyMaterials judges the home workbench.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Shop;

/// <summary>Comes when the player's best backpack is damaged, and there is a workbench but no materials to repair it.</summary>
[TypeKey<ContextOfferModel>("backpack_repair")]
public sealed class BackpackRepairContextOfferModel(
    BackpackRepairContextOfferDescription description, Dictionary<string, ContextOfferData> records, World world)
    : ContextOfferModel(description, records, world)
{
    public bool Check()
    {
        List<IInventories> places = [.. OfferPlaces.OnPlayer(World), .. OfferPlaces.AtHome(World)];
        var damaged = new StackCheckDescription([description.RepairableStackId], []).Find(places)
            .OfType<DurabilityInventoryStack>()
            .FirstOrDefault(stack => stack.Durability < stack.MaxDurability);
        // Whole backpacks are compared too, so a better one anywhere in these places stops the
        // offer, while one of equal rank doesn't.
        return damaged is not null
            && LacksOnlyMaterials(damaged)
            && new StackCheckDescription([], [TopBackpackComparer.BackpackTag]).Find(places)
                .All(other => TopBackpackComparer.GetRank(other.GetDescription()) <= TopBackpackComparer.GetRank(damaged.GetDescription()));
    }

    /// <summary>
    /// The stack's tier must be above 0 and within the workbench's reach. Comparing with false
    /// matters: a missing recipe gives null and so no offer, and only a recipe that the home
    /// storage can't cover passes.
    /// </summary>
    private bool LacksOnlyMaterials(DurabilityInventoryStack stack) =>
        World.GlobalMap.GetHomeLocation() is { } home
        && home.Buildings.Get<WorkbenchBuildingModel>().Select(building => building.Workbench).OfType<RepairWorkbench>().FirstOrDefault()
            is { } workbench
        && stack.GetDescription().Tier is > 0 and var tier
        && tier <= workbench.RepairableItemTier
        && workbench.GetRecipe(stack)?.CheckRecipe(home.Builder.StorageInventories, workbench.GetDiscount(stack)) == false;
}
