using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>
/// An arrow that points from the middle of the screen to a target in the world, and stops at a border while the target is outside it.
/// </summary>
public class FollowPointer : ControllerBase
{
    /// <summary>Between the edge of the screen and an arrow without a border, in units of the canvas.</summary>
    private const float DefaultMargin = 120;

    private Camera? _camera;
    private Transform? _targetTransform;
    private Vector3? _targetPosition;
    private bool _hideIfVisible;
    private bool _joinedToTarget;

    /// <summary>It is drawn pointing up.</summary>
    [Authored] public Image PointerIcon { get; set; } = null!;

    /// <summary>What is moved and turned; this object by default.</summary>
    public Rect? RootTransform { get; set; }

    /// <summary>The part of the screen in which a target counts as seen; by default all but a margin.</summary>
    public Rect? BorderRect { get; set; }

    /// <summary>By how many square metres a target must be further away than the border before it counts as unseen.</summary>
    public float BorderOffset { get; set; } = 10;

    public bool Rotate { get; set; } = true;

    /// <summary>Metres from the middle of the view beyond which the arrow doesn't go; 0 for no limit.</summary>
    public float RangeFromCenter { get; set; }

    private Rect Root => RootTransform ?? (Rect)Transform;

    /// <summary>None while it points at a place, or at nothing.</summary>
    public Transform? Target => _targetTransform.Alive() ? _targetTransform : null;

    public bool IsShown => PointerIcon.Owner.ActiveSelf;

    public void Init(BattleController battleController) => Init(battleController.BattleUiController.Container.MainCamera);

    public void Init(Camera camera)
    {
        _camera = camera;
        Stop();
    }

    /// <summary>The position counts while there is no transform.</summary>
    public void Follow(Transform? targetTransform, bool hideIfVisible, Vector3? targetPosition = null)
    {
        (_targetTransform, _hideIfVisible, _targetPosition) = (targetTransform, hideIfVisible, targetPosition);
        OnLateUpdate();
    }

    /// <summary>A joined arrow goes all the way to its target, whatever its range.</summary>
    public void SetJoinedToTarget(bool joined) => _joinedToTarget = joined;

    public void ActivateIcons(bool state) => PointerIcon.Owner.SetActive(state);

    public void Stop()
    {
        (_targetTransform, _targetPosition) = (null, null);
        ActivateIcons(false);
    }

    public virtual void Dispose() => Stop();

    protected virtual Vector3? GetTargetPosition() => _targetTransform.Alive() ? _targetTransform.Position : _targetPosition;

    protected override void OnLateUpdate()
    {
        if (_camera is not null && GetTargetPosition() is { } target)
            Place(_camera, target);
        else
            Stop();
    }

    /// <summary>The part of a way from the middle that stays within the border; above 1 when all of it does.</summary>
    private static float ShareWithin(Area border, Vector2 middle, Vector2 way)
    {
        var room = new Vector2(
            way.X < 0 ? middle.X - border.Min.X : border.Max.X - middle.X, way.Y < 0 ? middle.Y - border.Min.Y : border.Max.Y - middle.Y);
        var shares = room / Vector2.Max(Vector2.Abs(way), new Vector2(1e-3f));
        return Math.Min(shares.X, shares.Y);
    }

    private static Vector2 Flat(Vector3 screen) => new(screen.X, screen.Y);

    private Area GetBorder()
    {
        var margin = new Vector2(DefaultMargin * (Root.Canvas?.Scale ?? 1));
        return BorderRect?.ScreenArea() ?? Area.Between(margin, Stage.Screen.Size - margin);
    }

    private void Place(Camera camera, Vector3 target)
    {
        var (border, center) = (GetBorder(), Stage.Screen.Size / 2);
        var middle = camera.ScreenRay(center).AtHeight(target.Y) ?? camera.Transform.Position;

        // A target behind the camera has no place on the screen, but the first metre towards it has.
        var seen = camera.WorldToScreen(target);
        var way = Flat(seen.Z > 0 ? seen : camera.WorldToScreen(middle.MoveTowards(target, 1))) - center;
        var share = ShareWithin(border, center, way);
        var outside = seen.Z <= 0 || (share < 1 && IsBeyond(camera.ScreenRay(center + way * share).AtHeight(target.Y)));
        ActivateIcons(outside || !_hideIfVisible);
        if (outside)
            way *= share;

        if (!_joinedToTarget && RangeFromCenter > 0
            && camera.WorldToScreen(middle.MoveTowards(target, RangeFromCenter)) is { Z: > 0 } limit)
            way = Flat(limit) - center is var shorter && shorter.LengthSquared() < way.LengthSquared() ? shorter : way;

        Root.Position = new Vector3(center + way, 0);
        Turn(way);

        bool IsBeyond(Vector3? crossing) =>
            crossing is not { } edge || Vector3.DistanceSquared(middle, edge) + BorderOffset <= Vector3.DistanceSquared(middle, target);
    }

    private void Turn(Vector2 way)
    {
        if (Rotate)
            Root.Rotation = Angles.FromEuler(0, 0, -float.RadiansToDegrees(MathF.Atan2(way.X, way.Y)));
    }
}
