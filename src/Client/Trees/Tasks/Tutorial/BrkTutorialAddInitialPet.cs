using Murvel.Client.Trees.Variables;

namespace Murvel.Client.Trees.Tasks.Tutorial;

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
