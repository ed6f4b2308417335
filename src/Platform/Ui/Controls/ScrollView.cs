using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Platform.Ui;

/// <summary>Moves a content that is larger than its viewport, by drag, by wheel, or from code.</summary>
public class ScrollView : Component, IDragHandler, IScrollHandler
{
    /// <summary>The part of the way to the selected control that is covered in a second, at the speed of its beginning.</summary>
    private const float FollowSpeed = 7;

    private const float Elasticity = 0.1f;
    private const float WheelStep = 90;

    /// <summary>Rows of cards are longer than columns of lines: a wide one moves by a quarter of what is seen of it.</summary>
    private const float SidewaysWheelStep = 240;

    private Rect? _viewport;
    private Vector2 _dragStart;
    private Vector2 _contentStart;
    private Vector2 _lastPosition;
    private PointerEvent? _dragger;
    private SceneObject? _followed;
    private bool _hasArrived;

    /// <summary>The content moved.</summary>
    public event Action? Moved;

    [Authored]
    public Rect? Content { get; set; }

    /// <summary>What the content is seen through; by default this object.</summary>
    public Rect Viewport
    {
        get => _viewport ?? (Rect)Transform;
        set => _viewport = value;
    }

    public bool Horizontal { get; set; }

    public bool Vertical { get; set; } = true;

    /// <summary>Goes on after it is let go.</summary>
    public bool Inertia { get; set; } = true;

    /// <summary>The part of the speed that is left after a second.</summary>
    public float DecelerationRate { get; set; } = 0.135f;

    /// <summary>Scrolls to a control in the content that keys or a gamepad select.</summary>
    public bool FollowsSelection { get; set; } = true;

    /// <summary>Canvas units a second.</summary>
    [NotAuthored]
    public Vector2 Velocity { get; set; }

    /// <summary>(0, 0) shows the lower left end of the content, (1, 1) the upper right one.</summary>
    [NotAuthored]
    public Vector2 NormalizedPosition
    {
        get
        {
            var (view, content) = (ViewArea, ContentArea);
            var hidden = content.Size - view.Size;
            return new Vector2(
                hidden.X > 0.01f ? (view.Min.X - content.Min.X) / hidden.X : 0,
                hidden.Y > 0.01f ? (view.Min.Y - content.Min.Y) / hidden.Y : 1);
        }
        set
        {
            if (Content is null)
                return;
            Stage.Ui.RebuildAll();
            var (view, content) = (ViewArea, ContentArea);
            var wanted = view.Min - value * Vector2.Max(content.Size - view.Size, Vector2.Zero);
            Shift(Along(wanted - content.Min));
            Shift(Along(Excess()));
            Velocity = Vector2.Zero;
        }
    }

    public void StopMovement() => Velocity = Vector2.Zero;

    /// <summary>Scrolls just so far that an object in the content is seen whole.</summary>
    public void Reveal(Rect item, float margin = 16)
    {
        Shift(Along(WayTo(item, margin)));
        Shift(Along(Excess()));
        Velocity = Vector2.Zero;
    }

    /// <summary>Some of the content lies out of sight there.</summary>
    public bool HidesMore(MoveDirection direction)
    {
        if (Content is null)
            return false;
        var way = direction.ToVector();
        var (view, content) = (ViewArea, ContentArea);
        return Vector2.Dot(Along(way.X + way.Y > 0 ? content.Max - view.Max : view.Min - content.Min), Vector2.Abs(way)) > 1;
    }

    public virtual void OnPrepareDrag(PointerEvent pointer) => Velocity = Vector2.Zero;

    public virtual void OnBeginDrag(PointerEvent pointer)
    {
        if (Content is null || _dragger is not null)
            return;
        _dragger = pointer;
        _dragStart = Viewport.ToLocal(pointer.PressPosition);
        _contentStart = Content.AnchoredPosition;
    }

    public virtual void OnDrag(PointerEvent pointer)
    {
        if (pointer != _dragger || Content is null)
            return;
        var wanted = _contentStart + Along(Viewport.ToLocal(pointer.Position) - _dragStart);
        var before = Content.AnchoredPosition;
        var excess = Excess(wanted - before);
        MoveContent(wanted + Along(excess) - Along(new Vector2(Rubber(excess.X, ViewArea.Size.X), Rubber(excess.Y, ViewArea.Size.Y))));
        Moved?.Invoke();
    }

    public virtual void OnEndDrag(PointerEvent pointer)
    {
        if (pointer == _dragger)
            _dragger = null;
    }

    public virtual void OnScroll(PointerEvent pointer)
    {
        var way = pointer.Scroll;
        if (!Vertical && way.X == 0)
            way = new Vector2(-way.Y, 0);
        Velocity = Vector2.Zero;
        Shift(Along(-way * (Vertical ? WheelStep : MathF.Max(SidewaysWheelStep, ViewArea.Size.X / 4))));
        Shift(Along(Excess()));
    }

    protected override void OnDisable()
    {
        _dragger = null;
        Velocity = Vector2.Zero;
    }

    /// <summary>The selected control to which it is still on the way.</summary>
    protected SceneObject? Goal => !_hasArrived && _followed.Alive() ? _followed : null;

    /// <summary>Puts the content at an anchored position; all scrolling ends here.</summary>
    protected virtual void MoveContent(Vector2 position) => Content!.AnchoredPosition = position;

    protected override void OnLateUpdate()
    {
        if (Content is null)
            return;
        var delta = Stage.Time.RealDelta;
        if (FollowsSelection)
            Follow(delta);
        if (_dragger is not null)
        {
            if (Inertia && delta > 0)
                Velocity = Vector2.Lerp(Velocity, (Content.AnchoredPosition - _lastPosition) / delta, Math.Min(1, delta * 10));
        }
        else
            Glide(delta);
        _lastPosition = Content.AnchoredPosition;
    }

    /// <summary>Glides there once; afterwards the player may scroll away from it.</summary>
    private void Follow(float delta)
    {
        var selected = Stage.Ui.Selected;
        if (selected != _followed)
            (_followed, _hasArrived) = (selected, selected is null || Stage.Input.Touches.Count > 0 || !selected.IsWithin(Content!.Owner));
        if (_hasArrived || !_followed.Alive())
            return;
        var way = Along(WayTo((Rect)_followed.Transform, margin: 0));
        way += Along(Excess(way));
        _hasArrived = way.LengthSquared() <= 0.01f;
        Velocity = Vector2.Zero;
        Shift(_hasArrived ? way : way * Math.Min(1, delta * FollowSpeed));
    }

    private Vector2 WayTo(Rect item, float margin)
    {
        var view = ViewArea;
        var inView = new Area(view.Min + new Vector2(margin), view.Size - new Vector2(2 * margin));
        var area = item.ScreenArea();
        var (min, max) = (Viewport.ToLocal(area.Min), Viewport.ToLocal(area.Max));
        var offset = Vector2.Min(inView.Max - max, Vector2.Zero);
        offset = Vector2.Max(offset, inView.Min - min);
        if (max.Y - min.Y > inView.Size.Y)
            offset.Y = inView.Max.Y - max.Y;
        return offset;
    }

    private Area ViewArea => Viewport.Area;

    /// <summary>The content in the viewport's units.</summary>
    private Area ContentArea
    {
        get
        {
            var area = Content!.Area;
            var place = Content.LocalPosition;
            var scale = Content.LocalScale;
            var (min, size) = (area.Min * new Vector2(scale.X, scale.Y), area.Size * new Vector2(scale.X, scale.Y));
            return new Area(new Vector2(place.X, place.Y) + min, size);
        }
    }

    private void Glide(float delta)
    {
        var excess = Along(Excess());
        if (excess == Vector2.Zero && Velocity == Vector2.Zero)
            return;
        var (velocity, step) = (Velocity, Vector2.Zero);
        for (var axis = 0; axis < 2; axis++)
        {
            if (excess[axis] != 0)
            {
                velocity[axis] = 0;
                step[axis] = MathF.Abs(excess[axis]) < 0.5f ? excess[axis] : excess[axis] * (1 - MathF.Exp(-delta / Elasticity));
            }
            else
            {
                velocity[axis] *= Inertia ? MathF.Pow(DecelerationRate, delta) : 0;
                if (MathF.Abs(velocity[axis]) < 1)
                    velocity[axis] = 0;
                step[axis] = velocity[axis] * delta;
            }
        }
        Velocity = velocity;
        Shift(Along(step));
    }

    private Vector2 Along(Vector2 way) => new(Horizontal ? way.X : 0, Vertical ? way.Y : 0);

    private void Shift(Vector2 by)
    {
        if (by == Vector2.Zero || Content is null)
            return;
        MoveContent(Content.AnchoredPosition + by);
        Moved?.Invoke();
    }

    /// <summary>What moves the content back between its ends, if it were shifted by this first.</summary>
    private Vector2 Excess(Vector2 shift = default)
    {
        var (view, content) = (ViewArea, ContentArea);
        var (min, max) = (content.Min + shift, content.Max + shift);
        var excess = Vector2.Zero;
        if (min.X > view.Min.X || content.Size.X <= view.Size.X)
            excess.X = view.Min.X - min.X;
        else if (max.X < view.Max.X)
            excess.X = view.Max.X - max.X;
        if (max.Y < view.Max.Y || content.Size.Y <= view.Size.Y)
            excess.Y = view.Max.Y - max.Y;
        else if (min.Y > view.Min.Y)
            excess.Y = view.Min.Y - min.Y;
        return excess;
    }

    /// <summary>Beyond its ends the content follows less and less.</summary>
    private static float Rubber(float excess, float view) =>
        view <= 0 ? 0 : (1 - 1 / (MathF.Abs(excess) * 0.55f / view + 1)) * view * MathF.Sign(excess);
}
