using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores how well fed a pet is.</summary>
public sealed class BrkGetCharacterPetHunger : OwnerAction
{
    public SharedFloat hunger = new();

    protected override void Apply(CharacterModel character) => hunger.Value = character.Stats.PetHunger.Percent;
}
