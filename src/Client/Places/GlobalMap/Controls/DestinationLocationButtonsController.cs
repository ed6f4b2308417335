/*
 * Keeps the hurry buttons at the destination's point while a walk can be turned into a run. The
 * panel decides for itself which buttons appear; Refresh here only starts or stops the following,
 * on departure, arrival and a change of gait.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Over the destination, as long as the way there can be hurried.</summary>
public sealed class DestinationLocationButtonsController : ControllerBase
{
    [Authored] private SpeedUpPanelController _speedUpPanel;
    [Authored] private FollowPoint _followPoint;

    private GlobalMapMovement _mapMovement = null!;

    public void Init(GameManager manager, CameraDrag cameraDrag, Camera camera)
    {
        _mapMovement = manager.RunningWorld.GlobalMapMovement;
        _followPoint.Init(camera);
        // Must come before Show, which reads the manager and the buttons that Init stores.
        _speedUpPanel.Init(manager, cameraDrag);
        _speedUpPanel.Show();
        var road = _mapMovement.RoadModel;
        Listen(_mapMovement, nameof(_mapMovement.MoveStarted), Refresh);
        Listen(road, nameof(road.OnMovementTypeChanged), (GlobalMapMovementType _, GlobalMapMovementType _) => Refresh());
        Listen(road, nameof(road.OnArrived), Refresh);
        Refresh();
    }

    public void Dispose()
    {
        EndListening();
        // The panel has listeners and a price routine of its own, which EndListening here doesn't
        // reach.
        _speedUpPanel.Dispose();
    }

    public void SetInteractible(bool interactible) => _speedUpPanel.SetInteractible(interactible);

    private void Refresh()
    {
        // Following starts anew at each refresh, since a departure may have changed the
        // destination.
        if (_mapMovement.RoadModel.CanSpeedupFromWalkToRun())
            _followPoint.Follow(_mapMovement.DistanceCalculator.GetLocationPoint(_mapMovement.GlobalMapLocationDescription).Position);
        else
            _followPoint.Stop();
    }
}
