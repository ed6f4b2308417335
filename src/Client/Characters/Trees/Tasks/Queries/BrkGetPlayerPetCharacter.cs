namespace Murvel.Client.Characters;

/// <summary>Stores the pet that is out of the player's pocket.</summary>
public sealed class BrkGetPlayerPetCharacter : InstantAction
{
    public SharedBrkCharacterModelVariable storeResult = new();

    protected override bool Try() => storeResult.Store(Context.Pets.PetCharacter);
}
