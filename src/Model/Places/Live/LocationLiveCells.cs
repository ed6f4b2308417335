/*
 * Finds and creates the cells of the grid, both by square and by instance id.
 * GetOrCreateLiveCellLayer is the way in for candidates: it aligns the position to a square,
 * creates the cell if that square has none, and asks the cell for the group's layer. The TryGet
 * methods never create a cell or a layer. New cells are written to the saved data, from which the
 * constructor rebuilds them.
 */
using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Places;

/// <summary>The grid of a live population. A cell exists only where a candidate has fallen, and is never deleted.</summary>
public sealed class LocationLiveCells
{
    private readonly LocationLiveData _data;
    private readonly LocationLive _live;
    private readonly LocationModel _location;
    private readonly World _world;
    private readonly Dictionary<string, LocationLiveCellModel> _liveCells = [];
    /// <summary>
    /// Keyed by the square's index in the grid. It can hold fewer cells than _liveCells, which has
    /// them all.
    /// </summary>
    private readonly Dictionary<int, LocationLiveCellModel> _tableIndexLiveCell = [];

    public LocationLiveCells(LocationLiveData data, LocationLive live, LocationModel location, World world)
    {
        _data = data;
        _live = live;
        _location = location;
        _world = world;
        foreach (var (id, saved) in data.LiveCells)
        {
            // A saved cell outside the grid, or a second one in the same square, is found by its id only.
            var cell = AddCell(id, saved);
            if (AlignLiveCellPos(cell.Position, out _, out var index))
                _tableIndexLiveCell.TryAdd(index, cell);
        }
    }

    public List<LocationLiveCellModel> LiveCellList { get; } = [];

    public int LiveCellCount => LiveCellList.Count;

    public SpaceTransform SpaceTransform => _live.Description.SpaceTransform;

    /// <summary>The time from which the layers' saved times count.</summary>
    public double StartTs => _data.StartTs;

    /// <summary>Null outside the grid.</summary>
    public LocationLiveCellLayerModel? GetOrCreateLiveCellLayer(Vector3 position, LocationLivePlacerGroup group)
    {
        if (!AlignLiveCellPos(position, out var center, out var index))
            return null;

        if (!_tableIndexLiveCell.TryGetValue(index, out var cell))
            _tableIndexLiveCell.Add(index, cell = CreateLiveCell(center));
        return cell.GetOrCreateLiveCellLayer(group);
    }

    /// <summary>
    /// Height plays no part, so positions above one another share a cell. Outside the grid the
    /// centre is zero, which is also a valid position, so callers must go by the returned value.
    /// </summary>
    public bool AlignLiveCellPos(Vector3 position, out Vector3 aligned, out int tableIndex)
    {
        var (column, row) = SpaceTransform.DescribeSpace(position.X, position.Z);
        var isInside = SpaceTransform.IsIndexInGrid(column, row, out tableIndex);
        aligned = isInside ? SpaceTransform.DescribeIndexCenter(column, row).ToV3() : Vector3.Zero;
        return isInside;
    }

    public bool TryGetLiveCell(Vector3 position, [NotNullWhen(true)] out LocationLiveCellModel? cell)
    {
        // Set beforehand because the lookup that would assign it is skipped when the position is
        // outside the grid.
        cell = null;
        return AlignLiveCellPos(position, out _, out var index) && _tableIndexLiveCell.TryGetValue(index, out cell);
    }

    public bool TryGetLiveCellByLocationLiveCellInstanceId(string cellId, [NotNullWhen(true)] out LocationLiveCellModel? cell) =>
        _liveCells.TryGetValue(cellId, out cell);

    /// <summary>
    /// With a known manager and cell, this creates the placer group if it is missing, even when no
    /// layer is found.
    /// </summary>
    public bool TryGetLiveCellLayerByLocationLiveCellInstanceId(
        string cellId, string placerManagerId, [NotNullWhen(true)] out LocationLiveCellLayerModel? layer)
    {
        layer = null;
        return _world.References.PlacerManagers.TryGetValue(placerManagerId, out var manager)
            && _liveCells.TryGetValue(cellId, out var cell)
            && cell.TryGetLiveCellLayer(_live.PlacerGroups.GetOrCreatePlacerGroup(manager), out layer);
    }

    /// <summary>
    /// The start is fixed with the first cell and then kept, since all saved times count from it.
    /// At 5000.7 it becomes 4999; a layer activated at once saves 1.7 cut to 1. With a start of
    /// 5000 it would save 0.
    /// </summary>
    private LocationLiveCellModel CreateLiveCell(Vector3 center)
    {
        // A second in the past, so that a layer that is activated now doesn't save 0, which means never.
        if (_data.StartTs == 0)
            _data.StartTs = (int)_world.TsNow.Now - 1;

        var id = _world.WorldObjectSystem.GenerateInstanceId();
        return AddCell(id, _data.LiveCells[id] = new LocationLiveCellData { Position = center.GetVector3Data() });
    }

    /// <summary>
    /// Leaves the index table alone: the constructor skips squares that are taken, while
    /// GetOrCreateLiveCellLayer has already found the square free.
    /// </summary>
    private LocationLiveCellModel AddCell(string id, LocationLiveCellData saved)
    {
        var cell = new LocationLiveCellModel(id, saved, this, _live, _location, _world);
        _liveCells.Add(id, cell);
        LiveCellList.Add(cell);
        return cell;
    }
}
