/*
 * Moves one point of the scene to the place where the wagon stands and binds it to that place
 * through a point controller of its own. Init subscribes to reports after which the place may have
 * begun or ceased to be a wagon location, and each of them leads to UpdateVisual. That method
 * remembers the place it showed last, so repeated reports for the same place change nothing.
 */
using Murvel.Client.Core;
using Murvel.Model.Company;
using Murvel.Model.Places;
using Murvel.Platform.Objects;

namespace Murvel.Client.Places;

/// <summary>Marks the place where the wagon was left, if nothing else is to be seen there any more.</summary>
public sealed class GlobalMapWagonLocationController(
    GameManager manager, GlobalMapUiController globalMapUiController, GlobalMapLocationPointContainer wagonContainer)
{
    private readonly GlobalMapPointController _wagonController = new(manager, globalMapUiController);
    private readonly Subscriptions _subscriptions = new();
    /// <summary>
    /// The id of the place shown at present; null while the point is hidden, so that the next
    /// showing binds it anew.
    /// </summary>
    private string? _wagonLocation;

    private WagonModel Wagon => manager.RunningPlayer.Wagon;

    public void Init()
    {
        var (movement, player) = (manager.RunningWorld.GlobalMapMovement, manager.RunningPlayer);
        _subscriptions.Add(movement, nameof(movement.MoveStarted), UpdateVisual);
        _subscriptions.Add(player.ClanPvP, nameof(ClanPvPModel.OnLocationAdded), (string _) => UpdateVisual());
        _subscriptions.Add(player.ClanPvP, nameof(ClanPvPModel.OnLocationRemoved), (string _) => UpdateVisual());
        _subscriptions.Add(player.Clan, nameof(ClanPlayerModel.OnStateChange), UpdateVisual);
        _subscriptions.Add(movement.Events, nameof(GlobalMapEventsModel.EventEnded), (GlobalMapEvent ended) =>
        {
            if (ended.LocationDescription?.Id == Wagon.GlobalMapLocationId)
                UpdateVisual();
        });
        UpdateVisual();
    }

    public void Dispose()
    {
        _subscriptions.End();
        _wagonController.Dispose();
    }

    private void UpdateVisual()
    {
        var (world, id) = (manager.RunningWorld, Wagon.GlobalMapLocationId);
        if (!world.GlobalMapMovement.IsWagonLocation(id))
        {
            wagonContainer.SetVisible(false);
            _wagonLocation = null;
        }
        else if (id != _wagonLocation)
        {
            _wagonLocation = id;
            // Hiding leaves the point bound, so the old binding has to go before Init. Otherwise a
            // second click handler would be added and one click answered twice. The first time
            // there is nothing to free, and Dispose returns at once.
            _wagonController.Dispose();
            var location = world.References.GlobalMapLocations[id];
            wagonContainer.Transform.Position = world.GlobalMapMovement.DistanceCalculator.GetLocationPoint(location).Position;
            _wagonController.Init(location, wagonContainer);
            wagonContainer.SetVisible(true);
        }
    }
}
