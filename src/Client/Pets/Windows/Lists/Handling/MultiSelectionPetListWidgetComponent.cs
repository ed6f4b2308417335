using Murvel.Model.Pets;

namespace Murvel.Client.Pets;

/// <summary>Collects pets: selecting one adds it, selecting it again takes it out.</summary>
public sealed class MultiSelectionPetListWidgetComponent(Action<List<PetModel>>? onChanged) : PetListWidgetComponent
{
    private readonly List<PetModel> _selectedModels = [];

    public override void Select(PetModel? petModel)
    {
        if (petModel is not null && !_selectedModels.Remove(petModel))
            _selectedModels.Add(petModel);
        onChanged?.Invoke(_selectedModels);
    }
}
