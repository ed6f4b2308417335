/*
 * Resolves a scenario and an optional weapon by id, works out both ends of the flight, and hands
 * all of it to the battle's scenario manager. Both lookups come first, so a bad id rejects the
 * task before anything is played.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Plays a projectile scenario from a character or point to another.</summary>
public sealed class BrkCreateProjectile : InstantAction
{
    public SharedString projectileScenarioId = new();
    public SharedString weaponId = new();
    public SharedVector3 spawnPosition = new();
    public SharedBrkCharacterModelVariable spawnCharacter = new();
    public SharedVector3 targetPosition = new();
    public SharedBrkCharacterModelVariable targetCharacter = new();

    protected override bool Try()
    {
        if (Context.References.ProjectileScenarios.Find(projectileScenarioId) is not { } scenario)
            return this.Reject($"BehaviorDesigner: BrkCreateProjectile invalid projectile scenario '{projectileScenarioId.Value}'.");
        var weapon = Context.References.Weapons.Find(weaponId);
        // No weapon is fine as long as none was asked for; only an id that finds nothing is
        // rejected.
        if (weapon is null && !weaponId.IsEmpty())
            return this.Reject($"BehaviorDesigner: BrkCreateProjectile invalid weapon '{weaponId.Value}'.");

        var (from, to) = (spawnCharacter.PositionOr(spawnPosition), targetCharacter.PositionOr(targetPosition));
        var battle = Context.BattleController;
        // Without a spawn character the player's character counts as the source, though the flight
        // still starts at the given point. SelfDirection is not normalized: from (1, 0, 2) to (4,
        // 0, 6) it is (3, 0, 4), 5 long.
        battle.ProjectileScenariosManager.PlayScenario(
            scenario, new(battle.Manager, battle, spawnCharacter.Unwrap ?? Context.Player.Character)
            {
                SelfPosition = from,
                SelfDirection = to - from,
                TargetModel = targetCharacter.Unwrap,
                TargetPosition = to,
                MasterWeaponDescription = weapon,
            });
        return true;
    }
}
