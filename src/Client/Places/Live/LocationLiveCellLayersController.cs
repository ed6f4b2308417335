/*
 * Links the live cells of a location to the player's movements and to the clock. The constructor
 * gives each layer a metronome item and puts a CellLock on the grid for each cell. The heat map's
 * event then warms cells through HeatUp, while each tick of a living layer runs UpdateCell, which
 * cools it if its ground has gone cold and then ages it. The heat map is read from the grid once,
 * so the grid must be set up before this is created. Dispose undoes the subscriptions, the ticking
 * and the grid positions.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Places;

namespace Murvel.Client.Places;

/// <summary>Heats the live cells that the player comes near, cools those left behind, and ages what lives in them.</summary>
public sealed class LocationLiveCellLayersController
{
    private readonly Dictionary<LocationLiveCellLayerModel, MetronomeItem> _metronomeItems = [];
    private readonly List<GridPosition> _gridPositions = [];
    private readonly Engine _engine;
    private readonly LocationLive _live;
    private readonly HeatMap? _heatMap;

    public LocationLiveCellLayersController(Engine engine, LocationGrid grid, LocationLive live)
    {
        (_engine, _live, _heatMap) = (engine, live, grid.LocationLiveHeatMap);
        foreach (var cell in live.LiveCells.LiveCellList)
        {
            // Layers that are alive already raise no event for it, so they are taken up here.
            cell.LayerList.ForEach(FollowLife);
            _gridPositions.Add(grid.CreateFollowerPosition(new CellLock(cell, engine)));
            _gridPositions[^1].SetPosition(cell.Position);
        }
        live.OnLiveCellLayerLifeActivationChanged += FollowLife;
        _heatMap?.OnHeatActivationRegistered += HeatUp;
    }

    public void EnterLocation()
    {
        if (_heatMap is not null)
            _live.HeatUpOnLocationEnter();
    }

    public void Dispose()
    {
        // Unsubscribed first, so that a change of life raised during the clean-up can't put an
        // item back on the metronome.
        _live.OnLiveCellLayerLifeActivationChanged -= FollowLife;
        _heatMap?.OnHeatActivationRegistered -= HeatUp;
        foreach (var (layer, item) in _metronomeItems)
        {
            layer.SetHeatActivity(false);
            item.SetMetronome(null);
        }
        _gridPositions.ForEach(static position => position.Reset());
        _gridPositions.Clear();
        _metronomeItems.Clear();
    }

    /// <summary>A layer ticks only while it has life.</summary>
    private void FollowLife(LocationLiveCellLayerModel layer)
    {
        // The item is kept when life ends and reused when it returns, so a layer never ticks twice
        // over.
        if (!_metronomeItems.TryGetValue(layer, out var item))
            item = _metronomeItems[layer] = CreateItem(layer);
        item.SetMetronome(layer.IsLifeExists ? _engine.VerySlowRuntimeMetronome : null);
    }

    private ActionMetronomeItem CreateItem(LocationLiveCellLayerModel layer) => new(period => UpdateCell(layer, period));

    private void UpdateCell(LocationLiveCellLayerModel layer, double seconds)
    {
        // Without a heat map the left side is null and the comparison false, so nothing is cooled
        // here. With a lifetime of 4 generations, ground stamped 3 generations ago has a tempo of
        // 1 - 3/4 = 0.25.
        if (_heatMap?.GetHeatTempo(layer.LiveCell.Position) < _live.Description.HeatMapHotThreshold)
            LocationLive.HeatDownLiveCellLayer(layer);
        LocationLive.UpdateLifeOnLiveCellLayer(layer, seconds);
    }

    private void HeatUp(Vector3 position)
    {
        if (_live.LiveCells.TryGetLiveCell(position, out var cell))
            _live.HeatUpLiveCell(cell);
    }

    /// <summary>Keeps a cell from being cleared before the player's eyes.</summary>
    private sealed class CellLock(LocationLiveCellModel cell, Engine engine) : IMetronomeFollower
    {
        public void SetMetronome(CyclesMetronome? metronome)
        {
            // The slow metronome, or none for a sleeping cell, gives false, so the lock is lifted
            // once the player has moved off.
            foreach (var layer in cell.LayerList)
                layer.SetLockedByExecutionLayer(metronome == engine.FastMetronome);
        }
    }
}
