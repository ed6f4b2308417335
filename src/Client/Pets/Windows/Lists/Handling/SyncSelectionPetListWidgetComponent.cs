using Murvel.Model.Pets;

namespace Murvel.Client.Pets;

/// <summary>Makes another list select what this one does. Selecting nobody doesn't take the other's selection away.</summary>
public sealed class SyncSelectionPetListWidgetComponent(PetListWidget syncListWidget) : PetListWidgetComponent
{
    public override void Select(PetModel? petModel)
    {
        if (petModel is not null)
            syncListWidget.Select(petModel);
    }
}
