using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>An arrow that points to an element of the interface, and stops at a border while that lies outside it.</summary>
public sealed class FollowUiPointer : ControllerBase
{
    private Transform? _target;
    private bool _hideIfVisible;

    /// <summary>It is drawn pointing up.</summary>
    [Authored] public Image PointerIcon { get; set; } = null!;

    /// <summary>The part of the screen in which a target counts as seen.</summary>
    [Authored] public Rect BorderRect { get; set; } = null!;

    public bool IsShown => PointerIcon.Owner.ActiveSelf;

    public void Follow(Transform target, bool hideIfVisible)
    {
        (_target, _hideIfVisible) = (target, hideIfVisible);
        OnLateUpdate();
    }

    public void Stop()
    {
        _target = null;
        PointerIcon.Owner.SetActive(false);
    }

    protected override void OnLateUpdate()
    {
        if (!_target.Alive())
        {
            Stop();
            return;
        }

        var border = BorderRect.ScreenArea();
        var way = new Vector2(_target.Position.X, _target.Position.Y) - border.Center;
        var shares = border.Size / 2 / Vector2.Max(Vector2.Abs(way), new Vector2(1e-3f));
        var share = Math.Min(shares.X, shares.Y);
        PointerIcon.Owner.SetActive(share < 1 || !_hideIfVisible);
        Transform.Position = new Vector3(border.Center + way * Math.Min(share, 1), 0);
        Transform.Rotation = Angles.FromEuler(0, 0, -float.RadiansToDegrees(MathF.Atan2(way.X, way.Y)));
    }
}
