using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>What bows and catch balls share: they are drawn, held and let fly. Times are seconds.</summary>
public abstract class ChargedWeaponAttackActionDescription(string id, RawNode node) : WeaponAttackActionDescription(id, node)
{
    /// <summary>In metres a second.</summary>
    public float ArrowSpeed { get; } = node.GetFloat("arrow_speed");

    /// <summary>Until it is fully drawn.</summary>
    public float BowStretchedTime { get; } = node.GetFloat("bow_stretched_time");

    public float MinChargeTime { get; } = node.GetFloat("min_charge_time");
    public double MissFireOverchargeTime { get; } = node.GetDouble("miss_overcharge_time");
    public bool ShootRepeat { get; } = node.GetBool("shoot_repeat");

    /// <summary>How far a shot without a target flies.</summary>
    public float MissShotDistance { get; } = node.GetFloat("miss_shot_distance");

    /// <summary>How far beyond the weapon's range a target may move before it is lost.</summary>
    public float RunawayRange { get; } = node.GetFloat("runaway_range");
}
