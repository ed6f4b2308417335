/*
 * Keeps a target, a distance and two angles, and derives the camera's place from these alone.
 * Frame fits target and distance to a box and leaves the angles; OnUpdate changes them all by
 * mouse. Both end in Place, without which a change would not be seen.
 */
using System.Numerics;
using Murvel.Platform.Input;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;

namespace Murvel.Tools.Browsing;

/// <summary>Turns around a thing: drag to turn, with the right button to move aside, and use the wheel to come nearer.</summary>
internal sealed class OrbitCamera : Component
{
    private const float DegreesPerPixel = 0.3f;

    private Vector3 _target;
    private float _distance = 5;
    private float _yaw = 205;
    private float _pitch = 22;

    /// <summary>Steps back until all of the box is in view.</summary>
    public void Frame(Bounds box)
    {
        var radius = box.IsEmpty ? 1 : Math.Max(box.Size.Length() / 2, 0.1f);
        var camera = Get<Camera>()!;
        _target = box.IsEmpty ? Vector3.Zero : box.Center;
        // Half the angle of view, in radians, makes the sphere around the box touch the edge of
        // the view: at 60 degrees the distance is twice the radius.
        _distance = radius / MathF.Sin(camera.FieldOfView * MathF.PI / 360);
        camera.Near = Math.Max(radius / 50, 0.01f);
        camera.Far = Math.Max(_distance * 10, 200);
        camera.ShadowReach = new ShadowReach(_distance, radius * 3, radius * 3);
        Place();
    }

    protected override void OnUpdate()
    {
        var input = Stage.Input;
        if (Stage.Ui.IsOverUi(Touch.MouseId))
            return;
        if (input.Held(MouseButton.Left))
        {
            _yaw += input.MouseDelta.X * DegreesPerPixel;
            // Stops short of the vertical, where the view would tip over.
            _pitch = Math.Clamp(_pitch - input.MouseDelta.Y * DegreesPerPixel, -89, 89);
        }
        // Grows with the distance, so that the thing keeps pace with the pointer: at distance 5
        // and a height of 1000, 100 pixels move it by 0.5.
        if (input.Held(MouseButton.Right))
            _target -= (Transform.Right * input.MouseDelta.X + Transform.Up * input.MouseDelta.Y) * _distance / Stage.Screen.Height;
        // A factor never brings the distance to zero or below.
        _distance *= MathF.Pow(0.9f, input.Scroll.Y);
        Place();
    }

    private void Place()
    {
        Transform.Rotation = Angles.FromEuler(_pitch, _yaw, 0);
        // Needs the new rotation, from which Forward follows.
        Transform.Position = _target - Transform.Forward * _distance;
    }
}
