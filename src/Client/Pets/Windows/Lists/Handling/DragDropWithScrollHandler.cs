using Murvel.Platform.Ui;

namespace Murvel.Client.Pets;

/// <summary>A quick move up or down scrolls the list; one to the side, or after the pet was held for a moment, lifts the pet.</summary>
public sealed class DragDropWithScrollHandler(PetListWidget widget) : DragDropHandler
{
    /// <summary>Seconds.</summary>
    private const double HoldTime = 0.25;

    /// <summary>Of 20 degrees from the vertical.</summary>
    private const float ScrollSlope = 0.364f;

    private readonly ScrollHandler _scroll = new() { Widget = widget };
    private bool _scrolling;

    public override void Hide() => _scrolling = false;

    // A drag begins only when the pointer has gone some way, so its direction is known by now.
    public override void OnBeginDragHandler(PointerEvent pointer, IPetCell cell)
    {
        var way = pointer.Position - pointer.PressPosition;
        var wasHeld = Manager.Stage.Time.RealNow - pointer.ClickTime > HoldTime;
        _scrolling = !wasHeld && MathF.Abs(way.X) <= MathF.Abs(way.Y) * ScrollSlope;
        if (_scrolling)
            _scroll.OnBeginDragHandler(pointer, cell);
        else
            base.OnBeginDragHandler(pointer, cell);
    }

    public override void OnDragHandler(PointerEvent pointer, IPetCell cell)
    {
        if (_scrolling)
            _scroll.OnDragHandler(pointer, cell);
        else
            base.OnDragHandler(pointer, cell);
    }

    public override void OnEndDragHandler(PointerEvent pointer, IPetCell cell)
    {
        if (_scrolling)
            _scroll.OnEndDragHandler(pointer, cell);
        base.OnEndDragHandler(pointer, cell);
        _scrolling = false;
    }

    public override void OnDropHandler(PointerEvent pointer, IPetCell cell)
    {
        if (!_scrolling)
            base.OnDropHandler(pointer, cell);
    }
}
