/*
 * Looks up the mastery abilities of the pet's element once, at construction, and turns them into
 * stat modifiers on demand. SetStatsModifiers asks TryGetAmount for each type it knows, which
 * multiplies the ability's value by the player's present level. After the player learns a level,
 * SetStatsModifiers has to run again for the stats to follow.
 */
using Murvel.Model.Core;

namespace Murvel.Model.Characters;

/// <summary>Gives a pet the bonuses that the player has learned in the mastery tree of the pet's element.</summary>
public sealed class CharacterMasteryAbilities
{
    private readonly CharacterModel _character;
    private readonly World _world;
    /// <summary>
    /// Keyed by ability type; if two abilities share a type, the later one replaces the earlier.
    /// </summary>
    private readonly Dictionary<string, MasteryAbilityDescription> _abilities = [];

    public CharacterMasteryAbilities(CharacterModel character, World world)
    {
        _character = character;
        _world = world;
        // Must come after the fields are set, since it reads the character.
        CacheAbilities();
    }

    public bool IsAbilitiesApplicable() => _character is { IsPet: true, AvatarDescription.Element.MasteryAbilities.Count: > 0 };
    /// <summary>
    /// True even when the player has learned none of them, because levels aren't considered.
    /// </summary>
    public bool HasAbilities() => _abilities.Count > 0;

    /// <summary>Writes the bonuses into the stats. It is safe to repeat.</summary>
    public void SetStatsModifiers()
    {
        var stats = _character.Stats;
        if (TryGetAmount("critical_chance", out var amount))
            stats.CriticalChance.SetModifierFromMasteryAbilityCriticalChance((float)amount);
        if (TryGetAmount("critical_damage", out amount))
            stats.CriticalDamage.SetModifierFromMasteryAbilityCriticalDamage((float)amount);
        if (TryGetAmount("element_effectiveness", out amount))
            stats.ElementEffectiveness.SetModifierFromMasteryAbilityElementEffectiveness(amount);
        if (TryGetAmount("skill_point_recover_speed", out amount))
            stats.SkillPoint.SetModifierFromMasteryAbilitySkillPointRecoverSpeed(amount);
    }

    private void CacheAbilities()
    {
        if (!IsAbilitiesApplicable())
            return;

        foreach (var ability in _character.AvatarDescription.Element?.MasteryAbilities ?? [])
            _abilities[ability.Type] = ability;
    }

    private bool TryGetAmount(string type, out double amount)
    {
        amount = 0;
        if (!_abilities.TryGetValue(type, out var ability))
            return false;

        // A value of 0.02 at level 5 gives 0.1. At level 0 the amount is 0 and the result is still
        // true, so the modifier is written as 0.
        amount = ability.Value * _world.Player.MasteryAbilities.GetAbilityLevel(ability);
        return true;
    }
}
