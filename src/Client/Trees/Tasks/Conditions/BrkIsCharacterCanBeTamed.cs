namespace Murvel.Client.Trees.Tasks.Conditions;

/// <summary>The owner has the wisdom to tame the target.</summary>
public sealed class BrkIsCharacterCanBeTamed : PairCondition
{
    protected override bool Holds(CharacterModel character, CharacterModel other) => character.Taming.CanTame(other);
}
