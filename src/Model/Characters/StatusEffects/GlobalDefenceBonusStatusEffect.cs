/*
 * Gives each of the three night range stats an increment, looked up in the building's bonuses by
 * the stat's own id. Both methods walk the list from GetNightStats, so a stat added there is set
 * and reset alike.
 */
using Murvel.Shared.Factories;

namespace Murvel.Model.Characters;

/// <summary>The ranges at night that a building gives to all defenders of a clan's base.</summary>
[TypeKey<StatusEffect>("global_defence_bonus")]
public sealed class GlobalDefenceBonusStatusEffect(StatusEffectSettings settings) : StatusEffect(settings)
{
    public override void Activate(CharacterModel character)
    {
        // Throws without a bonus description; an id missing from it gives 0.
        var bonuses = Required(Settings.StatsBuildingGlobalDefenceBonusDescription).Stats;
        foreach (var stat in GetNightStats(character.Stats))
            stat.SetIncrementFromStatusEffect(this, bonuses.GetValueOrDefault(stat.Id));
    }

    public override void Deactivate(CharacterModel character)
    {
        foreach (var stat in GetNightStats(character.Stats))
            stat.ResetIncrementFromStatusEffect(this);
    }

    private static DynamicStatModel[] GetNightStats(StatsModel stats) =>
        [stats.ViewRangeNightModifier, stats.AttackRangeNightModifier, stats.DefenceRangeNightModifier];
}
