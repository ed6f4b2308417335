using Murvel.Model.Items;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>What flies off a kind of body when it is hit. These lie in <c>content/settings/characters</c>.</summary>
[Authored]
public sealed class AttackAnimationEffectContainer
{
    public List<AttackHitEffects> Effects { get; set; } = [];

    /// <summary>The entry for an overriding blood type, else that for the kind of weapon, else the one for any weapon.</summary>
    public AttackHitEffects? Find(WeaponContainer.WeaponAttackAnimation weapon, BloodEffectType bloodType)
    {
        AttackHitEffects? found = null;
        foreach (var effects in Effects)
        {
            if (bloodType != default && effects.BloodType == bloodType)
                return effects;

            if (effects.BloodType == default && (effects.Weapons.Length == 0 ? found is null : Array.IndexOf(effects.Weapons, weapon) >= 0))
                found = effects;
        }

        return found;
    }
}

[Authored]
public sealed class AttackHitEffects
{
    /// <summary>Empty for any.</summary>
    public WeaponContainer.WeaponAttackAnimation[] Weapons { get; set; } = [];

    public BloodEffectType BloodType { get; set; }

    public string? BodyFx { get; set; }

    public float BodyScale { get; set; } = 1;

    public string? FloorFx { get; set; }

    public float FloorScale { get; set; } = 1;
}
