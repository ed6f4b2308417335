/*
 * Sets up and tears down what a location's live population needs on the client. The pool
 * controller is made in any case. Unless the description asks for the pool alone, each placer
 * group also gets a very slow tick that brings its budgets up to date, and a layers controller
 * looks after the cells.
 */
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Places;

namespace Murvel.Client.Places;

/// <summary>Drives the live population of a location: its views, its budgets, and its cells as the player comes and goes.</summary>
public sealed class LocationLiveController
{
    private readonly List<MetronomeItem> _placerGroups = [];
    private readonly LocationLiveCellLayersController? _layers;

    public LocationLiveController(Engine engine, BattleController battle, LocationLive live)
    {
        PoolController = new LocationLivePoolController(battle, live.Pool);
        // From here on _layers stays null and no group ticks, so EnterLocation does nothing and
        // Dispose has just the pool controller to close.
        if (live.Description.UseLivePoolOnly)
            return;
        foreach (var group in live.PlacerGroups.PlacerGroupList)
        {
            _placerGroups.Add(new ActionMetronomeItem(_ => group.ActualizeBudgets()));
            _placerGroups[^1].SetMetronome(engine.VerySlowRuntimeMetronome);
        }
        _layers = new LocationLiveCellLayersController(engine, battle.LocationGrid, live);
    }

    public LocationLivePoolController PoolController { get; }

    public void EnterLocation() => _layers?.EnterLocation();

    public void Dispose()
    {
        _layers?.Dispose();
        // An item taken off its metronome no longer calls its group.
        foreach (var item in _placerGroups)
            item.SetMetronome(null);
        _placerGroups.Clear();
        PoolController.Dispose();
    }
}
