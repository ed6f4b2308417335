/*
 * Runs the wall check from the target's position to the owner's and inverts its answer; the out
 * result is discarded.
 */
using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>No wall stands between the two.</summary>
public sealed class BrkTargetAvailableToAttack : PairCondition
{
    protected override bool Holds(CharacterModel character, CharacterModel other) =>
        !PhysicsHelper.CheckWalls(other.Position, character.Position, out _, Context.World);
}
