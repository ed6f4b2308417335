using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Marks a character as fighting, or not.</summary>
public sealed class BrkCharacterAgroStateEnable : OwnerAction
{
    public SharedBool enable = new();

    protected override void Apply(CharacterModel character) => character.States.Agro.Set(enable.Value);
}
