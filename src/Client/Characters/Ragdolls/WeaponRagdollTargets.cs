using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>Where a kind of weapon hits a body, and from which side each of its blows comes.</summary>
[Authored]
public sealed class WeaponRagdollTargets
{
    public CharacterRagdollPart[] RagdollParts { get; set; } = [];

    /// <summary>By the index of the attack's clip.</summary>
    public List<WeaponRagdollAnimation> Animations { get; set; } = [];
}

[Authored]
public sealed class WeaponRagdollAnimation
{
    public WeaponContainer.WeaponAttackAnimation AttackAnimation { get; set; }

    public bool RightSide { get; set; }
}
