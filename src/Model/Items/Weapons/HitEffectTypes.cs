namespace Murvel.Model.Items;

/// <summary>The effect on a target at the moment of a hit.</summary>
public enum DamageEffectType
{
    None = 0,
    Fire = 1,
    Lightning = 2,
}

/// <summary>The look that a hit gives its target's body for a while.</summary>
public enum MaterialEffectType
{
    None = 0,
    Cold = 1,
    Fire = 2,
    Stasis = 3,
    Spawn = 4,
    Despawn = 5,
    Poison = 6,
    Stun = 7,
}

/// <summary>The look of a shot.</summary>
public enum ShotEffectType
{
    Default = 0,
    Sparks = 1,
}

/// <summary>What flies from a target that is hit.</summary>
public enum BloodEffectType
{
    Default = 0,
    ColdFragility = 1,
}
