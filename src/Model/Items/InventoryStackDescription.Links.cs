namespace Murvel.Model.Items;

// What the registry fills in once all tables are built.
public partial class InventoryStackDescription
{
    /// <summary>Ten times the item's position in its table: inventories are sorted by it.</summary>
    public int SortingOrder { get; internal set; }

    /// <summary>The id of the container building that is made for this item.</summary>
    public string? StoredAtBuilding { get; internal set; }

    // Awaits WorkbenchBuildingDescription: ProducedAtWorkbenchBuilding, ProducedAtWorkbenchType, CraftRecipes.
}
