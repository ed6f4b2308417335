using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>The viewport of the map. Dragging and the right stick pan it; the wheel, two fingers and two buttons zoom it.</summary>
public sealed class NavigationMapTouch : ControllerBase, IDragHandler, IScrollHandler, IPointerClickHandler
{
    /// <summary>Seconds.</summary>
    private const float SlideTime = 0.1f;

    /// <summary>The share of the viewport, at its edges, from which a revealed position is kept.</summary>
    private const float RevealMargin = 0.3f;

    /// <summary>The share of the viewport, around its middle, that stays within the bounds; so zooming out centres the island.</summary>
    private const float KeptInBounds = 0.8f;

    /// <summary>Units of the interface in a second.</summary>
    private const float StickSpeed = 900;

    /// <summary>Its origin is that of the map.</summary>
    [Authored] private Rect _content;
    [Authored] private Button _zoomInButton;
    [Authored] private Button _zoomOutButton;
    [Authored] private float _minZoom = 0.13f;
    [Authored] private float _maxZoom = 1;
    [Authored] private float _initialZoom = 0.457f;
    [Authored] private float _zoomLerpSpeed = 10;

    /// <summary>The zoom's growth by a notch of the wheel.</summary>
    [Authored] private float _mouseWheelSensitivity = 0.2f;

    private Area _bounds;
    private Vector2 _center;
    private float _targetZoom;

    /// <summary>The point of the viewport that stays in place while it zooms.</summary>
    private Vector2 _zoomPivot;
    private Vector2 _slide;
    private float _slideTimeLeft;
    private float _pinchDistance;

    /// <summary>Bare map was clicked.</summary>
    public event Action? Tapped;

    /// <summary>The position of the map that the two buttons zoom at, while it is visible; else the middle.</summary>
    [NotAuthored] public Vector2? Focus { get; set; }

    /// <summary>Units on the right that a panel hides.</summary>
    [NotAuthored] public float CoveredWidth { get; set; }

    [NotAuthored] public float Zoom { get; private set; }

    /// <summary>The part that nothing hides, from the viewport's middle.</summary>
    public Area VisibleArea => new(-Viewport.Size / 2, Viewport.Size - Vector2.UnitX * CoveredWidth);

    private Vector2 ButtonPivot =>
        Focus is { } focus && ToViewport(focus) is var at && VisibleArea.Contains(at) ? at : VisibleArea.Center;

    private Rect Viewport => (Rect)Transform;

    public void Init(Area bounds)
    {
        _bounds = bounds;
        Listen(_zoomInButton, nameof(Button.Clicked), () => ZoomBy(1.5f, ButtonPivot));
        Listen(_zoomOutButton, nameof(Button.Clicked), () => ZoomBy(1 / 1.5f, ButtonPivot));
    }

    /// <summary>From the viewport's middle.</summary>
    public Vector2 ToViewport(Vector2 mapPos) => (mapPos - _center) * Zoom;

    /// <summary>At once, and at the initial zoom.</summary>
    public void SetCenterOnPosition(Vector2 mapPos)
    {
        (Zoom, _targetZoom, _slideTimeLeft) = (_initialZoom, _initialZoom, 0);
        MoveTo(mapPos);
    }

    /// <summary>Slides the map until the position is well within what is visible.</summary>
    public void Reveal(Vector2 mapPos)
    {
        var shift = CalculateShiftToVisiblePosition(mapPos, RevealMargin);
        (_slide, _slideTimeLeft) = (-shift / Zoom / SlideTime, SlideTime);
    }

    /// <summary>How far the map has to move, in units of the viewport, to bring a position into what is visible.</summary>
    /// <param name="marginPercent">The share of it, from 0 to 1, that stays free at the edges.</param>
    public Vector2 CalculateShiftToVisiblePosition(Vector2 mapPos, float marginPercent)
    {
        var (area, at) = (VisibleArea, ToViewport(mapPos));
        var margin = area.Size * Math.Clamp(marginPercent, 0, 1) / 2;
        return Vector2.Clamp(at, area.Min + margin, area.Max - margin) - at;
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (_pinchDistance == 0)
            MoveTo(_center - pointer.Delta / Viewport.Scale.X / Zoom);
    }

    public void OnScroll(PointerEvent pointer) =>
        ZoomBy(MathF.Pow(1 + _mouseWheelSensitivity, pointer.Scroll.Y), FromScreen(pointer.Position));

    public void OnPointerClick(PointerEvent pointer)
    {
        if (pointer.Dragged is null)
            Tapped?.Invoke();
    }

    protected override void OnUpdate()
    {
        var delta = Stage.Time.RealDelta;
        UpdatePinch();
        var slid = Math.Min(delta, _slideTimeLeft);
        _slideTimeLeft -= slid;
        var stick = GamepadManager.Instance?.GetAxis(AxisName.RightStick).GetVector2() ?? default;
        var underPivot = _center + (_zoomPivot + stick * StickSpeed * delta) / Zoom + _slide * slid;
        if (MathF.Abs(_targetZoom - Zoom) > 0.001f)
            Zoom = float.Lerp(Zoom, _targetZoom, Math.Min(1, _zoomLerpSpeed * delta));
        MoveTo(underPivot - _zoomPivot / Zoom);
    }

    private Vector2 FromScreen(Vector2 screen) => Viewport.ToLocal(screen) - Viewport.Area.Center;

    private void UpdatePinch()
    {
        var before = _pinchDistance;
        _pinchDistance = 0;
        if (Stage.Input.Touches is not [var first, var second])
            return;

        _pinchDistance = Vector2.Distance(first.Position, second.Position);
        if (before > 0)
            ZoomBy(_pinchDistance / before, FromScreen((first.Position + second.Position) / 2));
    }

    private void ZoomBy(float factor, Vector2 pivot) =>
        (_targetZoom, _zoomPivot) = (Math.Clamp(_targetZoom * factor, _minZoom, _maxZoom), pivot);

    private void MoveTo(Vector2 center)
    {
        var leeway = Vector2.Max(Vector2.Zero, (_bounds.Size - Viewport.Size * KeptInBounds / Zoom) / 2);
        _center = Vector2.Clamp(center, _bounds.Center - leeway, _bounds.Center + leeway + Vector2.UnitX * CoveredWidth / 2 / Zoom);
        (_content.AnchoredPosition, _content.LocalScale) = (-_center * Zoom, new Vector3(Zoom));
    }
}
