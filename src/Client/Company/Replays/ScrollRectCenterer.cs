using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Company;

/// <summary>Moves a map that is larger than its window so that the icon it follows stays in sight. The viewer can drag it.</summary>
public sealed class ScrollRectCenterer : ControllerBase, IPointerDownHandler, IPointerUpHandler, IDragHandler
{
    [Authored] private Rect _content;
    [Authored] private Rect _viewPort;

    /// <summary>Units a second, while it follows and while it is dragged.</summary>
    [Authored] private float _speed = 400;
    [Authored] private float _manualSpeed = 4000;

    private Rect? _target;
    private Vector2 _targetOffset;
    private Vector2 _startDragOffset;
    private Vector2 _startDragTouchPos;
    private bool _isDraggingManually;

    private Vector2 ScrollableSize => Vector2.Max(_content.Size - _viewPort.Size, Vector2.Zero);

    /// <summary>Places the map by its upper left corner, from the middle of the window. At first its own middle is there.</summary>
    public void Init()
    {
        (_content.AnchorMin, _content.AnchorMax, _content.Pivot) = (new(0.5f), new(0.5f), new(0, 1));
        _content.AnchoredPosition = _targetOffset = new Vector2(-_content.Size.X, _content.Size.Y) / 2;
    }

    /// <param name="target">Null: the map stays where it is.</param>
    public void SetTarget(Rect? target) => (_target, _isDraggingManually) = (target, false);

    public bool IsAutoCenteringEnabled() => _target is not null && !_isDraggingManually;

    /// <summary>The map never leaves a gap at an edge.</summary>
    public void SetTargetOffset(Vector2 position)
    {
        var (half, size) = (_viewPort.Size / 2, ScrollableSize);
        _targetOffset = Vector2.Clamp(position, new(-half.X - size.X, half.Y), new(-half.X, half.Y + size.Y));
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        (_startDragOffset, _startDragTouchPos, _isDraggingManually) = (_content.AnchoredPosition, _viewPort.ToLocal(pointer.Position), true);
        SetTargetOffset(_startDragOffset);
    }

    public void OnPointerUp(PointerEvent pointer) => _isDraggingManually = false;

    public void OnDrag(PointerEvent pointer)
    {
        if (_isDraggingManually)
            SetTargetOffset(_startDragOffset + _viewPort.ToLocal(pointer.Position) - _startDragTouchPos);
    }

    protected override void OnUpdate()
    {
        if (IsAutoCenteringEnabled())
            Follow(_target!);
        var way = _targetOffset - _content.AnchoredPosition;
        var step = (_isDraggingManually ? _manualSpeed : _speed) * Stage.Time.Delta;
        if (way.Length() is > 0.001f and var distance)
            _content.AnchoredPosition += way * Math.Min(step / distance, 1);
    }

    /// <summary>The nearer the icon is to an edge of the map, the nearer that is to the window's edge.</summary>
    private void Follow(Rect target)
    {
        var (half, size) = (_viewPort.Size / 2, ScrollableSize);
        var place = Vector2.Clamp(target.AnchoredPosition / Vector2.Max(size, Vector2.One) + new Vector2(0.5f), Vector2.Zero, Vector2.One);
        SetTargetOffset(new(-half.X - (size.X * place.X), half.Y + (size.Y * (1 - place.Y))));
    }
}
