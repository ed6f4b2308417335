/*
 * Passes the damage of the player's hits to RaiseTo one hit at a time, so hits of 40 and 70 leave
 * 70 and not 110.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Story;

/// <summary>Keeps the damage of the player's hardest hit.</summary>
[TypeKey<AchievementSubjectModel>("deal_max_damage")]
public sealed class DealMaxDamageAchievementSubjectModel(
    AchievementSubjectDescription description, AchievementSubjectData data, World world)
    : AchievementSubjectModel(description, data, world)
{
    protected override void OnSubscribe(WorldEventBus bus) => bus.OnPlayerDealDamage += OnPlayerDealDamage;

    protected override void OnUnsubscribe(WorldEventBus bus) => bus.OnPlayerDealDamage -= OnPlayerDealDamage;

    private void OnPlayerDealDamage(CharacterModel? target, int damage, WeaponDescription? weapon, bool isMiss)
    {
        // Hits on a target for which the filter returns true are left out, however hard; the
        // weapon and the miss flag play no part.
        if (!WeaponFilter.CheckTargetDurabilityNoLoss(target))
            RaiseTo(damage);
    }
}
