/*
 * Runs the panel on which a walking player can cancel the walk or hurry. Show opens it and starts
 * HideLater, which closes it after a while; a click on the background, a cancelled walk or a
 * change that ends the walking closes it sooner. All these ways end in Hide, which also stops the
 * routine and the speed-up panel. Init has to come before Show.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>What a walking player can do: turn back, or hurry. It closes by itself after a while.</summary>
public sealed class GlobalMapWalkButtonsController : ControllerBase
{
    // Seconds.
    private const double ActiveTime = 15;
    private const float HideAnimationLength = 2;

    [Authored] private Button _backgroundButton;
    [Authored] private Button _cancelWalkButton;
    [Authored] private SpeedUpPanelController _speedUpPanel;
    [Authored] private UiAnimator _animator;

    private GameManager _manager = null!;
    private Routine? _updateRoutine;
    /// <summary>
    /// The moment the panel was opened, not a length of time; HideLater measures ActiveTime from
    /// it.
    /// </summary>
    private double _activatedTimeout;

    private GlobalMapMovement Movement => _manager.RunningWorld.GlobalMapMovement;

    public void Init(GameManager manager, CameraDrag cameraDrag)
    {
        _manager = manager;
        Listen(_backgroundButton, nameof(Button.Clicked), Hide);
        Listen(_cancelWalkButton, nameof(Button.Clicked), OnCancelWalkClick);
        _speedUpPanel.Init(manager, cameraDrag);
        Listen(Movement, nameof(Movement.MoveStarted), CheckAvailable);
        Listen(Movement.RoadModel, nameof(GlobalMapRoadModel.OnMovementTypeChanged),
            (GlobalMapMovementType _, GlobalMapMovementType _) => CheckAvailable());
        Listen(Movement.RoadModel, nameof(GlobalMapRoadModel.OnSpeedup), CheckAvailable);
        Listen(Movement.RoadModel, nameof(GlobalMapRoadModel.OnArrived), CheckAvailable);
        // Comes after _speedUpPanel is set up, because Hide reaches into it; for the same reason
        // Dispose hides before it disposes that panel.
        Hide();
    }

    public void Dispose()
    {
        EndListening();
        Hide();
        _speedUpPanel.Dispose();
    }

    public void Show()
    {
        // A call while the panel is open neither restarts its time nor leaves a second routine
        // running.
        if (Owner.ActiveSelf || !Movement.IsWalking)
            return;
        _activatedTimeout = _manager.TsNow.Now;
        Owner.SetActive(true);
        _animator.Play("Normal");
        _cancelWalkButton.Owner.SetActive(Movement.CanCancelWalk);
        _speedUpPanel.Show();
        _updateRoutine = Run(HideLater());
    }

    private void Hide()
    {
        // HideLater also ends here and so stops the routine it runs in; it has no step left after
        // that.
        _updateRoutine?.Stop();
        _updateRoutine = null;
        _speedUpPanel.Hide();
        Owner.SetActive(false);
    }

    private IEnumerator HideLater()
    {
        // Checked once a second, so the hiding animation starts 15 to about 16 seconds after the
        // opening, and the panel goes 2 seconds later.
        while (_manager.TsNow.Now - _activatedTimeout < ActiveTime)
            yield return Wait.Seconds(1);
        _animator.Play("Hide");
        yield return Wait.Seconds(HideAnimationLength);
        Hide();
    }

    private void CheckAvailable()
    {
        if (Owner.ActiveSelf && !Movement.IsWalking)
            Hide();
    }

    private void OnCancelWalkClick()
    {
        Movement.CancelWalk();
        Hide();
    }
}
