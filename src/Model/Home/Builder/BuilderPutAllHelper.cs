/*
 * Moves the player's stacks into the stores and returns one result for the whole run. The
 * warehouses take their share first; then each storage chest is offered what is left in each
 * source, filtered by the tags of its cells. PlaceItems handles one source and one chest, and
 * Worse folds the partial results together.
 */
using Murvel.Model.Items;

namespace Murvel.Model.Home;

/// <summary>Puts all that the player carries into the stores that are meant for it.</summary>
public static class BuilderPutAllHelper
{
    /// <summary>Of several, the last one here is told.</summary>
    public enum PutResult
    {
        NothingToPut,
        Ok,
        Fail,
        UnderConstruction,
        Broken,
    }

    public static PutResult VipPutAll(IBuilderModel builder)
    {
        var (result, warehouses) = (PutResult.NothingToPut, builder.StorageInventories.Warehouses);
        if (warehouses.CanStoreAnythingToWarehouses(vipCheck: true))
        {
            warehouses.StoreAllToWarehouses(vipCheck: true);
            result = PutResult.Ok;
        }

        var sources = builder.BuilderPutAllHelperSourceInventoriesFromReplace().ToList();
        foreach (var chest in builder.BuilderPutAllHelperGetStorageBuildings().OfType<ContainerBuildingModel>())
        {
            var validator = new TagStackValidator(chest.Inventories.BuilderPutAllHelperGetTagsFromInventories());
            // A chest that is itself among the sources is not emptied into itself.
            foreach (var source in sources.Where(source => source != chest.Inventories))
                result = Worse(result, PlaceItems(source, chest, validator));
        }

        return result;
    }

    private static PutResult PlaceItems(IInventories from, ContainerBuildingModel chest, TagStackValidator validator)
    {
        var result = PutResult.NothingToPut;
        chest.Inventories.Compact(0);
        foreach (var cell in from.Cells)
        {
            if (cell.Stack is not { } stack || !stack.GetDescription().VipPutAll || !validator.IsStackValid(stack))
                continue;
            // Asked only once a stack fits the tags, so a broken chest is reported only when
            // something was meant for it.
            if (chest.IsBroken || chest.IsUnderConstruction())
                return chest.IsBroken ? PutResult.Broken : PutResult.UnderConstruction;
            stack.IsLoot = false;
            var isPlaced = chest.Inventories.Add(stack);
            // The source cell is emptied only after the chest has accepted the stack.
            if (isPlaced)
                cell.Remove();
            result = Worse(result, isPlaced ? PutResult.Ok : PutResult.Fail);
        }

        return result;
    }

    /// <summary>
    /// Compares by the order of declaration: Ok and Broken give Broken, and NothingToPut gives way
    /// to everything else.
    /// </summary>
    private static PutResult Worse(PutResult first, PutResult second) => first > second ? first : second;
}
