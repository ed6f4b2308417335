/*
 * Receives the first pet's preset from the base class, creates a character from it in the current
 * location and stores that for later tasks of the tree.
 */
using Murvel.Model.Characters;
using Murvel.Model.Pets;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Puts a creature like the first pet into the location.</summary>
public sealed class BrkTutorialSpawnInitialPet : InitialPetTask
{
    public SharedVector3 position = new();
    public SharedFloat rotation = new();
    public SharedBrkCharacterModelVariable storeResult = new();

    protected override void Apply(PetPresetDescription preset)
    {
        storeResult.Unwrap = Context.Location.CreateCharacter(new CharacterSettingsProvider
        {
            World = Context.World,
            Location = Context.Location,
            PetPresetDescription = preset,
            Position = position.Value,
            Rotation = rotation.Value,
            CustomBehaviour = Context.References.Tutorial.InitialPetBehaviour,
        });
    }
}
