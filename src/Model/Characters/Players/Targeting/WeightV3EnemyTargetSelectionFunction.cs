/*
 * Scores a target as its negated edge distance minus losses for attitude, health and view
 * direction. Very near targets skip the losses, and the rest go through all three.
 */
using System.Numerics;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>Prefers enemies that are near, hostile, hurt and ahead. Each loss counts like so many metres of distance.</summary>
[TypeKey<EnemyTargetSelectionFunction>("weight_v3")]
public sealed class WeightV3EnemyTargetSelectionFunction(string id, RawNode node) : EnemyTargetSelectionFunction(id, node)
{
    /// <summary>Within it only the distance counts.</summary>
    public float CriticalRange { get; } = node.GetFloat("critical_range");

    /// <summary>
    /// A flat loss, in metres, for a target towards which the player's attitude is not aggressive.
    /// </summary>
    public float LossNotAggressive { get; } = node.GetFloat("loss_not_aggressive");

    public float LossScaleFullHealth { get; } = node.GetFloat("loss_scale_full_health");

    public float LossScaleEllipsoidViewAggressive { get; } = node.GetFloat("loss_scale_ellipsoid_view_aggressive");

    public float LossScaleEllipsoidViewNotAggressive { get; } = node.GetFloat("loss_scale_ellipsoid_view_not_aggressive");

    public override float GetTargetWeight(Vector3 forwardViewVector, CharacterModel playerCharacter, CharacterModel target)
    {
        var edge = GetEdgeDistance(playerCharacter, target);
        if (edge < CriticalRange)
            return -edge;

        var hostile = playerCharacter.GetRelationTo(target).Attitude == Attitude.Aggressive;
        var attitudeLoss = hostile ? 0 : LossNotAggressive;
        // Health counts only for a target within weapon range; any other is charged as if at full
        // health, so a wounded enemy out of reach gains nothing.
        var healthLoss = LossScaleFullHealth * (playerCharacter.TargetInWeaponRange(target) ? target.Stats.Health.Percent : 1);
        // The cosine of the angle to the target, provided that the view vector has length 1.
        var ahead = Vector3.Dot(forwardViewVector, Vector3.Normalize(target.Position - playerCharacter.Position));
        var viewScale = hostile ? LossScaleEllipsoidViewAggressive : LossScaleEllipsoidViewNotAggressive;
        // Maps the cosine to a share of the scale: 1 (straight ahead) costs nothing, 0 (at the
        // side) half, -1 (behind) all of it. A target already in combat pays nothing wherever it
        // stands.
        var viewLoss = target.States.Agro.Activated ? 0 : viewScale * (0.5f - (0.5f * ahead));
        // With an edge of 5 and losses of 3, 2 and 1, the weight is -11, level with an unpenalized
        // target at 11 metres.
        return -edge - (attitudeLoss + healthLoss + viewLoss);
    }
}
