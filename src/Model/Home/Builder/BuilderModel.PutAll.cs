/*
 * Finds the storage chests of a location and the inventories that may be emptied into them, and
 * tells whether anything could be moved. The check asks the warehouses first and only then matches
 * the stacks of each source against the tags of each chest. BuilderPutAllHelper walks the same two
 * lists when it moves things, so a change to either list alters both the answer and the move.
 */
using System.Diagnostics.CodeAnalysis;
using Murvel.Model.Items;

namespace Murvel.Model.Home;

/// <content>The questions of the button that puts all that the player carries into the stores meant for it.</content>
public sealed partial class BuilderModel
{
    public IEnumerable<BuildingModel> BuilderPutAllHelperGetStorageBuildings() => [.. StorageChests()];

    public IEnumerable<IInventories> BuilderPutAllHelperSourceInventoriesFromReplace()
    {
        var player = _world.Player;
        yield return player.Character.Inventories;
        // Saddlebags count only while the transport is active; without a transport the pattern
        // fails and nothing is yielded.
        if (player.Transport is { IsActive: true, Inventories: { } saddlebags })
            yield return saddlebags;
        if (player.Wagon.IsAtHome && player.Wagon.GetWagonBuilding() is { } wagon)
            yield return wagon.Inventories;
    }

    public bool BuilderPutAllHelperCanPlaceAnything() =>
        StorageInventories.Warehouses.CanStoreAnythingToWarehouses(true)
        || BuilderPutAllHelperSourceInventoriesFromReplace().Any(BuilderPutAllHelperCanPlaceAnything);

    /// <summary>Goes by the tags of the chests' cells, not by their room.</summary>
    public bool BuilderPutAllHelperCanPlaceAnything(IInventories? sourceInventories) =>
        sourceInventories is not null
        && StorageChests().Select(chest => new TagStackValidator(chest.Inventories.BuilderPutAllHelperGetTagsFromInventories()))
            .Any(validator => sourceInventories.GetAllStacks().Any(validator.IsStackValid));

    private static bool IsStorageChest(BuildingModel building, [NotNullWhen(true)] out ContainerBuildingModel? chest)
    {
        chest = building as ContainerBuildingModel;
        // HasFlag also accepts a container type that has further flags besides StorageContainer.
        return chest is not null && chest.Description.ContainerType.HasFlag(ContainerType.StorageContainer);
    }

    private IEnumerable<ContainerBuildingModel> StorageChests() =>
        Buildings.Get<ContainerBuildingModel>().Where(building => IsStorageChest(building, out _));
}
