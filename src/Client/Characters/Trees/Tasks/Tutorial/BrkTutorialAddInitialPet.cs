using Murvel.Model.Pets;
using Murvel.Model.Support;

namespace Murvel.Client.Characters;

/// <summary>Gives the player the first pet, unless that has happened, and stores it.</summary>
public sealed class BrkTutorialAddInitialPet : InitialPetTask
{
    public SharedBrkCharacterModelVariable storeResult = new();

    protected override void Apply(PetPresetDescription preset)
    {
        var pet = Context.Pets.GetPetByPresetId(preset.Id)
            ?? Context.Pets.AddPetFromTutorialInitial(
                preset, AnalyticsMurvelGainedContext.FromTutorialInitial().UpdateTutorialInitialFields());
        storeResult.Unwrap = pet.CharacterModel;
    }
}
