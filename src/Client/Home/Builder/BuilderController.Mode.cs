using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Platform.Input;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Home;

/// <content>Builder mode: its camera, and the ground that is open for building.</content>
public sealed partial class BuilderController
{
    /// <summary>Metres of distance at which the camera pans with <see cref="_cameraScrollSpeed"/>.</summary>
    private const float ReferenceDistance = 35;

    /// <summary>Degrees.</summary>
    private const float PitchAngle = 65;
    private const float CameraYaw = 45;

    /// <summary>Metres along x and z by which the camera looks short of a point, which lifts that above the menu.</summary>
    private const float FollowShift = 0.75f;

    /// <summary>Metres that the camera keeps from the left and the near edge of the location, and from the others, until it zooms.</summary>
    private const float LbOffset = 9, RtOffset = 13;

    /// <summary>Seconds in which the player puts the plan away.</summary>
    private const float LeaveDelay = 0.8f;
    private const int ExecutionRadius = 3;

    /// <summary>The middle of what the menu leaves to the ground, in shares of the screen from the lower left.</summary>
    private static readonly Vector2 OpenMiddle = new(0.5f, 0.6f);

    private static readonly Vector4 NoBorder = new(0, 0, 9999, 9999);

    private readonly Subscriptions _input = new();

    /// <summary>A square of one metre, which is stretched over the open ground.</summary>
    [Authored] private MeshRenderer _foundationGridRenderer;
    [Authored] private Transform _zoneFollowTarget;

    /// <summary>Metres for a swipe as long as the screen is high: across, and up.</summary>
    [Authored] private Vector2 _cameraScrollSpeed = new(7, 10);

    /// <summary>Metres: zoomed in, and zoomed out.</summary>
    [Authored] private Vector2 _cameraDistance;
    [Authored] private Vector2 _clanCameraDistance;

    /// <summary>Shares of the same a second, for the stick and the keys.</summary>
    [Authored] private float _gamepadSpeed;

    private ExecutionGridPosition? _builderModeExecutionGripPosition;
    private BuilderGridRect _gridRect;
    private Vector3 _followPosition;
    private Vector2 _cameraSpeed;

    public event Action? OnBuilderModeWasChanged;

    [NotAuthored]
    public bool BuilderMode { get; private set; }

    /// <summary>The player moves the camera by the stick or the keys, and what it looks at is the pointer.</summary>
    [NotAuthored]
    public bool IsSteered { get; private set; }

    /// <summary>What the stick and the keys point at.</summary>
    public Vector3 Pointer => _followPosition + new Vector3(FollowShift, 0, FollowShift);

    private CameraSystemController CameraSystem => BattleController.CameraSystemController;

    private BattleUiContainer Ui => BattleController.BattleUiController.Container;

    public void SetupGridView(BuilderAllowanceObject allowance)
    {
        _gridRect = allowance.Rect;
        ShowZone();
    }

    /// <summary>Rules the cells of the open ground.</summary>
    public void UpdateFoundationGridVisual() =>
        SetupFoundationGridView(CenterOf(_gridRect) with { Y = _foundationGridRenderer.Transform.Position.Y }, SizeOf(_gridRect));

    public void SetFollowPosition(Vector3 point) => _followPosition = point - new Vector3(FollowShift, 0, FollowShift);

    public void ChangeBuilderMode(bool on)
    {
        (BuilderMode, IsSteered) = (on, false);
        ResetEditing();
        HideBuilderZoneButtons();
        ShowZone();
        _manager.PostEffectController.HasBloom = CameraSystem.FollowCharacter = !on;
        if (IsLowPerformance || !on)
            BattleController.SunLightSystem.SetShadowsEnabled(!on);
        if (on)
            EnterMode();
        else
            LeaveMode();
        foreach (var view in _buildings.Values)
            view.UpdateBuilderMode();
        OnBuilderModeWasChanged?.Invoke();
    }

    protected override void OnUpdate()
    {
        if (!BuilderMode || _manager.DialogsManager.HasDialogs)
            return;
        if (HasDraft && Stage.Time.Now - _draftUpdateTs > DraftUpdatePeriod)
            UpdateDraftStateDependencies();
        BattleController.TouchZoomController.SetEnabled(!Stage.AnyPointerOver());
        var stick = _manager.GamepadManager.GetAxis(AxisName.LeftStick).GetVector2();
        if (stick != Vector2.Zero)
            Steer(stick * _gamepadSpeed * _cameraSpeed * Stage.Time.Delta);
        _followPosition = LocationController.LocationTerrain.SampleTerrain3(CameraSystem.ClampCameraPosition(_followPosition));
        _builderModeExecutionGripPosition?.SetPosition(_followPosition);
        CameraSystem.FollowPosition = _followPosition;
        _zoneFollowTarget.Position = NearestOnPlot(_followPosition);
    }

    /// <summary>In the middle of a cell at its edge. The grounds of a clan have no plot, and leave the point as it is.</summary>
    private Vector3 NearestOnPlot(Vector3 point) => _gridRect.SizeX == 0 ? point
        : Vector3.Clamp(point, CenterOf(new(_gridRect.Position, 1, 1)), CenterOf(new(_gridRect.Max, 1, 1))) with { Y = point.Y };

    private void EnterMode()
    {
        var (touches, zoom) = (_manager.TouchController, BattleController.TouchZoomController);
        CameraSystem.LockCameraDistance(this, ReferenceDistance);
        CameraSystem.PitchAngle = PitchAngle;
        CameraSystem.UpdatePositionLimits(new Vector3(LbOffset), new Vector3(RtOffset));
        CameraSystem.FollowPosition = _followPosition = CameraSystem.Transform.Position;
        _input.Add(touches, nameof(touches.OnSwipe), OnSwipe);
        _input.Add(touches, nameof(touches.OnSimpleTap), OnSimpleTap);
        _input.Add(zoom, nameof(zoom.OnZoomChanged), UpdateCameraZoom);
        zoom.CurrentValue = Model.ZoomValue;
        BattleController.PlayerCharacter.Animation.Build();
        Ui.NpcFollowPointer.Follow(BattleController.PlayerCharacter.Transform, hideIfVisible: true);
        StartZoneFollowPointer();
    }

    private void LeaveMode()
    {
        _input.End();
        ChangeCategorySelectable(BuilderSelectionMode.Default);
        _builderModeExecutionGripPosition?.Reset();
        BattleController.TouchZoomController.SetEnabled(false);
        CameraSystem.CancelSmoothPan();
        CameraSystem.LockCameraDistance(null, ReferenceDistance);
        CameraSystem.ResetPitchAngle();
        CameraSystem.ResetPositionLimits();
        BattleController.Player.Character.DelayAction(LeaveDelay);
        BattleController.PlayerCharacter.Animation.LowLevel.StopCurrentActionGently();
        Ui.NpcFollowPointer.Stop();
    }

    /// <param name="zoom">From 0, far, to 1, near.</param>
    private void UpdateCameraZoom(float zoom)
    {
        var range = LocationModel.IsMyClanBase ? _clanCameraDistance : _cameraDistance;
        var distance = float.Lerp(range.Y, range.X, zoom);
        (Model.ZoomValue, CameraSystem.CameraDistance) = (zoom, distance);
        _cameraSpeed = _cameraScrollSpeed * Math.Max(distance / ReferenceDistance, ReferenceDistance / distance);
    }

    private void OnSwipe(TouchGesture gesture)
    {
        if (IsOnGround(gesture) && !BattleController.TouchZoomController.IsZooming)
            Pan(-gesture.SwipeVector / Stage.Screen.Height * _cameraSpeed, isSteered: false);
    }

    private bool IsOnGround(TouchGesture gesture) =>
        !_manager.DialogsManager.HasDialogs && !_manager.TouchController.IsFingerOverUIElement(gesture.FingerId);

    /// <param name="way">Metres to the right and up, as the screen shows them.</param>
    private void Pan(Vector2 way, bool isSteered)
    {
        IsSteered = isSteered;
        CameraSystem.CancelSmoothPan();
        _followPosition = CameraSystem.ClampCameraPosition(
            _followPosition + Vector3.Transform(way.ToV3(), Angles.FromEuler(0, CameraYaw, 0)));
    }

    /// <summary>The pointer leads back to the open ground while nothing else holds it.</summary>
    private void StartZoneFollowPointer()
    {
        if (BuilderMode)
            Ui.BuilderPointer.Follow(_zoneFollowTarget, hideIfVisible: true);
    }

    private void HideBuilderZoneButtons()
    {
        Ui.BuilderPointer.Stop();
        Ui.BuildButtons.HideBuilderZoneButtons();
    }

    /// <summary>All of the open ground.</summary>
    private void ShowZone()
    {
        UpdateFoundationGridVisual();
        _foundationGridRenderer.Enabled = BuilderMode;
        var (center, size) = (CenterOf(_gridRect), SizeOf(_gridRect));
        SetBuilderBorderActive(new(center.X, center.Z, size.X / 2, size.Y / 2), BuilderMode);
    }

    private void SetupFoundationGridView(Vector3 center, Vector2 size)
    {
        var grid = _foundationGridRenderer.Transform;
        (grid.Position, grid.LocalScale) = (center, size.ToV3(1));
    }

    /// <summary>Darkens all that lies outside.</summary>
    /// <param name="border">The middle's x and z, then half of the size in x and z.</param>
    private void SetBuilderBorderActive(Vector4 border, bool active) =>
        Stage.Rendering.Globals.Set(ShaderProperties.BorderRectId, active ? border : NoBorder);

    /// <summary>Metres along x and z.</summary>
    private Vector2 SizeOf(BuilderGridRect cells) =>
        new Vector2(cells.SizeX, cells.SizeZ) * LocationModel.Description.BuilderGridSpaceTransform.CellSize;
}
