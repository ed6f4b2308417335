using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Tells in which direction something is wiped away.</summary>
public sealed class SwipeControl : ControllerBase, IDragHandler
{
    /// <summary>Pixels that the pointer has to move in the first frame.</summary>
    [Authored] private float _swipeThreshold = 1;

    private Vector2 _resultVector;

    /// <summary>Receives the movement in pixels and its side.</summary>
    public event Action<Vector2, SwipeSide>? Swiped;

    /// <summary>The finger was lifted.</summary>
    public event Action<SwipeSide>? SwipeEnded;

    public SwipeSide GetSwipeSide() => SideOf(_resultVector);

    public void OnBeginDrag(PointerEvent pointer)
    {
        if (pointer.Delta.Length() <= _swipeThreshold)
            return;
        _resultVector = pointer.Delta;
        Swiped?.Invoke(pointer.Delta, GetSwipeSide());
    }

    public void OnDrag(PointerEvent pointer)
    {
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        SwipeEnded?.Invoke(GetSwipeSide());
        _resultVector = Vector2.Zero;
    }

    private static SwipeSide SideOf(Vector2 way)
    {
        if (way.X * way.X > way.Y * way.Y)
            return way.X > 0 ? SwipeSide.Right : SwipeSide.Left;
        return way.Y > 0 ? SwipeSide.Up : SwipeSide.Down;
    }
}
