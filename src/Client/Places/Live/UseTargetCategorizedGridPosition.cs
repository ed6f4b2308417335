/*
 * Lists a usable object in the grid cell it stands in and keeps the slot that Add returned, by
 * which the cell's list later drops it.
 */
namespace Murvel.Client.Places;

/// <summary>The place of something that the player can use.</summary>
public sealed class UseTargetCategorizedGridPosition(LocationGrid grid, IUseTargetController useTarget) : CategorizedGridPosition(grid)
{
    private int _slot;

    public IUseTargetController UseTargetController => useTarget;

    protected override void PlaceToGridCell(SceneObjectGridCell cell) => _slot = cell.UseTargets.Add(this);

    protected override void RemoveFromGridCell(SceneObjectGridCell cell) => cell.UseTargets.Remove(_slot);
}
