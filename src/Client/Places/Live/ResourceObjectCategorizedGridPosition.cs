namespace Murvel.Client.Places;

/// <summary>The place of a resource object that can still be gathered.</summary>
public sealed class ResourceObjectCategorizedGridPosition(LocationGrid grid, LocationResourceController resourceObject)
    : CategorizedGridPosition(grid)
{
    private int _slot;

    public LocationResourceController ResourceObject => resourceObject;

    protected override void PlaceToGridCell(SceneObjectGridCell cell) => _slot = cell.ResourceObjects.Add(this);

    protected override void RemoveFromGridCell(SceneObjectGridCell cell) => cell.ResourceObjects.Remove(_slot);
}
