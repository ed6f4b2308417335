using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Characters;

/// <summary>Where an arrow or a catch ball flies, and whether it misses.</summary>
public readonly record struct ChargedShot(Vector3 Position, bool Miss)
{
    /// <summary>It misses without a target, at a wall, when held for too long, and when the target has run far out of range.</summary>
    public static ChargedShot Aim(
        CharacterModel shooter, CharacterModel? target, ChargedWeaponAttackActionDescription attack, float range, bool isOvercharged,
        World world)
    {
        var aim = target?.Position ?? shooter.Position + shooter.Forward * attack.MissShotDistance;
        var blocked = PhysicsHelper.CheckWalls(aim, shooter.Position, out var end, world);
        return new ChargedShot(
            end, blocked || isOvercharged || target == null || TargetIsOutOfRunawayRange(shooter, target, attack, range));
    }

    private static bool TargetIsOutOfRunawayRange(
        CharacterModel shooter, CharacterModel target, ChargedWeaponAttackActionDescription attack, float range) =>
        attack.RunawayRange > 0 && !shooter.Position.IsInRange(target.Position, range + target.Radius + attack.RunawayRange);
}
