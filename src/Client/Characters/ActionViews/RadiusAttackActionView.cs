/*
 * Marks a full circle on the ground when the attack starts, and later spawns the weapon's hit
 * effect at its centre, scaled to the radius.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Shared.Factories;

namespace Murvel.Client.Characters;

/// <summary>An attack on a circle.</summary>
[TypeKey<IActionView>("radius_attack")]
public sealed class RadiusAttackActionView(GameCharacterController character) : AreaAttackActionView(character)
{
    private float Radius => ((RadiusWeaponAttackAction)Action).Radius;

    /// <summary>
    /// Read afresh at each use, so mark and effect take the centre as it is at their own moment.
    /// </summary>
    private Vector3 Center => Model.Weapon.AoeWeaponAttackState.Center;

    protected override void OnStart()
    {
        base.OnStart();
        ShowField(CircleAreaFieldController.Address, Center, Radius, 360);
    }

    protected override void OnAttackFx()
    {
        if (Effects is not { FxViewOnHit: { } effect })
            return;
        FxSpawner.Spawn(new FxSpawnArgs
        {
            PrefabPath = effect.Prefab, Position = Center, Scale = new Vector3(Radius), SpawnIfOutOfCamera = true,
            MoveToPosition = Center, MoveTime = (float)Effects.BeforeTimeEndOffset,
        });
    }
}
