/*
 * Takes the drag calls of the list's slots and broadcasts them as scroll events, without the cell,
 * for ScrollRectPetListComponent to pass to the scroll view. DragDropWithScrollHandler calls one
 * directly for drags it judges to be scrolling.
 */
using Murvel.Platform.Ui;

namespace Murvel.Client.Pets;

/// <summary>Every drag scrolls the list.</summary>
public sealed class ScrollHandler : PetListWidgetComponent, IPetDragDropHandler
{
    public override void Subscribe(IPetCell cell) => (cell as IPetDragDropSlot)?.DragDropHandler = this;

    public override void Unsubscribe(IPetCell cell) => (cell as IPetDragDropSlot)?.DragDropHandler = null;

    public void OnBeginDragHandler(PointerEvent pointer, IPetCell cell) => Broadcast(component => component.OnScrollBeginDrag(pointer));

    public void OnDragHandler(PointerEvent pointer, IPetCell cell) => Broadcast(component => component.OnScrollDrag(pointer));

    public void OnEndDragHandler(PointerEvent pointer, IPetCell cell) => Broadcast(component => component.OnScrollEndDrag(pointer));

    /// <summary>
    /// Nothing was lifted, so there is nothing to drop.
    /// </summary>
    public void OnDropHandler(PointerEvent pointer, IPetCell cell) { }
}
