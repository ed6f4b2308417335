using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>The owner has the wisdom to tame the target.</summary>
public sealed class BrkIsCharacterCanBeTamed : PairCondition
{
    protected override bool Holds(CharacterModel character, CharacterModel other) => character.Taming.CanTame(other);
}
