/*
 * Hands the model's zone trigger, sound and learned state to the trail component on the player's
 * character at each state update; when the character has no such component, nothing happens.
 */
using Murvel.Client.Characters;
using Murvel.Client.Places;
using Murvel.Model.Challenges;
using Murvel.Shared.Factories;

namespace Murvel.Client.Challenges;

/// <summary>The player leaves a trail of frost.</summary>
[TypeKey<SpiritCaveAbility>("blizzard")]
public sealed class BlizzardSpiritCaveAbility(BattleController battle, BlizzardSpiritCaveAbilityModel model)
    : SpiritCaveAbility(battle, model)
{
    public override void UpdateState()
    {
        if (Character.Get<FireTrailController>() is not { } trail)
            return;

        trail.SetZoneTrigger(model.ZoneTrigger);
        trail.PlaySound(model.AbilitySfx, model.IsLearned);
        trail.IsLeaveTrail = model.IsLearned;
    }
}
