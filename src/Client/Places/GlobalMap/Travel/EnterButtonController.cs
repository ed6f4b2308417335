/*
 * Shows the enter button while the player stands still at a location that can be entered, and
 * passes a click on to the global map. Init must run before Setup, which reads the manager.
 */
using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>Goes into the location at which the player stands.</summary>
public sealed class EnterButtonController : ControllerBase
{
    [Authored] private SceneObject _root;
    [Authored] private Button _button;

    private GameManager _manager = null!;

    public void Init(GameManager manager)
    {
        _manager = manager;
        // The scene is looked up at the click; if it isn't the global map, nothing happens.
        Listen(_button, nameof(Button.Clicked), () => (manager.SceneController as GlobalMapController)?.TryEnterLocation());
    }

    public void Dispose() => EndListening();

    public void Setup()
    {
        var movement = _manager.RunningWorld.GlobalMapMovement;
        _root.SetActive(!movement.RoadModel.IsMoving() && movement.CanEnterCurrentLocation());
    }
}
