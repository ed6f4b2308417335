namespace Murvel.Platform.Ui;

// An event goes to the hit object, or the nearest one above it that has a handler of its kind. There every enabled component
// with that interface receives it, in their order, also on controls that can't be used at the moment.

public interface IPointerDownHandler
{
    void OnPointerDown(PointerEvent pointer);
}

/// <summary>Receives the release of a press that began here, wherever the pointer is by then.</summary>
public interface IPointerUpHandler
{
    void OnPointerUp(PointerEvent pointer);
}

/// <summary>Pressed and released here, without becoming a drag of something above.</summary>
public interface IPointerClickHandler
{
    void OnPointerClick(PointerEvent pointer);
}

public interface IPointerHoverHandler
{
    void OnPointerEnter(PointerEvent pointer);

    void OnPointerExit(PointerEvent pointer);
}

public interface IDragHandler
{
    /// <summary>Pressed: a drag may follow.</summary>
    void OnPrepareDrag(PointerEvent pointer)
    {
    }

    void OnBeginDrag(PointerEvent pointer)
    {
    }

    void OnDrag(PointerEvent pointer);

    /// <summary>Comes after the drop has reached its target.</summary>
    void OnEndDrag(PointerEvent pointer)
    {
    }
}

/// <summary>Something that is dragged was let go over this.</summary>
public interface IDropHandler
{
    void OnDrop(PointerEvent pointer);
}

public interface IScrollHandler
{
    void OnScroll(PointerEvent pointer);
}

public interface ISelectHandler
{
    void OnSelect();

    void OnDeselect()
    {
    }
}

/// <summary>The selected object is used with a key or gamepad button.</summary>
public interface ISubmitHandler
{
    void OnSubmit();
}

/// <summary>A direction was given while the object was selected.</summary>
public interface IMoveHandler
{
    void OnMove(MoveDirection direction);
}
