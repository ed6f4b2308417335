/*
 * Places a ring around the current map point and switches the enter button on and off with it.
 * Init only stores references; Attach subscribes to what can change the right to enter and hands
 * the button its anchor. Every such change ends in Refresh, which works out the whole state again,
 * so handlers needn't know what changed.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Model.Company;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Rings the place where the player stands, and offers to go in.</summary>
public sealed class LocationSelectionController : ControllerBase
{
    [Authored] private Transform _planeRoot;

    /// <summary>What the enter button follows.</summary>
    [Authored] private Transform _buttonRoot;

    private GameManager _manager = null!;
    private GlobalMapController _globalMapController = null!;
    private EnterLocationButtonController _enterButton = null!;
    private bool _isAllowed = true;

    private GlobalMapMovement Movement => _manager.RunningWorld.GlobalMapMovement;

    public void Init(GameManager manager, GlobalMapController globalMapController, EnterLocationButtonController enterButton) =>
        (_manager, _globalMapController, _enterButton) = (manager, globalMapController, enterButton);

    /// <summary>Once the places are there.</summary>
    public void Attach()
    {
        var player = _manager.RunningPlayer;
        Listen(Movement, nameof(Movement.MoveStarted), Refresh);
        Listen(Movement.RoadModel, nameof(GlobalMapRoadModel.OnArrived), Refresh);
        Listen(player.Clan, nameof(ClanPlayerModel.OnPermissionChange), Refresh);
        Listen(player.Clan, nameof(ClanPlayerModel.OnStateChange), Refresh);
        Listen(player.ClanPvP, nameof(ClanPvPModel.OnLocationChanged), (string _) => Refresh());
        Listen(Movement.Events, nameof(GlobalMapEventsModel.EventEnded), (GlobalMapEvent _) => Refresh());
        _enterButton.Attach(_buttonRoot);
        // None of the events need come soon, so the first state is set by hand.
        Refresh();
    }

    public void Dispose() => EndListening();

    /// <summary>The tutorial can hide it.</summary>
    public void SetAllowed(bool isAllowed)
    {
        _isAllowed = isAllowed;
        // Needs Init to have run, as Refresh uses the enter button even when the ring isn't
        // allowed.
        Refresh();
    }

    private void Refresh()
    {
        // Null, which hides both, comes from any one failed condition: not allowed, still moving,
        // no right to enter, no points controller yet, or no container for the current point.
        var place = _isAllowed && !Movement.RoadModel.IsMoving() && Movement.CanEnterCurrentLocation()
            ? _globalMapController.GlobalMapPointsController?.GetCurrentMapPointContainer()
            : null;
        Owner.SetActive(place is not null);
        // The button has an owner of its own, so hiding the ring's owner alone isn't relied on to
        // hide it.
        _enterButton.Owner.SetActive(place is not null);
        if (place is null)
            return;

        Transform.LocalPosition = place.Center;
        _planeRoot.LocalScale = new Vector3(place.Radius, 1, place.Radius);
        // The anchor moves towards negative Z as the place grows: a radius of 1 gives -3, a radius
        // of 2 gives -8. X and Y stay as authored.
        _buttonRoot.LocalPosition = _buttonRoot.LocalPosition with { Z = -5 * place.Radius + 2 };
    }
}
