/*
 * Turns input into orders for the stroller and the thrower, read anew each frame. Steering is
 * relative to the camera, while clicks are cast into the scene to find a place. Each order first
 * goes through TakeOver, which sets a flag that never goes back and chooses the pace.
 */
using System.Numerics;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Fixtures.Clearing;

/// <summary>Keys, a gamepad's stick or clicks on the ground lead the stroller; Space, the right button or West throws a crate.</summary>
public sealed class PlayerControl : Component
{
    [Authored] private Stroller _stroller;
    [Authored] private CrateThrower _thrower;
    [Authored] private Camera _camera;

    private bool _isSteering;

    /// <summary>The player did something: nobody else leads the stroller from now on.</summary>
    public bool HasTakenOver { get; private set; }

    protected override void OnUpdate()
    {
        // A selected control has the keys.
        if (Stage.Ui.Selected is not null)
            return;
        var input = Stage.Input;
        var way = Direction(input);
        // After the keys are let go, _isSteering lets one last call through with no direction,
        // which ends the steering. From then on nothing is sent, so that a walk begun by a click
        // isn't disturbed.
        if (way != Vector3.Zero || _isSteering)
        {
            TakeOver();
            _stroller.Steer(way);
            _isSteering = way != Vector3.Zero;
        }
        // A click on the interface doesn't also send the stroller off, and one that hits nothing
        // in the scene is ignored.
        if (input.Pressed(MouseButton.Left) && !Stage.Ui.IsOverUi(Touch.MouseId) && Pointed() is { } place)
        {
            TakeOver();
            _stroller.GoTo(place);
        }
        if (input.Pressed(Key.Space) || input.Pressed(MouseButton.Right) || input.Gamepads[0].Pressed(PadButton.West))
        {
            TakeOver();
            // Without a point under the mouse the crate goes 7 metres straight ahead, 0.7 metres
            // above the feet. Space and the gamepad use this as well.
            var ahead = Transform.Position + Transform.Forward * 7 + Vector3.UnitY * 0.7f;
            _thrower.ThrowAt(input.Pressed(MouseButton.Right) && Pointed() is { } aim ? aim : ahead);
        }
    }

    private void TakeOver()
    {
        HasTakenOver = true;
        // Holding Shift makes it slower. The pace is only read when an order is given, so Shift
        // alone changes nothing during a walk begun by a click.
        _stroller.IsRunningFast = !Stage.Input.Held(Key.LeftShift);
    }

    private Vector3 Direction(InputState input)
    {
        var stick = input.Gamepads[0].Stick(GamepadStick.Left);
        // Small deflections are taken as none, so that a stick that doesn't rest exactly in the
        // middle doesn't steer.
        if (stick.Length() < 0.25f)
            stick = default;
        stick += new Vector2(Axis(Key.D, Key.Right) - Axis(Key.A, Key.Left), Axis(Key.W, Key.Up) - Axis(Key.S, Key.Down));
        if (stick == Vector2.Zero)
            return Vector3.Zero;
        // Without its height the camera's view points along the ground. The result has length 1,
        // so W and D together are no faster than W alone, and a half-tilted stick counts in full.
        var ahead = Vector3.Normalize(_camera.Transform.Forward with { Y = 0 });
        return Vector3.Normalize(_camera.Transform.Right * stick.X + ahead * stick.Y);

        float Axis(Key key, Key arrow) => input.Held(key) || input.Held(arrow) ? 1 : 0;
    }

    private Vector3? Pointed()
    {
        var ray = _camera.ScreenRay(Stage.Input.MousePosition);
        return Stage.Physics.Cast(ray.Origin, ray.Direction)?.Point;
    }
}
