/*
 * Holds the scene's references to the parts of the map's interface and has no behaviour of its
 * own. GlobalMapUiController brings the parts up, passes them to one another and disposes of them,
 * and other code reaches them through its Container.
 */
using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>The parts of the world map's interface, as the scene has them.</summary>
public sealed class GlobalMapUiContainer : ControllerBase
{
    /// <summary>
    /// Handed to the parts that have to relate places on the map to the screen.
    /// </summary>
    [Authored] public Camera MapCamera { get; private set; }

    [Authored] public CameraDrag MapCameraDrag { get; private set; }

    /// <summary>
    /// Finds what lies in the middle of the view, for gamepads.
    /// </summary>
    [Authored] public ColliderPointer ColliderPointer { get; private set; }

    /// <summary>
    /// The tutorial's follow highlights are created under this canvas.
    /// </summary>
    [Authored] public Canvas HudCanvas { get; private set; }

    /// <summary>
    /// Searched for tutorial highlights, as is PointersCanvas.
    /// </summary>
    [Authored] public Canvas MainCanvas { get; private set; }

    [Authored] public Canvas PointersCanvas { get; private set; }

    [Authored] public SceneObject MarkersRoot { get; private set; }

    [Authored] public GlobalMapNotificationController GlobalMapNotificationController { get; private set; }

    [Authored] public GlobalMainUiController MainUiController { get; private set; }

    [Authored] public GlobalMapWagonPointersController WagonPointer { get; private set; }

    [Authored] public QuestCharacterGlobalMapMovementController QuestCharacterMovement { get; private set; }

    [Authored] public QuestCharacterGlobalMapMovementMarkerController QuestCharacterMarker { get; private set; }

    [Authored] public QuestCharacterGlobalMapMovementStatusController QuestCharacterStatus { get; private set; }

    [Authored] public DestinationLocationButtonsController DestinationLocationButtons { get; private set; }

    [Authored] public GlobalMapPointPreselectionController PreselectionController { get; private set; }

    [Authored] public GlobalMapTutorialUiController GlobalMapTutorialUiController { get; private set; }

    [Authored] public LocationSelectionController LocationSelectionController { get; private set; }

    /// <summary>
    /// Must be initialised before LocationSelectionController, which receives it.
    /// </summary>
    [Authored] public EnterLocationButtonController EnterLocationButtonController { get; private set; }
}
