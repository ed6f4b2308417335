/*
 * Looks up the Taunt perk and, if it is there with an ability, writes duration, chance and
 * cooldown into three shared variables. On failure these keep their former values.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>The character has the perk of taunting, whose numbers are stored.</summary>
public sealed class BrkIsCharacterTaunter : OwnerCondition
{
    public SharedFloat tauntTime = new();
    public SharedFloat tauntChance = new();
    public SharedFloat tauntCooldown = new();

    protected override bool Holds(CharacterModel character)
    {
        if (!character.Perks.TryGetPerk(PerkType.Taunt, out var perk) || perk.PerkAbilityDescription is not { } ability)
            return false;
        // An ability duration of 3 and a TauntTime value of 2 store 5.
        tauntTime.Value = ability.Duration + character.Perks.GetValue(PerkType.TauntTime);
        (tauntChance.Value, tauntCooldown.Value) = (ability.Chance, ability.Cooldown);
        return true;
    }
}
