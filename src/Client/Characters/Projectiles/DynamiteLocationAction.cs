/*
 * Burns a fuse on a building, then damages the building and, if the charge has a weapon, the
 * characters around it. Init attaches the dynamite, finds the centre of the blast on the terrain
 * and shows the area. Update counts the time and sets off everything in a single tick.
 * DamageBuilding marks the action complete, which is how Dispose knows whether the damage is still
 * owed.
 */
using System.Numerics;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Characters;

/// <summary>Charges on a building whose fuse burns. The blast damages the building and hurts everybody near it.</summary>
public sealed class DynamiteLocationAction(DynamiteLocationActionSetEventParams charge, BattleController battle) : LocationActionBase
{
    /// <summary>
    /// Read once, so the number of charges shown on the building and the number that multiplies the
    /// damage agree.
    /// </summary>
    private readonly int _count = charge.Building.DestructToolCost;
    private readonly World _world = battle.Manager.World!;
    private CircleAreaFieldController? _field;
    private Vector3 _center;
    private double _elapsedTime;

    public override void Init()
    {
        battle.BuilderController.AttachDynamite(charge.Building, charge.Character.Position, _count);
        var middle = charge.Building.GetWorldPositionAlignedToGrid(battle.Location.Description, 0.5f, 0.5f, 0);
        _center = battle.LocationController.SnapTo(SnapMode.SnapToTerrain, middle, 0);
        // A charge without a weapon hurts no characters, so it shows no area either.
        if (charge.Weapon is null)
            return;
        _field = battle.Manager.CacheManager.TakeByPath<CircleAreaFieldController>(CircleAreaFieldController.Address, null);
        _field?.Init(
            battle.Manager, selfDestructible: false, _center, Vector3.Zero, charge.Tool.EndingTime, charge.Weapon.AttackRange, 360);
    }

    public override void Update(double deltaTime)
    {
        _elapsedTime += deltaTime;
        if (_elapsedTime < charge.Tool.EndingTime)
            return;
        // This goes first, because the checks of Health below need the damaged value.
        DamageBuilding();
        if (charge.Weapon is { } weapon)
            ApplyExplosionDamage(weapon);
        _world.References.FxViews.GetValueOrDefault("explosion").SpawnAt(_center, Quaternion.Identity);
        battle.Manager.SoundManager.PlaySound("sounds_dynamite_blast", null, is3D: true, soundPosition: _center);
        battle.BuilderController.GetBuildingController(charge.Building)?.DestroyAttachedDynamite();
        if (charge.Building.Health == 0)
            battle.BuilderController.SetBuildingBroken(charge.Building, broken: true, blast: true, showEffects: true);

        if (charge.Building.Health == 0)
            battle.ContextOffersController?.BuildingDestroyed(charge.Building);
    }

    /// <summary>Leaving the location doesn't save the building.</summary>
    public override void Dispose()
    {
        // Reached when the action is ended before the fuse has burnt down. The building takes its
        // damage, but there is no blast effect and nobody nearby is hurt.
        if (!IsComplete && charge.Building.DynamiteAttached)
            DamageBuilding();
        if (_field.Alive())
            _field.Dispose();
    }

    private void DamageBuilding()
    {
        (IsComplete, charge.Building.DynamiteAttached) = (true, false);
        // All charges count together: a tool damage of 50 with 3 charges takes 150.
        charge.Building.DamageBuilding(charge.Tool.ToolDamage * _count);
        if (charge.Building.Health == 0)
            charge.Building.SetBroken(true);
    }

    private void ApplyExplosionDamage(WeaponDescription weapon)
    {
        var states = weapon.HitStateSelector;
        // One hit serves all targets, so its hit state is chosen once for the whole blast.
        var hit = new WeaponHit(charge.Character, weapon, null, _world)
        {
            SourcePosition = _center, HitState = states.HitStates[states.GetCurrentHitState(_world)],
        };
        using var query = _world.Providers.SpatialPartitioning.TakeQuery();
        var near = query.Characters;
        _world.Providers.SpatialPartitioning.QueryCharactersInRange(near, _center, weapon.AttackRange);
        // The query's result is narrowed to living characters whose distance from the centre is
        // within the weapon's range.
        foreach (var target in near.Where(target => !target.IsDead && target.Position.IsInRange(_center, weapon.AttackRange)))
        {
            hit.HitTargetBehaviour(target);
            target.ResetLastHit();
        }
        charge.Character.SetLastAttackedCharacter(null);
    }
}
