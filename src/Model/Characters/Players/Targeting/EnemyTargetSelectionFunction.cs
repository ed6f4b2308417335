/*
 * Base of the rules that score a possible target; each subclass gives a weight, and the id and
 * node pass through to the typed description.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>Weighs an enemy as a target; the heaviest is taken.</summary>
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
public abstract class EnemyTargetSelectionFunction(string id, RawNode node) : TypedDescription(id, node)
{
    /// <summary>
    /// Only the order of weights matters, and they may well be negative.
    /// </summary>
    public abstract float GetTargetWeight(Vector3 forwardViewVector, CharacterModel playerCharacter, CharacterModel target);

    /// <summary>
    /// Only the target's radius is taken off, so the result is negative when the player stands
    /// inside it: distance 1 and radius 1.5 give -0.5.
    /// </summary>
    protected static float GetEdgeDistance(CharacterModel playerCharacter, CharacterModel target) =>
        Vector3.Distance(playerCharacter.Position, target.Position) - target.Radius;
}
