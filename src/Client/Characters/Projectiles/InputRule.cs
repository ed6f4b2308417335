/*
 * Turns a rule's name into the list of characters that a scenario or a projectile's collision test
 * works on. GetTargets either takes a character straight from the context or lets FindAround
 * gather those nearby and sift them by CanBeHit and by their relation to the caster. The rules
 * that pick a single ally then cut that list down with KeepOnly. An empty list is a valid answer
 * for the enemy rules and for "ally_all".
 */
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Characters;

/// <summary>Finds the characters that a scenario is played against, by the rule that it names.</summary>
public static class InputRule
{
    public const string Enemy = "enemy";
    public const string EnemyAll = "enemy_all";

    /// <param name="result">An empty list to fill.</param>
    /// <param name="range">Metres; height doesn't count.</param>
    public static void GetTargets(List<CharacterModel> result, string rule, ProjectileScenarioContext context, Vector3 origin, float range)
    {
        var self = context.SelfModel;
        switch (rule)
        {
            case "self":
                result.Add(self);
                break;
            case "player":
                result.Add(context.World.Player.Character);
                break;
            case Enemy:
                // Looks at nobody but the context's own target. A miss, no target or one out of
                // range leaves the list empty.
                if (context is { Miss: false, TargetModel: { } target } && CanBeHit(target, context, origin, range))
                    result.Add(target);
                break;
            case EnemyAll or "ally_all":
                FindAround(result, context, origin, range, enemies: rule == EnemyAll);
                break;
            case "ally_all_with_self":
                FindAround(result, context, origin, range, enemies: false);
                // Added after the search, since FindAround removes the caster from the list.
                result.Add(self);
                break;
            case "ally_nearest_or_self":
                FindAround(result, context, origin, range, enemies: false);
                // Nearest gives null for an empty list, and the caster then stands in. It is
                // worked out before KeepOnly clears the list.
                KeepOnly(result, Nearest(result, origin) ?? self);
                break;
            case "ally_random_or_self":
                FindAround(result, context, origin, range, enemies: false);
                // A single ally is already the answer. With none the caster is taken, otherwise
                // one is drawn at random.
                if (result.Count != 1)
                    KeepOnly(result, result.Count == 0 ? self : result[context.Manager.Stage.Random.Range(0, result.Count)]);
                break;
            default:
                // Names must match exactly; an unknown one throws instead of finding nobody.
                throw new KeyNotFoundException($"There is no input rule '{rule}'.");
        }
    }

    private static CharacterModel? Nearest(List<CharacterModel> characters, Vector3 origin) =>
        characters.MinBy(character => Vector3.DistanceSquared(character.Position, origin));

    private static void KeepOnly(List<CharacterModel> result, CharacterModel chosen)
    {
        result.Clear();
        result.Add(chosen);
    }

    private static void FindAround(
        List<CharacterModel> result, ProjectileScenarioContext context, Vector3 origin, float range, bool enemies)
    {
        context.World.Providers.SpatialPartitioning.QueryCharactersInRange(result, origin, range);
        var self = context.SelfModel;
        // Runs backwards so that RemoveAt doesn't shift entries that are still to be tested.
        for (var i = result.Count - 1; i >= 0; i--)
        {
            var other = result[i];
            if (other == self || other.IsDead || !CanBeHit(other, context, origin, range)
                || !(enemies ? IsEnemy(self, other) : IsAlly(self, other)))
                result.RemoveAt(i);
        }
    }

    /// <summary>
    /// A character without an avatar description fails the pattern too, just like an immune one or
    /// a ghost. It also needs a body in the battle.
    /// </summary>
    private static bool CanBeHit(CharacterModel character, ProjectileScenarioContext context, Vector3 origin, float range) =>
        character.AvatarDescription is { ProjectileImmune: false, IsGhost: false } && origin.IsInRangeXZ(character.Position, range)
        && context.BattleController.BodyOf(character) is not null;

    private static bool IsAlly(CharacterModel self, CharacterModel other) => self.GetRelationTo(other).Attitude == Attitude.Friendly;

    /// <summary>
    /// Whoever isn't friendly counts as an enemy, neutral characters included, unless taming ties
    /// the two together: one defends the other, or both defend the same character. IsDefender is
    /// tested first, so that equal ids mean nothing when the caster defends nobody.
    /// </summary>
    private static bool IsEnemy(CharacterModel self, CharacterModel other) =>
        !other.Taming.IsCharacterDefender(self) && !self.Taming.IsCharacterDefender(other)
        && !(self.Taming.IsDefender && self.Taming.DefendedId == other.Taming.DefendedId) && !IsAlly(self, other);
}
