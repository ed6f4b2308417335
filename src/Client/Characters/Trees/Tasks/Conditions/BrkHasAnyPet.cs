namespace Murvel.Client.Characters;

/// <summary>The player owns a pet.</summary>
public sealed class BrkHasAnyPet : BrkConditional
{
    protected override bool Holds() => Context.Pets.AllPets.Count > 0;
}
