namespace Murvel.Client.Characters;

/// <summary>A pet is out of the player's pocket.</summary>
public sealed class BrkHasPet : BrkConditional
{
    protected override bool Holds() => Context.Pets.SpawnedPet is not null;
}
