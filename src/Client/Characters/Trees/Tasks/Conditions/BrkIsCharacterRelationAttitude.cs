using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>The owner's attitude towards the target is one of these.</summary>
public sealed class BrkIsCharacterRelationAttitude : PairCondition
{
    public Attitude[] attitude = [];

    protected override bool Holds(CharacterModel character, CharacterModel other) => character.HasAttitude(other, attitude);
}
