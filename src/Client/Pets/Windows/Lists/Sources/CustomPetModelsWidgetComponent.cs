/*
 * Shows the pets of an ObservablePetModels and follows its event until the list is hidden.
 */
using Murvel.Model.Pets;

namespace Murvel.Client.Pets;

/// <summary>The pets that a window has chosen itself.</summary>
public sealed class CustomPetModelsWidgetComponent(ObservablePetModels petModels, Action<List<PetModel>>? onChanged)
        : PetListWidgetComponent
{
    public override void Show()
    {
        UpdatePetList(petModels.PetModels);
        WhileShown.Add(petModels, nameof(petModels.OnChanged), UpdatePetList);
    }

    /// <summary>
    /// Nothing is published here: the model raises OnChanged, which leads back to UpdatePetList.
    /// The type already in force is ignored there.
    /// </summary>
    public override void Sort(string sortType) => petModels.Sort(sortType);

    public override void Replace(PetModel from, PetModel? to) => petModels.Replace(from, to);

    private void UpdatePetList(List<PetModel> pets)
    {
        Publish(pets.Count, pets);
        onChanged?.Invoke(pets);
    }
}
