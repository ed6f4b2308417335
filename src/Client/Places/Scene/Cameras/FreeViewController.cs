using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Client.Core;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <summary>
/// Base of the modes in which the player looks over the location from above: the ground follows the finger, the stick and the keys move
/// the camera too, and the player's own character isn't seen.
/// </summary>
public abstract class FreeViewController : ControllerBase, IBattlePart
{
    /// <summary>Metres of distance at which the camera pans with <see cref="_cameraScrollSpeed"/>.</summary>
    private const float ReferenceDistance = 35;

    // Degrees.
    private const float PitchAngle = 65;
    private const float CameraYaw = 45;

    // Metres that the camera keeps from the left and the near edge, and from the right and the far edge.
    private const float LbOffset = 9;
    private const float RtOffset = 13;

    /// <summary>Screen heights a second, at full tilt.</summary>
    private const float StickSpeed = 3;

    /// <summary>Seconds until the player acts again.</summary>
    private const float LeaveDelay = 0.8f;

    private readonly Subscriptions _input = new();
    private readonly List<Renderer> _disabledCharacterRenderers = [];

    /// <summary>Metres for a swipe as long as the screen is high: across, and up.</summary>
    [Authored] private Vector2 _cameraScrollSpeed = new(7, 10);

    // Metres.
    [Authored] private float _cameraDistanceMin = 20;
    [Authored] private float _cameraDistanceMax = 60;

    private Vector3 _followPosition;
    private Vector2 _cameraSpeed;

    [NotAuthored] public bool IsActive { get; private set; }

    protected BattleController Battle { get; private set; } = null!;

    private CameraSystemController CameraSystem => Battle.CameraSystemController;

    private TouchZoomController Zoom => Battle.TouchZoomController;

    private MiniMapRenderer Minimap => Battle.BattleUiController.Container.MainUiController.Container.MinimapController.Renderer;

    public void Init(BattleController battle) => Battle = battle;

    public void Dispose()
    {
        _input.End();
        _disabledCharacterRenderers.Clear();
        IsActive = false;
    }

    /// <summary>Moves the view there.</summary>
    public void LookAt(Vector3 position) => _followPosition = CameraSystem.ClampCameraPosition(position);

    /// <param name="distance">Metres.</param>
    public Vector2 CalculateCameraSpeed(float distance) => _cameraScrollSpeed * distance / ReferenceDistance;

    /// <summary>The mode of the interface has begun or ended.</summary>
    internal void SetActive(bool isActive)
    {
        if (isActive == IsActive)
            return;

        IsActive = isActive;
        Zoom.SetEnabled(isActive);
        CameraSystem.FollowCharacter = !isActive;
        CameraSystem.LockCameraDistance(isActive ? this : null, ReferenceDistance);
        if (isActive)
            Enter();
        else
            Leave();
        OnSwitched();
    }

    protected virtual void OnSwitched()
    {
    }

    protected override void OnUpdate()
    {
        if (!IsActive)
            return;

        var stick = Battle.Manager.GamepadManager.GetAxis(AxisName.LeftStick).GetVector2();
        if (stick != Vector2.Zero)
            Pan(stick * StickSpeed * Stage.Time.Delta);
        CameraSystem.FollowPosition = _followPosition;
        Minimap.FollowPosition = CameraSystem.Transform.Position;
    }

    private void Enter()
    {
        var touches = Battle.Manager.TouchController;
        CameraSystem.PitchAngle = PitchAngle;
        CameraSystem.UpdatePositionLimits(new Vector3(LbOffset), new Vector3(RtOffset));
        _followPosition = CameraSystem.Transform.Position;
        _disabledCharacterRenderers.AddRange(Battle.PlayerCharacter.Owner.Down<Renderer>(inactive: true).Where(static part => part.Enabled));
        _disabledCharacterRenderers.ForEach(static part => part.Enabled = false);
        _input.Add(touches, nameof(touches.OnSwipe), OnSwipe);
        _input.Add(Zoom, nameof(Zoom.OnZoomChanged), UpdateCameraZoom);
        Zoom.CurrentValue = Battle.Location.Builder.ZoomValue;
    }

    private void Leave()
    {
        _input.End();
        CameraSystem.ResetPitchAngle();
        CameraSystem.ResetPositionLimits();
        Minimap.FollowPosition = null;
        Battle.Player.Character.DelayAction(LeaveDelay);
        _disabledCharacterRenderers.ForEach(static part => part.Enabled = true);
        _disabledCharacterRenderers.Clear();
        Battle.Location.Builder.ZoomValue = Zoom.CurrentValue;
    }

    /// <param name="zoom">From 0, far, to 1, near.</param>
    private void UpdateCameraZoom(float zoom)
    {
        CameraSystem.CameraDistance = float.Lerp(_cameraDistanceMax, _cameraDistanceMin, zoom);
        _cameraSpeed = CalculateCameraSpeed(CameraSystem.CameraDistance);
    }

    private void OnSwipe(TouchGesture gesture)
    {
        if (!Zoom.IsZooming && !Battle.Manager.TouchController.IsFingerOverUIElement(gesture.FingerId))
            Pan(-gesture.SwipeVector / Stage.Screen.Height);
    }

    /// <param name="way">Screen heights to the right and up.</param>
    private void Pan(Vector2 way) =>
        LookAt(_followPosition + Vector3.Transform((way * _cameraSpeed).ToV3(), Angles.FromEuler(0, CameraYaw, 0)));
}
