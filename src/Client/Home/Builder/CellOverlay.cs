/*
 * Colours single grid cells by laying a square with a material over each. Setting a material
 * through the indexer takes a square from the pool or copies the template; setting null, or
 * HideAll, gives it back. A square is either in the table under its cell's index or in the pool,
 * and is disabled while pooled.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Home;

/// <summary>Colours cells of the builder's grid, each by a square from a pool.</summary>
/// <param name="order">Higher ones lie over lower ones.</param>
public sealed class CellOverlay(BuilderController builder, int order)
{
    /// <summary>The share of a cell's side that its square covers.</summary>
    private const float Cover = 0.92f;

    /// <summary>Metres above the ground.</summary>
    private const float Lift = 0.1f;

    private readonly SpaceTransform _grid = builder.LocationModel.Description.BuilderGridSpaceTransform;
    private readonly Stack<MeshRenderer> _renderersPool = [];
    /// <summary>
    /// Empty until a first material is set, so readers check its length before they index it.
    /// </summary>
    private MeshRenderer?[] _tableIndexRenderers = [];

    public Material? this[BuilderGridPosition cell]
    {
        get => _tableIndexRenderers.Length > 0 && cell.IsInGrid(_grid) ? _tableIndexRenderers[IndexOf(cell)]?.Material : null;
        set
        {
            // Cells outside the grid are ignored. Null for an uncoloured cell also ends here, so
            // clearing never creates the table.
            if (!cell.IsInGrid(_grid) || value == this[cell])
                return;
            if (_tableIndexRenderers.Length == 0)
                _tableIndexRenderers = new MeshRenderer?[_grid.GridSizeX * _grid.GridSizeY];
            // Taken by reference, so that filling or releasing the square changes the table's own
            // slot.
            ref var square = ref _tableIndexRenderers[IndexOf(cell)];
            if (value is null)
                Release(ref square);
            else
                (square ??= Acquire(cell)).Material = value;
        }
    }

    public void HideAll()
    {
        for (var i = 0; i < _tableIndexRenderers.Length; i++)
            Release(ref _tableIndexRenderers[i]);
    }

    /// <summary>
    /// Row after row along X: with GridSizeX 10, the cell X 3, Z 2 has index 23. Callers test
    /// IsInGrid first, as an X of 10 would fall into the next row.
    /// </summary>
    private int IndexOf(BuilderGridPosition cell) => cell.X + cell.Z * _grid.GridSizeX;

    private MeshRenderer Acquire(BuilderGridPosition cell)
    {
        var container = builder.BuilderContainer;
        var square = _renderersPool.TryPop(out var idle) ? idle : container.GridCellTemplate.Copy(container.GridCellParent);
        // A pooled square still stands at its last cell, so it is placed anew each time.
        square.Transform.Position = builder.CenterOf(new BuilderGridRect(cell, 1, 1)) + Vector3.UnitY * Lift;
        (square.Transform.LocalScale, square.SortingOrder, square.Enabled) = (new Vector3(_grid.CellSize * Cover), order, true);
        return square;
    }

    private void Release(ref MeshRenderer? square)
    {
        if (square is null)
            return;
        square.Enabled = false;
        _renderersPool.Push(square);
        // Without this the slot would still hold a pooled square, and a second release would push
        // it twice.
        square = null;
    }
}
