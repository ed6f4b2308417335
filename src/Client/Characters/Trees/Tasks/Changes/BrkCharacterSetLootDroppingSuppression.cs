using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>A character will leave no loot.</summary>
public sealed class BrkCharacterSetLootDroppingSuppression : OwnerAction
{
    protected override void Apply(CharacterModel character) => character.SetLootDroppingSuppression();
}
