using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>Notes that a character has spotted the player.</summary>
public sealed class BrkCharacterSetPlayerTarget : OwnerAction
{
    protected override void Apply(CharacterModel character) => character.SetPlayerTarget();
}
