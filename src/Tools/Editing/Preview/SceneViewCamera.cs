using System.Numerics;
using Murvel.Platform.Input;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Tools.Editing;

/// <summary>
/// Looks down on the ground: W, A, S and D move over it, the right mouse button turns, and the wheel comes nearer to what is under
/// the pointer.
/// </summary>
public sealed class SceneViewCamera : Component
{
    private const float DegreesPerPixel = 0.25f;
    private const float ZoomPerNotch = 0.88f;
    private const float LeastPitch = 8;

    private static readonly (Key Key, Vector3 Way)[] Keys =
        [(Key.W, Vector3.UnitZ), (Key.S, -Vector3.UnitZ), (Key.D, Vector3.UnitX), (Key.A, -Vector3.UnitX)];

    /// <summary>In a second, as a share of the distance from the ground.</summary>
    [Authored] private float _speed = 0.7f;

    private Vector3 _target;
    private float _distance = 120;
    private float _yaw;
    private float _pitch = 58;

    /// <summary>It stands on the ground, at first in its middle, instead of looking down on it.</summary>
    [NotAuthored]
    public bool IsOnFoot
    {
        get => OnFoot.Enabled;
        set
        {
            OnFoot.Enabled = value;
            _pitch = value ? LeastPitch : 58;
        }
    }

    private EditorCameraController OnFoot => Get<EditorCameraController>()!;

    public Camera Camera => Get<Camera>()!;

    /// <summary>The point of the ground in the middle of the view.</summary>
    public Vector3 Target => _target;

    /// <summary>Where the pointer is on the ground.</summary>
    public Vector3? Pointed => Camera.ScreenRay(Stage.Input.MousePosition).AtHeight(0);

    public void Show(Vector3 point, float breadth)
    {
        _target = point with { Y = 0 };
        _distance = Math.Clamp(breadth * 1.8f, 20, 400);
        Place();
    }

    protected override void OnUpdate()
    {
        var input = Stage.Input;
        if (input.Held(MouseButton.Right))
        {
            _yaw += input.MouseDelta.X * DegreesPerPixel;
            _pitch = Math.Clamp(_pitch - input.MouseDelta.Y * DegreesPerPixel, LeastPitch, 89);
        }

        if (IsOnFoot)
        {
            Transform.Rotation = Angles.FromEuler(_pitch, _yaw, 0);
            return;
        }

        if (!Stage.Ui.IsTyping && !input.Held(Key.LeftControl))
        {
            var way = Keys.Where(key => input.Held(key.Key)).Aggregate(Vector3.Zero, static (sum, key) => sum + key.Way);
            _target += Vector3.Transform(way, Angles.FromEuler(0, _yaw, 0)) * (_speed * _distance * Stage.Time.RealDelta);
        }

        if (input.Scroll.Y != 0 && DebugDrawerGlEditorViewRay.TryGetCurrentSceneViewRay(Stage, out _))
            Zoom(MathF.Pow(ZoomPerNotch, input.Scroll.Y));
        Place();
    }

    private void Zoom(float factor)
    {
        var nearer = Math.Clamp(_distance * factor, 6, 500);
        if (Pointed is { } point)
            _target = Vector3.Lerp(point, _target, nearer / _distance);
        _distance = nearer;
    }

    private void Place()
    {
        Transform.Rotation = Angles.FromEuler(_pitch, _yaw, 0);
        Transform.Position = _target - Transform.Forward * _distance;
        Camera.ShadowReach = new ShadowReach(_distance, _distance, _distance);
    }
}
