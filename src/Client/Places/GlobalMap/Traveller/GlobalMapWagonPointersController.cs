/*
 * Keeps a pointer on the wagon's location and decides when it is seen. Init sets it up and listens
 * to the journey, the clan raids and the map events, since each can change the answer; they all
 * lead to UpdateVisual, which works it out anew from the models. Dispose only ends the listening.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Company;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Points to the wagon while the player is elsewhere.</summary>
public sealed class GlobalMapWagonPointersController : ControllerBase
{
    [Authored] private FollowPoint _wagonOnLocation;

    private GameManager _manager = null!;
    /// <summary>
    /// Taken in Init and kept until Init runs again; UpdateVisual doesn't ask the wagon itself.
    /// </summary>
    private bool _hasWagon;

    private GlobalMapMovement Movement => _manager.RunningWorld.GlobalMapMovement;

    private WagonModel Wagon => _manager.RunningPlayer.Wagon;

    public void Init(GameManager manager, Camera camera)
    {
        _manager = manager;
        _wagonOnLocation.Init(camera);
        var raids = manager.RunningPlayer.ClanPvP;
        Listen(Movement, nameof(Movement.MoveStarted), UpdateVisual);
        Listen(Movement.RoadModel, nameof(GlobalMapRoadModel.OnArrived), UpdateVisual);
        Listen(raids, nameof(ClanPvPModel.OnLocationAdded), (string _) => UpdateVisual());
        Listen(raids, nameof(ClanPvPModel.OnLocationRemoved), (string _) => UpdateVisual());
        Listen(Movement.Events, nameof(GlobalMapEventsModel.EventEnded), (GlobalMapEvent ended) =>
        {
            // Other events can't change whether the wagon's own location may be entered.
            if (ended.LocationDescription?.Id == Wagon.GlobalMapLocationId)
                UpdateVisual();
        });
        _hasWagon = Wagon.IsWagonBuilt();
        UpdateVisual();
    }

    public void Dispose() => EndListening();

    private void UpdateVisual()
    {
        var id = Wagon.GlobalMapLocationId;
        // With the wagon at A and the player at B the pointer is wanted. With both at A it is
        // wanted only while the player is moving and IsMeet holds.
        var isWanted = _hasWagon && (id != Movement.GlobalMapLocationDescription.Id || (Movement.RoadModel.IsMoving() && Wagon.IsMeet));
        _wagonOnLocation.Owner.SetActive(isWanted && Movement.CanEnterLocation(id));
        _wagonOnLocation.Follow(Movement.DistanceCalculator.GetLocationPoint(_manager.References!.GlobalMapLocations[id]).Position);
    }
}
