using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Places;
using Murvel.Platform.Input;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>
/// Slides the rig of the world map's camera over the ground: after a finger or the mouse, which keeps the point that it grabbed, with
/// the stick of a gamepad, or by itself towards a place. The player's zoom is kept in the save.
/// </summary>
public sealed class CameraDrag : ControllerBase
{
    // Metres.
    private const float RayLength = 200;
    private const float ClickSlip = 1;

    /// <summary>Metres a frame, below which the map stands still after a push.</summary>
    private const float SlowestPush = 0.1f;

    /// <summary>From what the camera looks at to the rig.</summary>
    [Authored] private Vector3 _offset;

    /// <summary>The least and the greatest x and z of the rig.</summary>
    [Authored] private Vector2 _clampX;
    [Authored] private Vector2 _clampZ;

    /// <summary>Metres a second.</summary>
    [Authored] private float _gamepadSpeed = 60;
    [Authored] private float _defaultFocusSpeed = 100;

    /// <summary>From the rig to the camera.</summary>
    [Authored] private float _minHeight;
    [Authored] private float _maxHeight;
    [Authored] private float _defaultHeight;

    /// <summary>Degrees by which the camera looks down further than the rig, near and far.</summary>
    [Authored] private float _minAngle;
    [Authored] private float _maxAngle;

    private GameManager? _manager;
    private Vector3 _startPos;
    private Vector3 _velocity;
    private Vector3 _focusTarget;
    private float _focusSpeed;
    private float _dragDistance;
    private bool _isDrag;
    private bool _isEnable = true;
    private bool _focus;
    private bool _tutorialEnabledUi = true;
    private bool _wasEnabledBeforeFocus;

    /// <summary>Raised once, when the camera has come to what it was sent to.</summary>
    public event Action? OnCameraFocused;

    public event Action? OnCameraMoved;

    [Authored] public Camera Camera { get; private set; }

    [Authored] public TouchZoomController TouchZoomController { get; private set; }

    private GlobalMapMovement Movement => _manager!.RunningWorld.GlobalMapMovement;

    private float DefaultZoomPart => _maxHeight > _minHeight ? (_defaultHeight - _minHeight) / (_maxHeight - _minHeight) : 0;

    /// <summary>0 is near and 1 far.</summary>
    private float ZoomValue
    {
        get => DefaultZoomPart + Movement.ZoomDiff;
        set => Movement.ZoomDiff = value - DefaultZoomPart;
    }

    public void Init(GameManager manager)
    {
        if (_manager is not null)
            return;
        _manager = manager;
        var here = Movement.DistanceCalculator.GetLocationPoint(Movement.GlobalMapLocationDescription);
        Transform.Position = ClampMapBorder(here.Position + _offset);
        TouchZoomController.Init(manager);
        Listen(TouchZoomController, nameof(TouchZoomController.OnZoomChanged), OnZoomChanged);
        TouchZoomController.CurrentValue = 1 - ZoomValue;
        SetEnable(true, isOnFocus: false);
        manager.PostEffectController.SetupCamera(Camera);
    }

    public void Dispose()
    {
        EndListening();
        TouchZoomController.Dispose();
        _manager = null;
    }

    public Vector3 ClampMapBorder(Vector3 position) =>
        new(Math.Clamp(position.X, _clampX.X, _clampX.Y), 0, Math.Clamp(position.Z, _clampZ.X, _clampZ.Y));

    /// <param name="isOnFocus">The camera is sent somewhere, after which it goes back to what it was.</param>
    public void SetEnable(bool state, bool isOnFocus)
    {
        state &= _tutorialEnabledUi;
        if (state)
            Transform.Position = ClampMapBorder(Transform.Position);
        else
            Stop();
        TouchZoomController.SetEnabled(state);
        if (!isOnFocus)
            _wasEnabledBeforeFocus = state;
        else if (!_focus)
            _wasEnabledBeforeFocus = _isEnable;
        _isEnable = state;
    }

    public void SetTutorialEnabledUi(bool isEnabled)
    {
        _tutorialEnabledUi = isEnabled;
        SetEnable(_isEnable, isOnFocus: false);
    }

    /// <summary>Whoever lets go of the map now doesn't mean to click what lies under the pointer.</summary>
    public bool IsDragOrZoom() => TouchZoomController.IsZooming || (_isDrag && _dragDistance > ClickSlip);

    /// <param name="focusSpeed">Metres a second; 0 for the usual speed.</param>
    public void Focus(Vector3 target, float focusSpeed = 0)
    {
        _focusTarget = ClampMapBorder(target + _offset);
        SetEnable(false, isOnFocus: true);
        (_focus, _focusSpeed) = (true, focusSpeed > 0 ? focusSpeed : _defaultFocusSpeed);
    }

    protected override void OnLateUpdate()
    {
        if (_manager is null)
            return;

        var before = Transform.Position;
        if (_focus)
            Glide();
        if (Drag())
            return;
        if (!_isDrag && _velocity.LengthSquared() > SlowestPush * SlowestPush)
            Coast();
        if (_isEnable && !_focus)
            Steer();
        if (Vector3.DistanceSquared(before, Transform.Position) > 1e-10f)
            OnCameraMoved?.Invoke();
    }

    private void Stop() => (_isDrag, _velocity) = (false, Vector3.Zero);

    private void OnZoomChanged(float zoom)
    {
        var far = Math.Clamp(1 - zoom, 0, 1);
        var camera = Camera.Transform;
        camera.LocalPosition = camera.LocalPosition with { Z = -float.Lerp(_minHeight, _maxHeight, far) };
        camera.LocalEuler = camera.LocalEuler with { X = float.Lerp(_minAngle, _maxAngle, far) };
        ZoomValue = 1 - zoom;
    }

    private void Glide()
    {
        Transform.Position = Transform.Position.MoveTowards(_focusTarget, Stage.Time.Delta * _focusSpeed);
        if (Vector3.DistanceSquared(Transform.Position, _focusTarget) > 1e-10f)
            return;

        SetEnable(_wasEnabledBeforeFocus, isOnFocus: false);
        _focus = false;
        var arrived = OnCameraFocused;
        OnCameraFocused = null;
        arrived?.Invoke();
    }

    /// <returns>The ground has just been grabbed.</returns>
    private bool Drag()
    {
        var (phase, pointer) = ReadPointer();
        if (phase == TouchPhase.Began && _isEnable && !_focus && !_isDrag && !TouchZoomController.IsZooming)
        {
            if (FindGround(pointer) is not { } grabbed)
                return false;
            (_isDrag, _dragDistance, _velocity, _startPos) = (true, 0, Vector3.Zero, grabbed);
            return true;
        }

        if (phase == TouchPhase.Ended || TouchZoomController.IsZooming)
            _isDrag = false;
        else if (_isDrag && FindGround(pointer) is { } ground)
        {
            var from = Transform.Position;
            Transform.Position = ClampMapBorder(from + _startPos - ground);
            _velocity = Transform.Position - from;
            _dragDistance += _velocity.Length();
        }

        return false;
    }

    /// <summary>The mouse counts as held while neither was pressed nor let go.</summary>
    private (TouchPhase Phase, Vector2 Position) ReadPointer()
    {
        var input = Stage.Input;
        if (input.Touches.Count > 0)
            return (input.Touches[0].Phase, input.Touches[0].Position);
        var phase = input.Pressed(MouseButton.Left) ? TouchPhase.Began
            : input.Held(MouseButton.Left) ? TouchPhase.Moved
            : TouchPhase.Ended;
        return (phase, input.MousePosition);
    }

    private Vector3? FindGround(Vector2 pointer)
    {
        var ray = Camera.ScreenRay(pointer);
        return ray.AtHeight(0) is { } point && Vector3.Distance(ray.Origin, point) < RayLength ? point : null;
    }

    private void Coast()
    {
        Transform.Position = ClampMapBorder(Transform.Position + _velocity);
        _velocity *= 1 - Math.Clamp(Stage.Time.Delta, 0, 1);
    }

    private void Steer()
    {
        var stick = _manager!.GamepadManager.GetAxis(AxisName.LeftStick).GetVector2();
        if (stick != Vector2.Zero)
            Transform.Position = ClampMapBorder(Transform.Position + new Vector3(stick.X, 0, stick.Y) * (Stage.Time.Delta * _gamepadSpeed));
    }
}
