/*
 * Turns the first touch, or else the left mouse button, into presses of the buttons in the scene.
 * On the way down OnUpdate casts a ray from the camera and remembers the button it finds; on the
 * way up it releases that same button, which decides by time and distance whether it was a click.
 * FindInMiddle shares the search but presses nothing.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Input;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Lets the mouse or a finger press the <see cref="ColliderButton"/>s that the camera sees.</summary>
public sealed class ColliderPointer : ControllerBase
{
    /// <summary>Metres.</summary>
    private const float Reach = 1000;

    [Authored] private Camera _camera;

    private ColliderButton? _pressed;

    /// <summary>What lies under the middle of the view, at which a gamepad points.</summary>
    /// <param name="isHit">Whether anything does.</param>
    public ColliderButton? FindInMiddle(out bool isHit) =>
        Find(new Ray(_camera.Transform.Position, _camera.Transform.Forward), out isHit);

    protected override void OnUpdate()
    {
        var (isDown, isUp, position, finger) = Read();
        if (isDown && !Stage.Ui.IsOverUi(finger))
        {
            _pressed = Find(_camera.ScreenRay(position), out _);
            _pressed?.Press(position);
        }

        if (!isUp)
            return;
        if (_pressed is not null && !Stage.Ui.IsOverUi(finger))
            _pressed.Release(position);
        // Forgotten also when the pointer comes up over the UI, where the button gets no Release
        // and so no click.
        _pressed = null;
    }

    private (bool IsDown, bool IsUp, Vector2 Position, int Finger) Read()
    {
        var input = Stage.Input;
        // The mouse is read only while there are no touches, and further fingers are ignored.
        if (input.Touches.Count > 0 && input.Touches[0] is var touch)
            return (touch.Phase == TouchPhase.Began, touch.Phase == TouchPhase.Ended, touch.Position, touch.Id);
        return (input.Pressed(MouseButton.Left), input.Released(MouseButton.Left), input.MousePosition, Touch.MouseId);
    }

    private ColliderButton? Find(Ray ray, out bool isHit)
    {
        var hit = Stage.Physics.Cast(ray.Origin, ray.Direction, Reach);
        isHit = hit is not null;
        // A hit without an enabled button gives null while isHit stays true, so a caller can tell
        // bare ground from nothing at all.
        return hit?.Collider.Owner.Up<ColliderButton>() is { Enabled: true } button ? button : null;
    }
}
