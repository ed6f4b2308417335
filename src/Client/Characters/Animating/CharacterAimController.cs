using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using WeaponAttackAnimation = Murvel.Client.Characters.WeaponContainer.WeaponAttackAnimation;

namespace Murvel.Client.Characters;

/// <summary>
/// Knows which bones could turn a body's chest towards its target with each kind of weapon. Bodies keep to their clips, so what it is
/// told has no effect.
/// </summary>
public sealed class CharacterAimController : ControllerBase
{
    public List<CharacterAimType> AimTypes { get; set; } = [];

    public bool IsAiming => false;

    /// <param name="handTr">Of the hand that holds the weapon.</param>
    /// <param name="attackAnimation">How the weapon is used.</param>
    public void SetAimSource(Transform? handTr, WeaponAttackAnimation attackAnimation)
    {
    }

    public void SetTargetTransform(Transform? targetTransform)
    {
    }

    public void Aim()
    {
    }
}

/// <summary>The bones that aim with one kind of weapon.</summary>
[Authored]
public sealed class CharacterAimType
{
    public WeaponAttackAnimation AttackAnimation { get; set; }

    [Authored]
    public CharacterAimBones AimBones { get; set; } = null!;
}
