/*
 * Sets or clears the weapon's glow by whether the ability adds critical chance to the weapon in
 * hand. As the answer depends on the weapon, UpdateState runs on weapon changes too, besides the
 * level changes that the base class follows.
 */
using Murvel.Client.Places;
using Murvel.Model.Challenges;
using Murvel.Shared.Factories;

namespace Murvel.Client.Challenges;

/// <summary>A weapon whose every shot is critical glows.</summary>
[TypeKey<SpiritCaveAbility>("critical_shot")]
public sealed class CriticalShotSpiritCaveAbility : SpiritCaveAbility
{
    private readonly CriticalShotSpiritCaveAbilityModel _model;

    public CriticalShotSpiritCaveAbility(BattleController battle, CriticalShotSpiritCaveAbilityModel model) : base(battle, model)
    {
        _model = model;
        Listen(PlayerModel.Weapon, nameof(PlayerModel.Weapon.Changed), UpdateState);
    }

    public override void UpdateState() => Character.Animation.AttackAnimationController.GlowEffect.Setup(
        _model.GetCriticalChanceIncrement(PlayerModel.Weapon.Description) > 0 ? _model.Description.WeaponGlowFx : null);
}
