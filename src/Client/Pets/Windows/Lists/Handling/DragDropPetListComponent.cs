/*
 * Moves pets by way of the shared PetDragAndDropCellController. OnBeginDrag hands it the source
 * cell, its OnDragEvent makes HighlightTargets mark the cells a drop could go to, and OnDrop reads
 * the source back from it. A pet from this list's own cells is moved by broadcasting Replace, one
 * from elsewhere goes to onDrop. OnDrop must come before OnEndDrag, which clears the source.
 */
using Murvel.Model.Pets;
using Murvel.Platform.Ui;

namespace Murvel.Client.Pets;

/// <summary>A pet from another list was dropped on a cell, which may hold a pet.</summary>
public delegate void DropPetEvent(PetModel draggablePet, PetModel? currentPetInSlot);

/// <summary>Where a list's pets can be dragged; at home always.</summary>
[Flags]
public enum DragDropAllowed
{
    OnlyHome = 0,
    OnFarmLocations = 1,

    /// <summary>Between its challenges.</summary>
    OnAreaCanyon = 2,
    Always = OnFarmLocations | OnAreaCanyon,
}

/// <summary>Lets pets be dragged within the list, and into it from others.</summary>
/// <param name="onRefuse">Tells why the list takes nobody here.</param>
public sealed class DragDropPetListComponent(
    DropPetEvent? onDrop, bool highlightWhenDrag, DragDropAllowed allowed, Action<PetModel>? onRefuse) : PetListWidgetComponent
{
    private PetDragAndDropCellController Dragged => Manager.UiManager.PetDragAndDropCellController;

    private IEnumerable<IPetDragDropSlot> Slots => Cells.OfType<IPetDragDropSlot>();

    /// <summary>
    /// Inside the canyon with OnAreaCanyon set, only a running challenge forbids dragging.
    /// Otherwise, also in the canyon without that flag, the pets must be at home or OnFarmLocations
    /// be set.
    /// </summary>
    private bool CanDragDropAllowed => Manager.RunningPlayer is { CanyonChallengeModel: { IsPlayerAtLocation: true } canyon } player
        && allowed.HasFlag(DragDropAllowed.OnAreaCanyon)
        ? !canyon.IsChallengeActive(player.Vips.Global.IsActive)
        : Pets.Pets.IsHome || allowed.HasFlag(DragDropAllowed.OnFarmLocations);

    public override void Show()
    {
        WhileShown.Add(Dragged, nameof(Dragged.OnDragEvent), HighlightTargets);
        WhileShown.Add(Dragged, nameof(Dragged.OnDragEndEvent), ClearHighlights);
    }

    public override void Hide()
    {
        // The carried cell is shared, so this ends a drag whichever list it began in.
        Dragged.OnDragEnd();
        base.Hide();
    }

    public override void OnBeginDrag(PointerEvent pointer, IPetCell cell)
    {
        if (cell.Model is not { } pet || !CanDragDropAllowed || Dragged.IsActive)
            return;

        Dragged.OnDragBegin(cell);
        Widget.ForceSelect(pet);
    }

    public override void OnDrag(PointerEvent pointer, IPetCell cell) => Dragged.OnDrag(pointer);

    public override void OnEndDrag(PointerEvent pointer, IPetCell cell) => Dragged.OnDragEnd();

    public override void OnDrop(PointerEvent pointer, IPetCell cell)
    {
        if (Dragged.CellModel is not { Model: { } pet } source || source == cell || IsBlocked(cell))
            return;
        if (!CanDragDropAllowed)
        {
            onRefuse?.Invoke(pet);
            return;
        }
        // A pet already in the pocket would be its own match in HasRoomFor, which would bar it
        // from moving to another slot, so it is let through.
        if (!pet.InPocket && (IsBlocked(source) || !HasRoomFor(pet, cell)))
            return;

        var target = cell.Model;
        if (Cells.Contains(source))
            Broadcast(component => component.Replace(pet, target));
        else
            onDrop?.Invoke(pet, target);
        // Read again after the move, so that the pet now in the cell is selected and not the one
        // it held.
        Widget.ForceSelect(cell.Model);
    }

    private static bool IsBlocked(IPetCell cell) => cell is IPetLockableCell { IsLocked: true } or IPetBreakableCell { IsBroken: true };

    private static bool CheckSameInSlot(IPetCell slot, PetModel pet) => slot.Model?.ProtoPetDescription == pet.ProtoPetDescription;

    /// <summary>Whose species is in the pocket already can only take that one's slot.</summary>
    private bool HasRoomFor(PetModel pet, IPetCell slot) =>
        slot is not IPocketPetCell || !Pets.PetPocket.CheckSameInPocket(pet.ProtoPetDescription) || CheckSameInSlot(slot, pet);

    private void HighlightTargets(PointerEvent pointer)
    {
        if (!CanDragDropAllowed || Dragged.CellModel?.Model is not { } pet)
            return;

        ClearHighlights();
        var open = Slots.Where(static slot => !IsBlocked(slot));
        // A pet under the pointer is marked alone, as the one to swap with; a pocket slot counts
        // only if it holds the same species.
        if (open.FirstOrDefault(slot => slot.Model is not null && slot.GetRectTransform().Contains(pointer.Position)
            && (slot is not IPocketPetCell || CheckSameInSlot(slot, pet))) is { } hovered)
        {
            hovered.SetHighlightDragDropTarget(true);
            return;
        }

        foreach (var slot in highlightWhenDrag ? open.Where(slot => HasRoomFor(pet, slot)) : [])
        {
            slot.SetHighlightDragDropTarget(true);
            // Stops at the first empty slot: with two pets followed by two empty slots, three are
            // lit.
            if (slot.Model is null)
                break;
        }
    }

    private void ClearHighlights()
    {
        foreach (var slot in Slots)
            slot.SetHighlightDragDropTarget(false);
    }
}
