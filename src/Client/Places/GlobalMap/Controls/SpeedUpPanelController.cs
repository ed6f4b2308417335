/*
 * Runs three hurry buttons as one: a small and a large one for running, and one for riding. Init
 * must come first, then Show, which subscribes to the road and starts a routine that updates the
 * buttons each second. Events go through Refresh, which decides whether hurrying is possible; the
 * routine in between only renews prices and affordability. Hide stops both the listeners and the
 * routine.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Model.Places;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>The ways to hurry; prices fall as the player walks on.</summary>
public sealed class SpeedUpPanelController : ControllerBase
{
    [Authored] private SpeedUpButtonController _walkToRunButtonSmall;
    [Authored] private SpeedUpButtonController _walkToRunButtonLarge;
    [Authored] private SpeedUpButtonController _walkToRideButton;

    private SpeedUpButtonController[] _buttons = [];
    private GameManager _manager = null!;
    private bool _isActive;
    private Routine? _refresh;

    private GlobalMapMovement Movement => _manager.RunningWorld.GlobalMapMovement;

    public void Init(GameManager manager, CameraDrag cameraDrag)
    {
        _manager = manager;
        _buttons = [_walkToRunButtonSmall, _walkToRideButton, _walkToRunButtonLarge];
        // The small run button stands beside the ride, the large one replaces both when the ride
        // can't be paid.
        _walkToRunButtonSmall.Init(manager, cameraDrag, isRide: false, hideWhenCanRide: false);
        _walkToRunButtonLarge.Init(manager, cameraDrag, isRide: false, hideWhenCanRide: true);
        _walkToRideButton.Init(manager, cameraDrag, isRide: true, hideWhenCanRide: false);
        // _isActive is still false here, so this switches the buttons off until Show.
        Refresh();
    }

    public void Dispose()
    {
        // First, so that the routine no longer updates buttons that are being disposed.
        Hide();
        foreach (var button in _buttons)
            button.Dispose();
    }

    public void Show()
    {
        // A second Show would subscribe every handler twice.
        if (_isActive)
            return;
        // Set before Refresh, which reads it.
        _isActive = true;
        var road = Movement.RoadModel;
        Listen(Movement, nameof(Movement.MoveStarted), Refresh);
        Listen(road, nameof(road.OnMovementTypeChanged), (GlobalMapMovementType _, GlobalMapMovementType _) => Refresh());
        Listen(road, nameof(road.OnArrived), Refresh);
        Listen(road, nameof(road.OnSpeedup), Refresh);
        Refresh();
    }

    public void Hide()
    {
        _isActive = false;
        _refresh?.Stop();
        // Cleared so that the next Show starts a new routine.
        _refresh = null;
        EndListening();
    }

    public void SetInteractible(bool interactible)
    {
        foreach (var button in _buttons)
            button.SetInteractible(interactible);
    }

    private void Refresh()
    {
        foreach (var button in _buttons)
            button.SetActive(_isActive && Movement.RoadModel.CanSpeedupFromWalkToRun());
        // Refresh runs at each event, but one routine at a time is enough.
        if (_isActive && _refresh is null or { IsDone: true })
            _refresh = Run(UpdatePrices());
    }

    private IEnumerator UpdatePrices()
    {
        // Has no end of its own; Hide stops it. It ticks on after arrival too, when the buttons
        // stay hidden because SetActive(false) was their last order.
        while (true)
        {
            yield return Wait.Seconds(1);
            foreach (var button in _buttons)
                button.UpdateState(force: false);
        }
    }
}
