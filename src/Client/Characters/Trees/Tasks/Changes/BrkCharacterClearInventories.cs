using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>Takes everything out of a character's bags.</summary>
public sealed class BrkCharacterClearInventories : OwnerAction
{
    protected override void Apply(CharacterModel character) => character.Inventories.ClearCells();
}
