/*
 * Brings the map's interface up and down and decides when it reacts to input. Locks and open
 * dialogs meet in UpdateState, which passes the result through SetInteractible to the camera drag,
 * the buttons and the map's points. For gamepads, UpdatePreselection marks the place in the middle
 * of the view whenever the camera moves or the device changes, and PressPreselected clicks it.
 * Init must come first, and once Dispose has cleared _manager, changes of state have no effect.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Story;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>The interface of the world map. Its buttons rest while a window is open or anybody holds a lock.</summary>
public sealed class GlobalMapUiController : ControllerBase, IUiController
{
    /// <summary>
    /// A set, so the same lock taken twice is held once and a single UnlockUi frees it. The
    /// interface wakes only when the set is empty.
    /// </summary>
    private readonly HashSet<UiLock> _uiLocks = [];
    private GameManager? _manager;
    private GlobalMapController _mapController = null!;
    /// <summary>
    /// The state in effect, after locks are counted, and not merely what a caller asked for.
    /// </summary>
    private bool _interactible;

    [Authored] public GlobalMapUiContainer Container { get; private set; }

    public Camera MapCamera => Container.MapCamera;

    public Canvas MainCanvas => Container.MainCanvas;

    public Canvas HudCanvas => Container.HudCanvas;

    public TutorialUiController TutorialUiController => Container.GlobalMapTutorialUiController;

    public void Init(GameManager manager, GlobalMapController mapController)
    {
        (_manager, _mapController) = (manager, mapController);
        var (ui, drag) = (Container, Container.MapCameraDrag);
        ui.GlobalMapNotificationController.Init(manager, drag);
        ui.MainUiController.Init(manager, drag);
        ui.DestinationLocationButtons.Init(manager, drag, MapCamera);
        ui.GlobalMapTutorialUiController.Init(manager, mapController);
        ui.WagonPointer.Init(manager, MapCamera);
        ui.QuestCharacterMovement.Init();
        ui.QuestCharacterMarker.Init(manager, MapCamera);
        ui.QuestCharacterStatus.Init();
        drag.Init(manager);
        ui.EnterLocationButtonController.Init(manager, mapController, MapCamera);
        ui.LocationSelectionController.Init(manager, mapController, ui.EnterLocationButtonController);
        Listen(drag, nameof(CameraDrag.OnCameraMoved), UpdatePreselection);
        Listen(manager.GamepadManager, nameof(GamepadManager.OnGamepadChanged), UpdatePreselection);
        Listen(drag.TouchZoomController, nameof(TouchZoomController.OnZoomComplete),
            () => manager.SoundManager.PlaySound(UiSounds.ZoomComplete));
        // Subscribed directly and not through Listen, so Dispose has to take it off itself.
        manager.GamepadManager.GetButton(ButtonName.South).OnPress += PressPreselected;
        UpdatePreselection();
        // Comes last, because it calls SetInteractible on parts that have to be initialised by
        // then.
        UpdateState();
    }

    public void AfterLoadingScreenVanishes()
    {
        Container.GlobalMapNotificationController.AfterLoadingScreenVanishes();
        Container.MainUiController.AfterLoadingScreenVanishes();
    }

    public void Dispose()
    {
        if (_manager is null)
            return;
        var ui = Container;
        ui.GlobalMapNotificationController.Dispose();
        ui.MainUiController.Dispose();
        ui.DestinationLocationButtons.Dispose();
        ui.GlobalMapTutorialUiController.Dispose();
        ui.WagonPointer.Dispose();
        _manager.GamepadManager.GetButton(ButtonName.South).OnPress -= PressPreselected;
        // Ends before _manager is cleared, because UpdatePreselection reads it with no check.
        EndListening();
        ui.MapCameraDrag.Dispose();
        ui.EnterLocationButtonController.Dispose();
        ui.LocationSelectionController.Dispose();
        _manager = null;
    }

    public void LockUi(UiLock uiLock)
    {
        _uiLocks.Add(uiLock);
        UpdateState();
    }

    public void UnlockUi(UiLock uiLock)
    {
        _uiLocks.Remove(uiLock);
        UpdateState();
    }

    /// <inheritdoc cref="IUiController.SetInteractible"/>
    public void SetInteractible(bool interactible)
    {
        if (_manager is null)
            return;
        // A lock outweighs the caller: SetInteractible(true) with one lock held still turns the
        // interface off.
        _interactible = interactible && _uiLocks.Count == 0;
        var ui = Container;
        ui.MapCameraDrag.SetEnable(_interactible, isOnFocus: false);
        ui.MainUiController.SetInteractible(_interactible);
        ui.DestinationLocationButtons.SetInteractible(_interactible);
        ui.EnterLocationButtonController.SetInteractible(_interactible);
        // There may be no points yet, in which case only the other parts are switched.
        _mapController.GlobalMapPointsController?.SetInteractible(_interactible);
        // Takes the gamepad out of any window's navigation, since PressPreselected acts only while
        // there is no context root.
        if (_interactible)
            _manager.GamepadManager.GamepadNavigation.SetContext(null);
    }

    /// <param name="otherUi">All that has nothing to do with choosing a place.</param>
    public void SetTutorialEnabledUi(bool otherUi, bool cameraDrag)
    {
        Container.MapCameraDrag.SetTutorialEnabledUi(cameraDrag);
        Container.MainUiController.SetTutorialEnabledUi(otherUi);
        Container.LocationSelectionController.SetAllowed(otherUi);
        // Works the state out again, so that the tutorial's settings are combined with the locks
        // and dialogs that hold now.
        UpdateState();
    }

    /// <summary>
    /// Dialogs and locks differ here: an open dialog only stops the main interface from reacting,
    /// while a lock hides it too. Call this after any change to the locks.
    /// </summary>
    private void UpdateState()
    {
        if (_manager is null)
            return;
        SetInteractible(!_manager.DialogsManager.HasDialogs);
        Container.MainUiController.SetVisible(_uiLocks.Count == 0);
    }

    /// <summary>The map has no cursor: a gamepad points at what lies in the middle of the view.</summary>
    private void UpdatePreselection()
    {
        // With a keyboard there is nothing to preselect, so a mark left by a gamepad is taken
        // away.
        if (_manager!.GamepadManager.GamepadType == GamepadType.Keyboard)
        {
            Container.PreselectionController.Hide();
            return;
        }

        var pointed = Container.ColliderPointer.FindInMiddle(out var isHit);
        // There are three outcomes: a place is marked, a hit on something else removes the mark,
        // and when nothing at all is hit the last mark stays.
        if (pointed?.PreselectionInfoProvider is { } place)
            Container.PreselectionController.Show(place);
        else if (isHit)
            Container.PreselectionController.Hide();
    }

    /// <summary>
    /// The press is shared with other listeners through handled. It is left alone if one of them
    /// has used it, if the interface is resting, or if a window has the gamepad's focus. Otherwise
    /// it is claimed before the click is passed on.
    /// </summary>
    private void PressPreselected(ref bool handled)
    {
        if (!_interactible || handled || _manager!.GamepadManager.GamepadNavigation.ContextRoot is not null
            || Container.ColliderPointer.FindInMiddle(out _) is not { } pointed)
            return;
        handled = true;
        pointed.CallOnClick();
    }
}
