/*
 * Turns the share of taken cells in a store into a number of visible goods. OnAttach picks the
 * inventory by the kind of building, draws it once and then redraws on its events. Both kinds of
 * store end in SetFillPercent, which compares the share with a threshold for each object.
 */
using Murvel.Client.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>Shows more goods at a store as more of its cells are taken.</summary>
public sealed class StorageFillView : ControllerBase
{
    /// <summary>In the order in which they appear.</summary>
    [Authored] private SceneObject[] _fillStates = [];

    /// <summary>The shares of taken cells at which the first and the last of them appear.</summary>
    [Authored] private float _minFill = 0.01f;
    /// <summary>
    /// Also the threshold used when there is a single object.
    /// </summary>
    [Authored] private float _maxFill = 0.75f;

    public void OnAttach(BuildingModel building)
    {
        // OnAttach can be called again with another model; without this, the former store would go
        // on changing the view. A building of neither kind leaves the goods as they were last
        // drawn.
        EndListening();
        if (building is ContainerBuildingModel { Inventories: var cells })
        {
            Listen(cells, nameof(cells.InventoryChanged), OnInventoryChanged);
            // The event tells of later changes, so the present contents are drawn by hand.
            OnInventoryChanged(cells);
        }
        else if (building is WarehouseBuildingModel { WarehouseInventory: var store })
        {
            Listen(store, nameof(store.CellChanged), (WarehouseCell _, int _, int _) => OnWarehouseChanged(store));
            OnWarehouseChanged(store);
        }
    }

    protected override void OnCreate()
    {
        // A total of zero cells hides all the goods until a store is attached.
        SetFillPercent(0, 0);
        if (Owner.Up<ContainerBuildingController>() is null)
            Stage.Log.Error($"Storage is not assigned for StorageFillView {Owner.Name}", this);
    }

    private void OnInventoryChanged(IInventories cells) => SetFillPercent(cells.OccupiedCellsCount(), cells.CellsCount());

    private void OnWarehouseChanged(WarehouseInventory store) =>
        SetFillPercent(store.Cells.Count(static cell => !cell.IsEmpty()), store.Cells.Count);

    private void SetFillPercent(int occupiedCells, int totalCells)
    {
        for (var i = 0; i < _fillStates.Length; i++)
        {
            // Three objects get 0.01, 0.38 and 0.75, so 20 of 50 cells (0.4) show the first two. A
            // single object is handled apart because 0 / 0f would give NaN, and it would not
            // appear at any fill.
            var threshold = _fillStates.Length == 1 ? _maxFill : float.Lerp(_minFill, _maxFill, i / (_fillStates.Length - 1f));
            _fillStates[i].SetActive(totalCells > 0 && (float)occupiedCells / totalCells >= threshold);
        }
    }
}
