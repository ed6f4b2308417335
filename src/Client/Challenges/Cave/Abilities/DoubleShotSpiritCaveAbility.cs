/*
 * Puts the double attack animation on the player's character when the ability is learned and the
 * single one when it isn't; no damage is dealt from here.
 */
using Murvel.Client.Places;
using Murvel.Model.Challenges;
using Murvel.Shared.Factories;

namespace Murvel.Client.Challenges;

/// <summary>The attack is seen to strike twice.</summary>
[TypeKey<SpiritCaveAbility>("double_shot")]
public sealed class DoubleShotSpiritCaveAbility(BattleController battle, DoubleShotSpiritCaveAbilityModel model)
    : SpiritCaveAbility(battle, model)
{
    public override void UpdateState() =>
        OverrideAnimations(model.IsLearned ? model.Description.DoubleAttackAnimationView : model.Description.SingleAttackAnimationView);
}
