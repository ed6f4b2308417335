/*
 * Turns a click on a point of the world map into a journey. The click opens the travel dialog,
 * whose answer comes back to OnConfirm. A way of travelling then has to pass CanSetOff, for
 * running also the energy check, and last the questions about leaving, before the move is ordered.
 * As these dialogs answer through callbacks, the chosen result and the bought energy wait in two
 * stash fields meanwhile. Init binds the controller to a container, and Dispose undoes that.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Shop;
using Murvel.Client.Support;
using Murvel.Model.Places;

namespace Murvel.Client.Places;

/// <summary>Opens the travel window for a place that is clicked, and carries out what the player chooses there.</summary>
public class GlobalMapPointController(GameManager manager, GlobalMapUiController globalMapUiController)
{
    private GlobalMapLocationLeaveHandlers? _leaveHandlers;
    private GoToDialogResult _stashedResult;
    /// <summary>
    /// Zero unless the energy dialog has answered for this journey; SetOff resets it, so that an
    /// earlier purchase isn't counted again.
    /// </summary>
    private int _stashedOvercap;

    /// <summary>None while it has no place.</summary>
    public GlobalMapLocationPointContainer? Container { get; private set; }

    protected GameManager Manager => manager;

    /// <summary>
    /// Null until Init in spite of its type, and kept after Dispose.
    /// </summary>
    protected GlobalMapLocationDescription LocationDescription { get; private set; } = null!;

    private GlobalMapMovement Movement => manager.RunningWorld.GlobalMapMovement;

    private CameraDrag CameraDrag => globalMapUiController.Container.MapCameraDrag;

    public virtual void Init(GlobalMapLocationDescription locationDescription, GlobalMapLocationPointContainer container)
    {
        (LocationDescription, Container) = (locationDescription, container);
        var ui = globalMapUiController.Container;
        container.Init(manager, locationDescription, ui.MapCamera, ui.MarkersRoot);
        container.OnClick += OnButtonClick;
    }

    /// <summary>
    /// Does nothing without a container, so it may come before Init or twice in a row.
    /// </summary>
    public virtual void Dispose()
    {
        if (Container is null)
            return;
        _leaveHandlers?.OnConfirm -= OnLeaveHandlersConfirm;
        _leaveHandlers?.Dispose();
        _leaveHandlers = null;
        Container.OnClick -= OnButtonClick;
        Container.Dispose();
        Container = null;
    }

    /// <summary>
    /// Results that are no way of travelling become None, at which SetOff stops.
    /// </summary>
    private static GlobalMapMovementType GoToDialogResultToMovementType(GoToDialogResult result) => result switch
    {
        GoToDialogResult.Walk => GlobalMapMovementType.Walk,
        GoToDialogResult.Run => GlobalMapMovementType.Run,
        GoToDialogResult.Ride => GlobalMapMovementType.Ride,
        GoToDialogResult.Wagon => GlobalMapMovementType.Wagon,
        _ => GlobalMapMovementType.None,
    };

    private void OnButtonClick()
    {
        // A press that drags or zooms the map isn't meant for the place.
        if (CameraDrag.IsDragOrZoom())
            return;
        manager.SoundManager.PlaySound(UiSounds.TapLandmark);
        manager.DialogsManager.Get<GoToDialog>()?.Show(LocationDescription, OnConfirm);
    }

    private void OnConfirm(GoToDialogResult result)
    {
        switch (result)
        {
            case GoToDialogResult.Show:
                OnConfirmUnavailable();
                break;
            case GoToDialogResult.Support:
                manager.DialogsManager.Get<BugReportDialog>()?.CreateReport();
                break;
            case GoToDialogResult.CancelWalk:
                Movement.CancelWalk();
                break;
            default:
                SetOff(result);
                break;
        }
    }

    /// <summary>What the player would lose by leaving is asked, and lost, only when nothing else is in the way any more.</summary>
    private void SetOff(GoToDialogResult result)
    {
        var type = GoToDialogResultToMovementType(result);
        if (type == GlobalMapMovementType.None || !CanSetOff(type))
            return;

        (_stashedResult, _stashedOvercap) = (result, 0);
        var price = Movement.GetRunEnergyPrice(LocationDescription);
        // Only running is held up by energy. With 20 at hand and a price of 30 the energy dialog
        // is offered, or nothing happens if that isn't available; walking goes straight on.
        if (type != GlobalMapMovementType.Run || Movement.Energy >= price)
            AskToLeave();
        else if (Movement.ResetEnergyDialogCheckIsAvailable())
            manager.DialogsManager.Get<ResetEnergyDialog>()?.Show(
                "ui_buy_energy_dialog_question", Movement.Energy, price, LocationDescription, OnBuyEnergy);
    }

    private void OnBuyEnergy(int energyOvercap)
    {
        _stashedOvercap = energyOvercap;
        // The purchase counts on top of the energy at hand: 20 and 10 meet a price of 30, while 20
        // and 9 end the attempt here.
        if (Movement.Energy + energyOvercap >= Movement.GetRunEnergyPrice(LocationDescription))
            AskToLeave();
    }

    private void AskToLeave()
    {
        // Made at the first need and kept until Dispose, so that OnConfirm is subscribed once and
        // one answer doesn't order two moves.
        if (_leaveHandlers is null)
        {
            _leaveHandlers = new GlobalMapLocationLeaveHandlers(manager);
            _leaveHandlers.OnConfirm += OnLeaveHandlersConfirm;
        }

        _leaveHandlers.ProcessLeaveLocation();
    }

    private void OnLeaveHandlersConfirm()
    {
        var type = GoToDialogResultToMovementType(_stashedResult);
        // Checked again, because the answer may come long after the check in SetOff and the world
        // may have changed by then.
        if (CanSetOff(type))
            Movement.MoveToPoint(LocationDescription, type, _stashedOvercap);
    }

    private bool CanSetOff(GlobalMapMovementType type) =>
        Movement.CheckMoveToPoint(LocationDescription) && Movement.HaveEnoughTimeToGetToLocation(LocationDescription.Id, type);

    /// <summary>Shows the place that has to be reached first.</summary>
    private void OnConfirmUnavailable()
    {
        var world = manager.RunningWorld;
        // The camera stays where it is unless the blocker names a place that the design data
        // knows.
        if (LocationDescription.GetFirstActiveLocationBlocker(world) is { LocationId.Length: > 0 } blocker
            && world.References.GlobalMapLocations.TryGetValue(blocker.LocationId, out var first))
            CameraDrag.Focus(Movement.DistanceCalculator.GetLocationPoint(first).Position);
    }
}
