/*
 * Puts the horizontal attack animations on the player's character once the ability is learned, and
 * the vertical ones while it isn't, at every call of UpdateState.
 */
using Murvel.Client.Places;
using Murvel.Model.Challenges;
using Murvel.Shared.Factories;

namespace Murvel.Client.Challenges;

/// <summary>The bow is held flat for a fan of arrows.</summary>
[TypeKey<SpiritCaveAbility>("archer")]
public sealed class ArcherSpiritCaveAbility(BattleController battle, ArcherSpiritCaveAbilityModel model) : SpiritCaveAbility(battle, model)
{
    public override void UpdateState() => OverrideAnimations(
        model.IsLearned ? model.Description.HorizontalAttackAnimationView : model.Description.VerticalAttackAnimationView);
}
