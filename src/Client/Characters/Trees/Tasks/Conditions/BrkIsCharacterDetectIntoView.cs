/*
 * Relies on Detects, so a sneaking target must also be inside the view cone.
 */
using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>The owner sees the target.</summary>
public sealed class BrkIsCharacterDetectIntoView : PairCondition
{
    protected override bool Holds(CharacterModel character, CharacterModel other) => character.Detects(other);
}
