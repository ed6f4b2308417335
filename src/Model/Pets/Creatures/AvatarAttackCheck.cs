using Murvel.Model.Core;

namespace Murvel.Model.Pets;

/// <summary>Without a speed, a blow is never struck: the creature would stand in the middle of a fight with its arm raised.</summary>
public sealed class AvatarAttackCheck : IDesignCheck
{
    public void Check(References references, DesignReport report)
    {
        foreach (var avatar in references.Avatars.Values.Where(avatar =>
            avatar.Stats.AttackSpeedModifier <= 0 && avatar.FastAttacks.Attacks.Concat(avatar.ChargeAttacks.Attacks).Any()))
            report.Error(avatar, "attacks, and has no 'attack_speed_modifier'");
    }
}
