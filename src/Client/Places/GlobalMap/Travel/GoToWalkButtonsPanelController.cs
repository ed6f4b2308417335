/*
 * Groups the buttons that act on a walk in progress: cancel it, turn it into a run, or turn it
 * into a ride. Their clicks all go to CallConfirm, and so up to the dialog. The dialog tests this
 * panel apart from the others, so it can stand next to the one with the highest priority.
 */
using Murvel.Client.Core;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>What can be done about a walk in progress. It shows beside the other panels.</summary>
public sealed class GoToWalkButtonsPanelController : GoToPanelController
{
    [Authored] private CancelWalkButtonController _cancelWalkButton;
    [Authored] private GoToSpeedUpButtonController _walkToRunButton;
    [Authored] private GoToSpeedUpButtonController _walkToRideButton;

    public override GoToPanelType Type => GoToPanelType.WalkTo;

    public override void Init(GameManager manager)
    {
        base.Init(manager);
        _cancelWalkButton.Init(manager);
        _walkToRunButton.Init(manager, isRide: false);
        _walkToRideButton.Init(manager, isRide: true);
        Listen(_cancelWalkButton, nameof(CancelWalkButtonController.OnClick), CallConfirm);
        Listen(_walkToRunButton, nameof(GoToSpeedUpButtonController.OnClick), CallConfirm);
        Listen(_walkToRideButton, nameof(GoToSpeedUpButtonController.OnClick), CallConfirm);
    }

    public override void Dispose()
    {
        // The dialog disposes panels only, so the buttons are disposed here.
        _cancelWalkButton.Dispose();
        _walkToRunButton.Dispose();
        _walkToRideButton.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// Speeding up requires that the walk leads to the shown location, while a walk that can be
    /// cancelled brings up the panel for any location.
    /// </summary>
    public override bool CheckActive() =>
        GlobalMapMovement.IsWalking && ((Road.CanSpeedupFromWalkToRun() && IsCurrent) || GlobalMapMovement.CanCancelWalk);

    public override void Show()
    {
        base.Show();
        _cancelWalkButton.Show();
        _walkToRunButton.Show(LocationDescription);
        _walkToRideButton.Show(LocationDescription);
    }

    public override void Hide()
    {
        // Ends the price routines, which belong to the buttons and not to this panel.
        _walkToRunButton.Hide();
        _walkToRideButton.Hide();
        base.Hide();
    }
}
