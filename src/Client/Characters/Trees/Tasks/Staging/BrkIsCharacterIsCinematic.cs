using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>The character is, or is not, moved by a cutscene.</summary>
public sealed class BrkIsCharacterIsCinematic : OwnerCondition
{
    public SharedBool enabled = new();

    protected override bool Holds(CharacterModel character) =>
        Context.ControllerOf(character) is not null && character.States.Cinematic.Activated == enabled.Value;
}
