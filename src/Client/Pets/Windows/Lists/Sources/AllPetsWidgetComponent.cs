/*
 * Feeds the list with the player's whole collection while it is shown. Show publishes once and
 * then again on each change of the pets or the vault's slots; Sort and Replace change the saved
 * list itself, store the order and publish.
 */
using Murvel.Model.Pets;

namespace Murvel.Client.Pets;

/// <summary>All the player's pets, in the order that is saved with them.</summary>
public sealed class AllPetsWidgetComponent(Action? onChanged) : PetListWidgetComponent
{
    private PetsModel Model => Pets.Pets;

    public override void Show()
    {
        UpdatePetList();
        WhileShown.Add(Model, nameof(PetsModel.PetListChanged), UpdatePetList);
        WhileShown.Add(Pets.PetVault, nameof(PetVaultModel.OnSlotsLeveledUp), UpdatePetList);
    }

    /// <summary>The same type again turns the order round.</summary>
    public override void Sort(string sortType)
    {
        // With "power" last sorted descending, "power" again gives ascending; another type starts
        // descending.
        var ascending = Model.LastSortType == sortType && !Model.SortedAscending;
        Model.AllPetsList.Sort(sortType, ascending);
        Model.SaveSorting(sortType, ascending);
        UpdatePetList();
    }

    public override void Replace(PetModel from, PetModel? to)
    {
        if (!Model.AllPetsList.TryExchange(from, to))
            return;

        // The empty type matches no known order, so it stands for an arrangement by hand.
        Model.SaveSorting("", ascending: false);
        UpdatePetList();
    }

    private void UpdatePetList()
    {
        Publish(Math.Max(Model.AllPets.Count, Model.GetMaxPetCellsCount()), Model.AllPetsList);
        onChanged?.Invoke();
    }
}
