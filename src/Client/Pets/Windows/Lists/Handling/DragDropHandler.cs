/*
 * Installs itself on the list's drag slots and turns each pointer call of a cell into a broadcast
 * to the list's components, where DragDropPetListComponent does the actual carrying and dropping.
 * The four handlers are virtual, so DragDropWithScrollHandler can hold a drag back and scroll
 * instead.
 */
using Murvel.Platform.Ui;

namespace Murvel.Client.Pets;

/// <summary>Every drag lifts the pet.</summary>
public class DragDropHandler : PetListWidgetComponent, IPetDragDropHandler
{
    public override void Subscribe(IPetCell cell) => (cell as IPetDragDropSlot)?.DragDropHandler = this;

    public override void Unsubscribe(IPetCell cell) => (cell as IPetDragDropSlot)?.DragDropHandler = null;

    public virtual void OnBeginDragHandler(PointerEvent pointer, IPetCell cell) =>
        Broadcast(component => component.OnBeginDrag(pointer, cell));

    public virtual void OnDragHandler(PointerEvent pointer, IPetCell cell) => Broadcast(component => component.OnDrag(pointer, cell));

    public virtual void OnEndDragHandler(PointerEvent pointer, IPetCell cell) => Broadcast(component => component.OnEndDrag(pointer, cell));

    public virtual void OnDropHandler(PointerEvent pointer, IPetCell cell) => Broadcast(component => component.OnDrop(pointer, cell));
}
