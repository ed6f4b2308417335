using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Data;

namespace Murvel.Model.Home;

/// <summary>
/// Which building covers each cell of a location. Positions beyond the edge stand for the cells at the edge, so callers that must
/// not spill over ask <see cref="RectInsideGrid"/> first.
/// </summary>
public sealed partial class BuilderGridModel
{
    private readonly LocationDescription _locationDescription;
    private readonly SpaceTransform _transform;
    private readonly BuilderGridCellModel?[][,] _layers;

    public BuilderGridModel(LocationDescription locationDescription, BuildingSiteData buildingSite, bool isClanBase)
    {
        _locationDescription = locationDescription;
        _transform = locationDescription.BuilderGridSpaceTransform;
        (int sizeX, int sizeZ) = (_transform.GridSizeX, _transform.GridSizeY);
        _layers = [new BuilderGridCellModel?[sizeX, sizeZ], new BuilderGridCellModel?[sizeX, sizeZ]];
        _locationEditorBuildingGrid = new int[sizeX, sizeZ];
        _builderAllowanceObjects = locationDescription.UseBuilderAllowance ? [] : null;
        if (isClanBase) // A clan may build on all of its grounds.
            _builderAllowanceObjects = [new BuilderAllowanceObject(Vector3.Zero, _transform.SpaceSizeMin - _transform.CellSize, locationDescription)];
        _cellsWithoutDecor = new CellsWithoutDecorModel(buildingSite, sizeX, sizeZ, isClanBase);
        _cellsWithoutDecor.Changed += (pos, posMax) => OnCellsWithoutDecorChanged?.Invoke(pos, posMax);
        BattleApi = new BuilderGridBattleApi(locationDescription, this);
    }

    public enum Layer
    {
        /// <summary>The footprints.</summary>
        Placement,

        /// <summary>The footprints of buildings that keep their distance, with a border of one cell.</summary>
        FreeZone,
    }

    public BuilderGridBattleApi BattleApi { get; }

    public BuilderGridCellModel? GetItem(Layer layer, BuilderGridPosition pos, bool clamp) =>
        clamp || pos.IsInGrid(_transform) ? Cell(layer, pos) : null;

    public string? GetItemInstanceId(BuilderGridPosition pos, bool clamp) => GetItem(Layer.Placement, pos, clamp)?.InstanceId;

    public bool IsEmpty(BuilderGridPosition pos) => IsEmpty(Layer.Placement, pos);

    public bool IsEmpty(Layer layer, BuilderGridPosition pos) => Cell(layer, pos) is null;

    /// <summary>Fills a list with one entry for each covered cell.</summary>
    public void QueryRectItems(List<BuilderGridCellModel> result, Layer layer, BuilderGridRect rect)
    {
        result.Clear();
        foreach (var pos in rect)
        {
            if (Cell(layer, pos) is { } cell)
                result.Add(cell);
        }
    }

    public void SetItem(Layer layer, BuilderGridPosition pos, string id, string instanceId)
    {
        pos = pos.Clamp(_transform);
        // At the grid's edge a building comes to the same cell more than once.
        if (Cell(layer, pos) is { } before && before.InstanceId != instanceId)
        {
            DevelopmentBuild.Error(
                $"BuilderGrid: Fatal buildings overrlap at position {pos.X}, {pos.Z}. building '{id}/{instanceId}' "
                + $"is going to be placed over building '{before.Id}/{before.InstanceId}'");
        }
        Cell(layer, pos) = new BuilderGridCellModel(id, instanceId);
    }

    public void SetRectItem(Layer layer, BuilderGridRect rect, string id, string instanceId)
    {
        foreach (var pos in rect)
            SetItem(layer, pos, id, instanceId);
    }

    public void RemoveItem(Layer layer, BuilderGridPosition pos) => Cell(layer, pos) = null;

    public void RemoveRectItem(Layer layer, BuilderGridRect rect)
    {
        foreach (var pos in rect)
            RemoveItem(layer, pos);
    }

    public void ClearLayers() => Array.ForEach(_layers, Array.Clear);

    /// <param name="ownInstanceId">A building that is being moved, whose own cells count as free.</param>
    public bool IsRectFree(Layer layer, BuilderGridRect rect, string? ownInstanceId = null)
    {
        foreach (var pos in rect)
        {
            if (Cell(layer, pos) is { } cell && cell.InstanceId != ownInstanceId)
                return false;
        }

        return true;
    }

    /// <summary>Whether one building covers the whole rectangle.</summary>
    public bool CheckBuildingRect(BuilderGridRect rect)
    {
        var first = Cell(Layer.Placement, rect.Position);
        foreach (var pos in rect)
        {
            if (Cell(Layer.Placement, pos) != first)
                return false;
        }

        return first is not null && rect is { SizeX: > 0, SizeZ: > 0 };
    }

    public bool CheckInstanceIdAt(BuilderGridPosition pos, string instanceId) => GetItemInstanceId(pos, clamp: true) == instanceId;

    public bool RectInsideGrid(BuilderGridRect rect) => rect.Position.IsInGrid(_transform, rect.SizeX, rect.SizeZ);

    private ref BuilderGridCellModel? Cell(Layer layer, BuilderGridPosition pos)
    {
        pos = pos.Clamp(_transform);
        return ref _layers[(int)layer][pos.X, pos.Z];
    }
}
