namespace Murvel.Client.Characters;

/// <summary>Stores the player's character, or the pet if that is nearer to the owner.</summary>
public sealed class BrkGetClosestPlayerCharacter : SimpleAction
{
    public SharedBrkCharacterModelVariable owner = new();
    public SharedBrkCharacterModelVariable storeResult = new();

    protected override void Apply()
    {
        var player = Context.Player.Character;
        storeResult.Unwrap = Context.Pets.PetCharacter is { States.Stasis.Activated: false } pet && owner.Unwrap is { } character
            && character.DistanceTo(player) > character.DistanceTo(pet)
            ? pet
            : player;
    }
}
