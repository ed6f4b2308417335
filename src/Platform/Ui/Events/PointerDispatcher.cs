/*
 * Run follows the touches first and then the hovering mouse. Press creates a PointerEvent that
 * stays in _pressed until Release; in between, Move refreshes its hit and the objects entered, and
 * Drag may turn the press into a drag. While the mouse is pressed, its press event stands in for
 * _hover, and the list of entered objects is handed from one to the other and back.
 */
using System.Numerics;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;

namespace Murvel.Platform.Ui;

/// <summary>Turns touches and the mouse into events for the objects under them, each pointer for itself.</summary>
internal sealed class PointerDispatcher(Stage stage, Func<Vector2, SceneObject?> hitTest)
{
    private readonly Dictionary<int, PointerEvent> _pressed = [];
    private readonly PointerEvent _hover = new() { Id = Touch.MouseId };

    /// <summary>The first click of what may become a pair.</summary>
    private (SceneObject? Target, double Time) _firstClick;

    /// <summary>
    /// Answers from the last Move without testing again; a finger that isn't pressed gives null.
    /// </summary>
    public SceneObject? HitBy(int pointer)
    {
        if (_pressed.TryGetValue(pointer, out var pressed))
            return pressed.Hit;
        return pointer == Touch.MouseId ? _hover.Hit : null;
    }

    public void Run()
    {
        var input = stage.Input;
        for (var i = 0; i < input.Touches.Count; i++)
            Follow(input.Touches[i]);
        // A pressed mouse was already moved by Follow, so hovering and the wheel rest until its
        // release.
        if (_pressed.ContainsKey(Touch.MouseId))
            return;
        Move(_hover, input.MousePosition, input.MouseDelta);
        _hover.Scroll = input.Scroll;
        if (input.Scroll != Vector2.Zero)
            stage.Ui.SendUp<IScrollHandler>(_hover.Hit, _hover, static (handler, pointer) => handler.OnScroll(pointer));
    }

    private void Follow(Touch touch)
    {
        if (touch.Phase == TouchPhase.Began)
            Press(touch);
        else if (_pressed.TryGetValue(touch.Id, out var pointer))
        {
            // Comes before Release, so that click and drop are judged by the final position.
            Move(pointer, touch.Position, touch.Delta);
            if (touch.Phase is TouchPhase.Ended or TouchPhase.Canceled)
                Release(pointer, touch.Phase == TouchPhase.Canceled);
            else
                Drag(pointer);
        }
    }

    private void Move(PointerEvent pointer, Vector2 position, Vector2 delta)
    {
        pointer.Position = position;
        pointer.Delta = delta;
        pointer.Hit = hitTest(position);
        Hover(pointer, pointer.Hit);
    }

    /// <summary>
    /// Objects that are gone or no longer at or above the hit are left first, then new ones are
    /// entered from the hit upwards. Moving between two buttons of one panel exits the first and
    /// enters the second, while the panel hears nothing.
    /// </summary>
    private void Hover(PointerEvent pointer, SceneObject? hit)
    {
        for (var i = pointer.Entered.Count - 1; i >= 0; i--)
        {
            var left = pointer.Entered[i];
            if (left.Alive() && hit is not null && hit.IsWithin(left))
                continue;
            pointer.Entered.RemoveAt(i);
            stage.Ui.Send<IPointerHoverHandler, PointerEvent>(left, pointer, static (handler, data) => handler.OnPointerExit(data));
        }
        for (var node = hit; node is not null; node = node.Parent)
        {
            if (pointer.Entered.Contains(node))
                continue;
            pointer.Entered.Add(node);
            stage.Ui.Send<IPointerHoverHandler, PointerEvent>(node, pointer, static (handler, data) => handler.OnPointerEnter(data));
        }
    }

    private void Press(Touch touch)
    {
        var pointer = new PointerEvent { Id = touch.Id, PressPosition = touch.Position, ClickTime = stage.Time.RealNow };
        if (touch.Id == Touch.MouseId)
        {
            // Takes over what the mouse already hovers, so that pressing doesn't enter it a second
            // time.
            pointer.Entered.AddRange(_hover.Entered);
            _hover.Entered.Clear();
        }
        _pressed[touch.Id] = pointer;
        Move(pointer, touch.Position, touch.Delta);
        var ui = stage.Ui;
        // A press outside the selected object drops the selection; one on its child keeps it, as
        // the nearest handler above is compared.
        if (UiSystem.FindUp<ISelectHandler>(pointer.Hit) != ui.Selected)
            ui.Select(null);
        pointer.ClickTarget = UiSystem.FindUp<IPointerClickHandler>(pointer.Hit);
        pointer.DragTarget = UiSystem.FindUp<IDragHandler>(pointer.Hit);
        ui.Send<IDragHandler, PointerEvent>(pointer.DragTarget, pointer, static (handler, data) => handler.OnPrepareDrag(data));
        // Without a handler for the press, the nearest one for the release or else for the click
        // counts as pressed, so a plain click handler still works.
        pointer.Pressed = ui.SendUp<IPointerDownHandler>(pointer.Hit, pointer, static (handler, data) => handler.OnPointerDown(data))
            ?? UiSystem.FindUp<IPointerUpHandler>(pointer.Hit) ?? pointer.ClickTarget;
    }

    private void Drag(PointerEvent pointer)
    {
        var ui = stage.Ui;
        if (pointer.Dragged is null)
        {
            // Measured from the place of the press, so slow movement adds up; exactly the
            // threshold is not yet a drag.
            if (!pointer.DragTarget.Alive() || Vector2.Distance(pointer.Position, pointer.PressPosition) <= ui.DragThreshold)
                return;
            // When another object takes over the drag, the pressed one gets its release now and
            // loses the click. An object that handles both stays pressed.
            if (pointer.Pressed != pointer.DragTarget)
            {
                LetGo(pointer);
                pointer.ClickTarget = null;
            }
            pointer.Dragged = pointer.DragTarget;
            ui.Send<IDragHandler, PointerEvent>(pointer.Dragged, pointer, static (handler, data) => handler.OnBeginDrag(data));
        }
        if (pointer.Delta != Vector2.Zero)
            ui.Send<IDragHandler, PointerEvent>(pointer.Dragged, pointer, static (handler, data) => handler.OnDrag(data));
    }

    private void Release(PointerEvent pointer, bool canceled)
    {
        var ui = stage.Ui;
        _pressed.Remove(pointer.Id);
        var isClick = !canceled && pointer is { Dragged: null, Pressed: not null };
        // Compares the times of the presses: 10.0 and 10.2 on the same object make a pair, 10.0
        // and 10.25 don't. A double click clears the memory, so a third click starts a new pair.
        pointer.IsDoubleClick =
            isClick && pointer.Pressed == _firstClick.Target && pointer.ClickTime - _firstClick.Time < PointerEvent.DoubleClickTime;
        _firstClick = isClick && !pointer.IsDoubleClick ? (pointer.Pressed, pointer.ClickTime) : default;
        LetGo(pointer);
        // The click needs the same nearest handler at release as at the press, though the hit
        // child may differ.
        if (!canceled && pointer.ClickTarget is { } target && UiSystem.FindUp<IPointerClickHandler>(pointer.Hit) == target)
            ui.Send<IPointerClickHandler, PointerEvent>(target, pointer, static (handler, data) => handler.OnPointerClick(data));
        if (pointer.Dragged is { } dragged)
        {
            // A cancelled drag drops nothing but still ends, so that its handler can clean up.
            if (!canceled)
                ui.SendUp<IDropHandler>(pointer.Hit, pointer, static (handler, data) => handler.OnDrop(data));
            ui.Send<IDragHandler, PointerEvent>(dragged, pointer, static (handler, data) => handler.OnEndDrag(data));
            pointer.Dragged = null;
        }
        // The mouse goes on hovering and gives its entered objects back; a lifted finger leaves
        // all of its own.
        if (pointer.Id == Touch.MouseId)
        {
            _hover.Hit = pointer.Hit;
            _hover.Entered.AddRange(pointer.Entered);
        }
        else
            Hover(pointer, null);
    }

    private void LetGo(PointerEvent pointer)
    {
        if (pointer.Pressed is { } pressed)
            stage.Ui.Send<IPointerUpHandler, PointerEvent>(pressed, pointer, static (handler, data) => handler.OnPointerUp(data));
        // Cleared after the event, so that handlers can still read it and a later call sends no
        // second release.
        pointer.Pressed = null;
    }
}
