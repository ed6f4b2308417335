/*
 * Scores a target by distance alone, ignoring the view direction.
 */
using System.Numerics;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>The enemy whose edge is nearest wins.</summary>
[TypeKey<EnemyTargetSelectionFunction>("original")]
public sealed class OriginalEnemyTargetSelectionFunction(string id, RawNode node) : EnemyTargetSelectionFunction(id, node)
{
    /// <summary>
    /// Negated because the greatest weight wins: edges at 2 and 5 metres weigh -2 and -5, so the
    /// nearer is taken.
    /// </summary>
    public override float GetTargetWeight(Vector3 forwardViewVector, CharacterModel playerCharacter, CharacterModel target) =>
        -GetEdgeDistance(playerCharacter, target);
}
