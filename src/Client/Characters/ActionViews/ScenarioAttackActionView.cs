/*
 * Shows an attack in two halves: the start swings, takes an arrow and plays the first sound, and
 * the scenario event releases the arrow and plays the scenarios. _isDrawn is true between the two,
 * so that disposal before the shot still lets go of the string.
 */
using Murvel.Model.Characters;
using Murvel.Model.Interface;
using Murvel.Shared.Factories;

namespace Murvel.Client.Characters;

/// <summary>An attack whose shot is a projectile scenario.</summary>
[TypeKey<IActionView>("scenario_attack")]
public sealed class ScenarioAttackActionView(GameCharacterController character) : AttackActionView(character)
{
    private bool _isDrawn;

    private List<AudioView> Sounds => Action.Weapon.View.OnAttackStartSounds;

    protected override void OnInit()
    {
        base.OnInit();
        Listen((ScenarioAttackAction)Action, nameof(ScenarioAttackAction.OnScenarioStarted), OnScenarioStarted);
    }

    protected override void OnStart()
    {
        Swing();
        TakeBowArrow();
        _isDrawn = true;
        if (Sounds is [var first, ..])
            PlaySound(first);
    }

    protected override void OnDispose()
    {
        if (_isDrawn)
            Weapon.Bow_Fire(arrowMiss: false);
        base.OnDispose();
    }

    private void OnScenarioStarted(ScenarioAttackActionEventParams attack)
    {
        ReleaseBowArrow();
        PlayAttackScenarios(attack);
        // This needs two sounds or more, as the first belongs to the start; with a single one
        // nothing is played here.
        if (Sounds is [_, .., var last])
            PlaySound(last);
        _isDrawn = false;
        var animation = Weapon.CurrentWeapon?.WeaponContainer?.AttackAnimation;
        // BowSimple completes below just as Bow does, but without this call.
        if (animation == WeaponContainer.WeaponAttackAnimation.Bow)
            Weapon.Bow_Fire(attack.Miss);

        // A bow's clip has nothing left to time once the arrow is off.
        IsCompleted = animation is WeaponContainer.WeaponAttackAnimation.Bow or WeaponContainer.WeaponAttackAnimation.BowSimple;
    }
}
