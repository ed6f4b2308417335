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
        TakeHandArrow();
        _isDrawn = true;
        if (Sounds is [var first, ..])
            Character.PlaySound(first);
    }

    protected override void OnDispose()
    {
        Release(miss: false);
        base.OnDispose();
    }

    private void OnScenarioStarted(ScenarioAttackActionEventParams attack)
    {
        ReleaseHandArrow();
        PlayAttackScenarios(attack);
        if (Sounds is [_, .., var last])
            Character.PlaySound(last);
        Release(attack.Miss);

        // A bow's clip has nothing left to time once the arrow is off.
        IsCompleted = Weapon.CurrentWeapon?.WeaponContainer?.AttackAnimation
            is WeaponContainer.WeaponAttackAnimation.Bow or WeaponContainer.WeaponAttackAnimation.BowSimple;
    }

    /// <summary>Lets go of a bow's string; other clips take no notice.</summary>
    private void Release(bool miss)
    {
        if (_isDrawn)
            Weapon.Bow_Fire(miss);
        _isDrawn = false;
    }
}
