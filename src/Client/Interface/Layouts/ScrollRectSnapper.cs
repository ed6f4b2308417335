using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Makes a horizontal scroll view come to rest with one of its items in the middle.</summary>
public sealed class ScrollRectSnapper : Component, IDragHandler
{
    [Authored] private ScrollView _scrollRect;

    /// <summary>The part of the remaining way that it covers in a second.</summary>
    [Authored] private float _snapSpeed = 10;

    /// <summary>Canvas units a second below which a fling counts as over.</summary>
    [Authored] private float _stopVelocity = 10;

    /// <summary>Snaps also while the game stands still.</summary>
    [Authored] private bool _useUnscaledTime;

    private readonly List<Rect> _items = [];
    private bool _isDragging;
    private bool _isPressing;

    public int CenteredItemIndex { get; private set; }

    /// <summary>Replaces the items, which lie in the view's content and become as wide as the view.</summary>
    public void AddItems(IEnumerable<SceneObject> objects)
    {
        ClearItems();
        var page = new LayoutSize(_scrollRect.Viewport.Size.X, _scrollRect.Viewport.Size.X, 0);
        foreach (var item in objects)
        {
            (item.Get<LayoutElement>() ?? item.Add<LayoutElement>()).Width = page;
            _items.Add((Rect)item.Transform);
        }
    }

    public void ClearItems()
    {
        _items.Clear();
        CenteredItemIndex = 0;
    }

    public void GoToItem(int index) => CenteredItemIndex = Math.Clamp(index, 0, Math.Max(0, _items.Count - 1));

    public void SnapToItemImmediate(int index)
    {
        GoToItem(index);
        Stage.Ui.RebuildAll();
        Approach(1);
    }

    public void OnPrepareDrag(PointerEvent pointer) => _isPressing = true;

    public void OnBeginDrag(PointerEvent pointer) => _isDragging = true;

    public void OnDrag(PointerEvent pointer)
    {
    }

    /// <summary>Chooses the item at which the fling would have ended.</summary>
    public void OnEndDrag(PointerEvent pointer)
    {
        _isDragging = false;
        var velocity = _scrollRect.Velocity.X;
        var glide = _scrollRect.Inertia && MathF.Abs(velocity) > _stopVelocity
            ? -(velocity - MathF.Sign(velocity) * _stopVelocity) / MathF.Log(Math.Clamp(_scrollRect.DecelerationRate, 0.0001f, 0.9999f))
            : 0;
        if (_items.MinBy(item => MathF.Abs(OffsetOf(item) + glide)) is { } nearest)
            CenteredItemIndex = _items.IndexOf(nearest);
    }

    protected override void OnUpdate()
    {
        _isPressing &= Stage.Input.Touches.Count > 0;
        if (!_isDragging && !_isPressing)
            Approach(Math.Min(1, (_useUnscaledTime ? Stage.Time.RealDelta : Stage.Time.Delta) * _snapSpeed));
    }

    protected override void OnDisable() => _isDragging = false;

    private float OffsetOf(Rect item) => _scrollRect.Viewport.ToLocal(item.ScreenArea().Center).X - _scrollRect.Viewport.Area.Center.X;

    private void Approach(float part)
    {
        if (_items.Count == 0 || _scrollRect.Content is not { } content)
            return;
        _scrollRect.StopMovement();
        content.AnchoredPosition -= new Vector2(OffsetOf(_items[CenteredItemIndex]) * part, 0);
    }
}
