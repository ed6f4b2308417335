using Murvel.Model.Pets;

namespace Murvel.Client.Characters;

/// <summary>Works with the first pet that the player has chosen, and fails before that.</summary>
public abstract class InitialPetTask : InstantAction
{
    protected sealed override bool Try()
    {
        if (Context.References.PetsPresets.GetValueOrDefault(Context.World.Tutorial.InitialSelectedPetPreset ?? "") is not { } preset)
            return false;
        Apply(preset);
        return true;
    }

    protected abstract void Apply(PetPresetDescription preset);
}
