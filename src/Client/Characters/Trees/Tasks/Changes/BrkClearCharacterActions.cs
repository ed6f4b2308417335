using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>Stops whatever a character does.</summary>
public sealed class BrkClearCharacterActions : OwnerAction
{
    protected override void Apply(CharacterModel character) => character.DropActions();
}
