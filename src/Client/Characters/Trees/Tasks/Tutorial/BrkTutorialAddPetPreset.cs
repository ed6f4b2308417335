/*
 * Resolves the preset and has the pet added, failing if the id is unknown. It doesn't look for an
 * existing pet, so each run asks for another.
 */
using Murvel.Model.Support;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Gives the player a pet.</summary>
public sealed class BrkTutorialAddPetPreset : InstantAction
{
    public SharedString petPresetId = new();

    protected override bool Try()
    {
        if (Context.References.PetsPresets.Find(petPresetId) is not { } preset)
            return false;
        Context.Pets.AddPetFromTutorialInitial(preset, AnalyticsMurvelGainedContext.FromTutorialInitial().UpdateTutorialInitialFields());
        return true;
    }
}
