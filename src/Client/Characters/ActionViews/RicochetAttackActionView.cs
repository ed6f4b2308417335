/*
 * Draws the jumps that follow an ordinary shot: each one sends a projectile from the last target's
 * neck to the new target, with a hit effect and a sound there. The chain hangs on _lastTarget,
 * which a hit that isn't blank sets and each jump moves on.
 */
using Murvel.Model.Characters;
using Murvel.Shared.Factories;

namespace Murvel.Client.Characters;

/// <summary>A shot that jumps on from target to target.</summary>
[TypeKey<IActionView>("ricochet_attack")]
public sealed class RicochetAttackActionView(GameCharacterController character) : AttackActionView(character)
{
    private const string ProjectileFx = "fx_bullet_projectile";
    private const string HitFx = "fx_ricochet_hit";
    private const string HitSound = "spirit_cave_ability_ricochet";

    private CharacterModel? _lastTarget;

    protected override void OnInit()
    {
        Listen((RicochetWeaponAttackAction)Action, nameof(RicochetWeaponAttackAction.OnRicochetHit), OnRicochetHit);
        base.OnInit();
    }

    protected override void OnHit(bool blankShot)
    {
        base.OnHit(blankShot);
        if (!blankShot)
            _lastTarget = Action.Target;
    }

    private void OnRicochetHit(CharacterModel target)
    {
        var from = Battle.BodyOf(_lastTarget)?.ActiveSkeleton.NeckTransform.Position;
        // Moved on before the bodies are checked, so that a jump that can't be drawn still hands
        // the right origin to the next.
        _lastTarget = target;
        if (from is not { } origin || Battle.BodyOf(target) is not { } to)
            return;
        Character.PlayProjectileFx(origin, to, ProjectileFx);
        to.PlayWeaponHitFx(Weapon.CurrentWeapon, origin, HitFx);
        if (Manager.References?.AudioViews.GetValueOrDefault(HitSound) is { } sound)
            to.PlaySound(sound);
    }
}
