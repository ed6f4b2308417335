/*
 * Publishes the pocket's pets when shown and whenever the pocket or its available slots change,
 * then marks the cells that can't be used.
 */
using Murvel.Model.Pets;

namespace Murvel.Client.Pets;

/// <summary>The pets in the pocket, and which of its slots are broken or still locked.</summary>
public sealed class PocketPetsWidgetComponent(Action? onChanged, bool hideEmptySlots) : PetListWidgetComponent
{
    private PetPocketModel Pocket => Pets.PetPocket;

    public override void Show()
    {
        OnPocketChanged();
        WhileShown.Add(Pocket, nameof(PetPocketModel.PocketChanged), (PetModel _) => OnPocketChanged());
        WhileShown.Add(Pocket, nameof(PetPocketModel.AvailablePocketSlotsChanged), OnPocketChanged);
    }

    public override void Replace(PetModel from, PetModel? to)
    {
        // In an empty pocket this stays null and nothing is exchanged.
        to ??= Pocket.AllPets.LastOrDefault();
        if (to is not null && Pocket.CheckInPocket(from) && Pocket.CheckInPocket(to))
            Pocket.Replace(from, to);
    }

    private void OnPocketChanged()
    {
        var slots = hideEmptySlots ? 0 : Pets.Pets.Description.MaxPocketSlots;
        Publish(Math.Max(Pocket.AllPets.Count, slots), Pocket.AllPets);
        // Runs after Publish, which brings the cells into being. With 3 slots available and a
        // maximum of 5, cells 3 and 4 are broken and cell 5 is locked, counted from 0.
        for (var i = 0; i < Cells.Count; i++)
        {
            (Cells[i] as IPetBreakableCell)?.SetBroken(i >= Pocket.AvailablePocketSlots && i < Pocket.MaxPocketSlots);
            (Cells[i] as IPetLockableCell)?.SetLocked(i >= Pocket.MaxPocketSlots);
        }
        onChanged?.Invoke();
    }
}
