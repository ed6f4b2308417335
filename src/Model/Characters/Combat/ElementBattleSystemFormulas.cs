using Murvel.Model.Items;

namespace Murvel.Model.Characters;

/// <summary>What it does to a hit when its element beats the target's.</summary>
public static class ElementBattleSystemFormulas
{
    public static bool CheckEffectiveVs(WeaponDescription? weapon, CharacterModel target) =>
        CheckEffectiveVs(weapon, target.AvatarDescription.Element);

    public static bool CheckEffectiveVs(WeaponDescription? weapon, ElementDescription? targetElement) =>
        Beats(weapon?.Element, targetElement);

    public static float ApplyElementalAttack(CharacterModel attacker, WeaponDescription weapon, CharacterModel target, float damage) =>
        ApplyElementalAttack(attacker, weapon.Element, target, damage);

    /// <summary>An attacker without an element of its own may have no effectiveness at all; its hit is then an ordinary one.</summary>
    public static float ApplyElementalAttack(
        CharacterModel attacker, ElementDescription? attackElement, CharacterModel target, float damage)
    {
        var factor = (float)(attacker.FormCombatStats?.ElementEffectiveness ?? attacker.Stats.ElementEffectiveness.Amount);
        return factor > 0 && Beats(attackElement, target.AvatarDescription.Element) ? damage * factor : damage;
    }

    private static bool Beats(ElementDescription? attack, ElementDescription? target) =>
        target != null && attack?.CheckEffectiveVs(target) == true;
}
