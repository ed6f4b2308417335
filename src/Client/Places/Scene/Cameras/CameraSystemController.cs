/*
 * Holds a point to look at and hangs the location's camera behind it, easing both place and
 * distance frame by frame. Init records the defaults that the Reset methods return to, picks the
 * platform's scaling and places the rig at once. After that each update checks the screen size,
 * advances the shake, then hands Place either the next step of a running pan or a step towards the
 * follow target. Place alone writes the transforms, and it scales fog and shadows to suit.
 */
using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Platform.Audio;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>
/// The camera rig of a location. Its own object stands at the point that is looked at and turns; the camera hangs behind it.
/// Modes take it over by its follow position, pitch and distance, and give it back by the Reset methods.
/// </summary>
public sealed partial class CameraSystemController : ControllerBase
{
    /// <summary>Metres; fog and shadows are authored for this distance.</summary>
    public const float CameraDistanceForLighting = 25;

    /// <summary>Square metres a frame, below which the rig counts as standing.</summary>
    private const float MovingThreshold = 0.001f;

    private static readonly PlatformZoomInfo UsualZoom = new();

    [Authored] private Vector3 _followCharacterOffset;
    [Authored] private List<PlatformZoomInfo> _platformSettings = [];

    private GameManager _manager = null!;
    private BattleController _battleController = null!;
    private Transform _character = null!;
    private float _pitchAngleDefault;
    private float _cameraSpeedDefault;
    private float _cameraDistanceDefault;
    /// <summary>
    /// Kept apart from the scaled distance, so that adjusting again starts from the same number and
    /// the scales don't multiply.
    /// </summary>
    private float _notAdjustedCameraDistance;
    private PlatformZoomInfo _platformZoomInfo = UsualZoom;
    private (int Width, int Height) _lastScreenResolution;
    /// <summary>
    /// The distance at which the camera really hangs; it eases towards CameraDistance, which is
    /// only the goal.
    /// </summary>
    private float _depth;
    private bool _isMoving;
    /// <summary>
    /// While this is set, the pan replaces the follow target; the distance goes on easing as usual.
    /// </summary>
    private (Vector3 From, Vector3 To, float Duration)? _smoothPan;
    private float _smoothPanTimer;

    /// <summary>Raised in every frame in which the rig moves.</summary>
    public event Action? OnMove;

    /// <summary>
    /// Raised once, in the first update that counts as standing after one that counted as moving.
    /// </summary>
    public event Action? OnMoveEnd;

    [Authored] public Camera LocationCamera { get; private set; }

    [Authored] public AudioListener LocationListener { get; private set; }

    [Authored] public ShadowsCameraComponent? LocationCameraShadowComponent { get; private set; }

    /// <summary>Degrees downwards.</summary>
    public float PitchAngle { get; set; } = 55;

    public float CameraDistance { get; set; } = 25;

    /// <summary>How quickly it catches up.</summary>
    public float CameraSpeed { get; set; } = 5;

    [NotAuthored] public bool Inited { get; private set; }

    /// <summary>Else it goes to <see cref="FollowPosition"/>.</summary>
    [NotAuthored] public bool FollowCharacter { get; set; } = true;

    [NotAuthored] public Vector3 FollowPosition { get; set; }

    /// <summary>The location's, or that of a cutscene.</summary>
    [NotAuthored]
    [AllowNull]
    public Camera CurrentCamera
    {
        // A cutscene camera that is gone counts as none, so callers get the location's camera
        // instead of a dead one.
        get => field.Alive() ? field : LocationCamera;
        set;
    }

    public Transform CameraTransform => LocationCamera.Transform;

    private Vector3 FollowTarget => ClampCameraPosition(FollowCharacter ? _character.Position + _followCharacterOffset : FollowPosition);

    /// <param name="character">Of the player.</param>
    public void Init(GameManager manager, BattleController battleController, Transform character)
    {
        (_manager, _battleController, _character) = (manager, battleController, character);
        (_pitchAngleDefault, _cameraSpeedDefault) = (PitchAngle, CameraSpeed);
        // Has to precede SetCameraDistance, which scales by it.
        _platformZoomInfo = FindPlatformSettings() ?? UsualZoom;
        SetCameraDistance(CameraDistance);
        ResetPositionLimits();
        Listen(battleController.TouchZoomController, nameof(TouchZoomController.OnZoomChanged), OnZoomChanged);
        manager.PostEffectController.SetupCamera(CurrentCamera);
        Inited = true;
        // The depth starts at 0, so without this the camera would begin at the point looked at and
        // glide out.
        InstantSetToFollowPosition();
    }

    public void Dispose()
    {
        Inited = false;
        EndListening();
    }

    /// <summary>Sets the usual distance, as it is on a wide screen.</summary>
    public void SetCameraDistance(float distance)
    {
        _notAdjustedCameraDistance = distance;
        AdjustDistance();
    }

    public void AdjustDistance()
    {
        _lastScreenResolution = (Stage.Screen.Width, Stage.Screen.Height);
        var scale = GetDistanceScale(Stage.Screen.Width, Stage.Screen.Height, _platformZoomInfo);
        // Both are set, so this also replaces a distance that a mode has set.
        CameraDistance = _cameraDistanceDefault = _notAdjustedCameraDistance * scale;
    }

    /// <param name="provider">Who takes the camera over; none gives it back.</param>
    /// <param name="distance">Metres.</param>
    public void LockCameraDistance(Component? provider, float distance) =>
        CameraDistance = provider is null ? _cameraDistanceDefault : distance;

    public void SetCameraSpeed(float value) => CameraSpeed = value;

    public void ResetCameraSpeed() => CameraSpeed = _cameraSpeedDefault;

    public void ResetPitchAngle() => PitchAngle = _pitchAngleDefault;

    /// <summary>
    /// Starts from where the rig is now; the target is clamped once, here, and not again on the
    /// way.
    /// </summary>
    public void SmoothPanTo(Vector3 target, float duration) =>
        (_smoothPan, _smoothPanTimer) = ((Transform.Position, ClampCameraPosition(target), duration), 0);

    public void CancelSmoothPan() => _smoothPan = null;

    /// <summary>
    /// Skips the easing of place and distance. A running pan isn't cancelled and goes on with the
    /// next update.
    /// </summary>
    public void InstantSetToFollowPosition()
    {
        WatchResolution();
        Place(FollowTarget, CameraDistance);
        OnMove?.Invoke();
    }

    public void SetCutSceneCameraActive(Camera camera, bool active)
    {
        CurrentCamera = active ? camera : null;
        LocationCamera.Owner.SetActive(!active);
        LocationListener.Enabled = !active;
        _manager.PostEffectController.SetupCamera(CurrentCamera);
    }

    /// <summary>
    /// Tests the box around the sphere, so a sphere just outside may still count as seen.
    /// </summary>
    public bool SphereInCameraFrustum(Vector3 point, float radius) =>
        CurrentCamera.Frustum.Touches(Bounds.Around(point, new Vector3(2 * radius)));

    protected override void OnUpdate()
    {
        // Until Init has run, the character and the battle controller that Place needs are null.
        if (!Inited)
            return;

        WatchResolution();
        // The exponent makes the easing independent of the frame rate: at speed 5 a frame of 1/60
        // second covers about 15% of what is left, and one of 0.1 second about 63%.
        var smoothing = Math.Clamp(1 - MathF.Exp(-2 * CameraSpeed * Stage.Time.Delta), 0, 1);
        var from = Transform.Position;
        UpdateShake();
        Place(AdvancePan() ?? Vector3.Lerp(from, FollowTarget, smoothing), float.Lerp(_depth, CameraDistance, smoothing));

        var wasMoving = _isMoving;
        // The threshold is a squared distance, so steps under about 3 cm a frame count as
        // standing. Turning, zooming and shaking don't count as moving, since they leave the rig's
        // position alone.
        _isMoving = Vector3.DistanceSquared(from, Transform.Position) > MovingThreshold;
        if (_isMoving)
            OnMove?.Invoke();
        else if (wasMoving)
            OnMoveEnd?.Invoke();
    }

    /// <summary>A narrow screen shows less to the sides, so its camera stands further back.</summary>
    private static float GetDistanceScale(int width, int height, PlatformZoomInfo zoom)
    {
        const float Narrow = 1.333f;
        // The longer side over the shorter, so a screen turned upright gets the same scale.
        var aspect = (float)Math.Max(width, height) / Math.Min(width, height);
        var wideness = (aspect - Narrow) / (zoom.DefaultAspectRatio - Narrow);
        // With the usual 1.777, 1 and 1.2, a 1600 by 1000 screen has aspect 1.6 and wideness 0.6,
        // which gives 1.08: 25 m become 27. The clamp holds wider and narrower screens to the two
        // scales.
        return Math.Clamp(zoom.MaxScale + (zoom.MinScale - zoom.MaxScale) * wideness, zoom.MinScale, zoom.MaxScale);
    }

    /// <summary>
    /// On the Google PC platform a flagged entry goes before one that matches by name; if neither
    /// exists, Init takes the usual zoom.
    /// </summary>
    private PlatformZoomInfo? FindPlatformSettings() =>
        (GameRuntimePlatform.CurrentPlatform == GameRuntimePlatform.GooglePcPlatform
            ? _platformSettings.Find(static zoom => zoom.CheckIfGpgIsSupported)
            : null)
        ?? _platformSettings.Find(static zoom => zoom.Platform == GameRuntimePlatform.CurrentPlatform);

    private void WatchResolution()
    {
        if (_platformZoomInfo.UpdateScaleOnResolutionChange && _lastScreenResolution != (Stage.Screen.Width, Stage.Screen.Height))
            AdjustDistance();
    }

    private Vector3? AdvancePan()
    {
        if (_smoothPan is not var (from, to, duration))
            return null;

        _smoothPanTimer += Stage.Time.Delta;
        // A duration of 0 never gets to the division: the pan ends in its first update.
        if (_smoothPanTimer < duration)
            return Vector3.Lerp(from, to, _smoothPanTimer / duration);

        // From the next update the rig eases to its follow target again, so whoever wants it to
        // stay must have set FollowPosition there.
        _smoothPan = null;
        return to;
    }

    private void Place(Vector3 position, float depth)
    {
        _depth = depth;
        // AdvanceRotation also moves the turn's timer on, so each call of Place spends one frame
        // of a running turn.
        Transform.SetWorld(position, AdvanceRotation());
        CameraTransform.LocalPosition = _shakeShift - Vector3.UnitZ * depth;

        // At 50 m from the character both scales are 2; at 12.5 m the shadows get 0.5, while fog
        // stays at 1.
        var lighting = Vector3.Distance(_character.Position, CurrentCamera.Transform.Position) / CameraDistanceForLighting;
        _battleController.SunLightSystem.FogScale = Math.Max(1, lighting);
        LocationCameraShadowComponent?.ShadowDistanceScale = lighting;
    }
}
