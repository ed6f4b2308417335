/*
 * Winds up for AttackDamagePeriod, fires a single scenario event and completes once
 * AttackEndingPeriod has passed. OnUpdate replaces the base class's loop, so no WeaponHit is made
 * here. FireScenarioEvent settles the aim and the costs, and hands the outcome to the listeners of
 * OnScenarioStarted.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Factories;

namespace Murvel.Model.Characters;

/// <summary>An attack that hits nobody itself, but has the scene play projectile scenarios.</summary>
[TypeKey<WeaponAttackAction>("scenario")]
public sealed class ScenarioAttackAction(AttackOrder order, ScenarioWeaponAttackActionDescription description, World world)
    : WeaponAttackAction("scenario_attack", order, description, world)
{
    private readonly ScenarioWeaponAttackActionDescription _description = description;
    private bool _scenarioFired;
    private double _elapsedTime;

    public event Action<ScenarioAttackActionEventParams>? OnScenarioStarted;

    protected override void OnUpdate(double dt)
    {
        _elapsedTime += dt;
        LookAtTarget();
        if (!_scenarioFired && _elapsedTime >= AttackDamagePeriod)
        {
            _scenarioFired = true;
            FireScenarioEvent();
            AdvanceCombo();
            Character.TsAttackEnd = World.TsNow.Now + AttackEndingPeriod;
            // The overshoot counts towards the follow-through: with a period of 0.5 and an update
            // that reaches 0.55, 0.05 of it has already passed.
            _elapsedTime -= AttackDamagePeriod;
        }

        if (_scenarioFired && _elapsedTime >= AttackEndingPeriod)
            CallCompleted();
    }

    private void FireScenarioEvent()
    {
        var aim = Target?.Position ?? Character.Position + Character.Forward * _description.MissShotDistance;
        // A wall in the way or the lack of a target makes a miss. CheckWalls stands first because
        // it must run in both cases to set end.
        var miss = PhysicsHelper.CheckWalls(aim, Character.Position, out var end, World) || Target == null;
        DecreaseDurability(wearsWeapon: !miss);
        OnScenarioStarted?.Invoke(DescribeScenarios(miss, end, _description.ProjectileScenarios));
        ChangeSkillPoints();
    }
}
