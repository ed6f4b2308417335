using System.Diagnostics.CodeAnalysis;
using System.Numerics;

namespace Murvel.Model.Home;

/// <content>
/// The ground under the buildings: where grass was cleared away, where the location's own objects stand, and where building is allowed.
/// </content>
public sealed partial class BuilderGridModel
{
    private readonly CellsWithoutDecorModel _cellsWithoutDecor;

    /// <summary>Counts downwards the chests and resource objects on each cell. The scene fills it.</summary>
    private readonly int[,] _locationEditorBuildingGrid;

    /// <summary>Null in a location in which nothing may be built.</summary>
    private readonly List<BuilderAllowanceObject>? _builderAllowanceObjects;

    public event CellsWithoutDecorMaskChangeHandler? OnCellsWithoutDecorChanged;

    public int CellsWithoutDecorRevision => _cellsWithoutDecor.Revision;

    public bool IsRectClearedFromDecor(BuilderGridPosition pos, BuilderGridPosition posMax, bool anyCell) =>
        _cellsWithoutDecor.IsRectClearedFromDecor(pos, posMax, anyCell);

    public void ApplyCellsWithoutDecorMask(IEnumerable<KeyValuePair<byte, long>> mask, int revision) =>
        _cellsWithoutDecor.ApplyCellsWithoutDecorMask(mask, revision);

    /// <summary>Clears the decor from those cells of a rectangle on which buildings stand.</summary>
    public void UpdateCellsClearedFromDecor(BuilderGridPosition pos, int sizeX, int sizeZ)
    {
        var rect = new BuilderGridRect(pos, sizeX, sizeZ);
        if (IsRectClearedFromDecor(pos, rect.Max, anyCell: false))
            return;

        foreach (var cell in rect)
        {
            if (GetItem(Layer.Placement, cell, clamp: false) is not null)
                _cellsWithoutDecor.ApplyCellsWithoutDecor(cell, cell);
        }
    }

    public void UpdateBuildingCellsWithoutDecor(BuildingModel building)
    {
        var footprint = BuilderGridRect.Footprint(building, _locationDescription);
        if (building.AlignToGrid && !IsRectClearedFromDecor(footprint.Position, footprint.Max, anyCell: false))
            _cellsWithoutDecor.ApplyCellsWithoutDecor(footprint.Position, footprint.Max);
    }

    public void ResetLocationEditorBuildingGrid() => Array.Clear(_locationEditorBuildingGrid);

    /// <param name="value">-1 for an object that appears, 1 for one that goes.</param>
    public void PlaceOnLocationEditorBuildingGrid(WorldBox bounds, int value)
    {
        foreach (var pos in CellsOf(bounds))
            _locationEditorBuildingGrid[pos.X, pos.Z] += value;
    }

    /// <summary>Those that an object of the location closes.</summary>
    public BuilderGridRect CellsOf(WorldBox bounds) => BuilderGridRect.Between(NearestCell(bounds.Min), NearestCell(bounds.Max));

    public bool CheckBlockedByLocationEditorBounds(BuilderGridPosition pos)
    {
        pos = pos.Clamp(_transform);
        return _locationEditorBuildingGrid[pos.X, pos.Z] < 0;
    }

    /// <summary>Opens an area around a building, if the location allows building at all.</summary>
    public BuilderAllowanceObject? AddBuilderAllowanceObject(BuildingModel building, BuilderAllowanceDescription description)
    {
        if (_builderAllowanceObjects is null)
            return null;

        var center = building.GetWorldPositionAlignedToGrid(_locationDescription, 0.5f, 0.5f, 0);
        var area = new BuilderAllowanceObject(center, description.Size, _locationDescription);
        _builderAllowanceObjects.Add(area);
        return area;
    }

    public void RemoveBuilderAllowanceObject(BuilderAllowanceObject area) => _builderAllowanceObjects?.Remove(area);

    public bool TryGetFirstBuilderAllowanceObject([NotNullWhen(true)] out BuilderAllowanceObject? area) =>
        (area = _builderAllowanceObjects?.FirstOrDefault()) is not null;

    public bool CheckBuilderAllowanceAt(BuilderGridPosition pos)
    {
        if (_builderAllowanceObjects is null)
            return false;

        foreach (var area in _builderAllowanceObjects)
        {
            if (area.IsInRect(pos))
                return true;
        }

        return false;
    }

    public bool CheckBuilderBlockedSlotsIsBlocked(BuilderGridPosition pos) =>
        !CheckBuilderAllowanceAt(pos) || CheckBlockedByLocationEditorBounds(pos);

    private BuilderGridPosition NearestCell(Vector3 point)
    {
        var (x, z) = _locationDescription.BuildingsGrid.World2Grid(point, isClamped: true);
        return new BuilderGridPosition(x, z);
    }
}
