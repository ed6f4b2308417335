/*
 * Reads the numbers from which a creature's stats are worked out: a base, growth per level,
 * compound growth and percentages per rank. It only stores them; combining them with an actual
 * level and rank is left to the users of this class. The constructor normalises the compound
 * factors through ReadGrowth, so that 0 means no growth.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>The base stats of a creature type and how they grow with level and rank.</summary>
public sealed class AvatarStatsDescription
{
    public AvatarStatsDescription(RawNode node)
    {
        // The values are spread over the root node and three child nodes, and the same key can
        // mean different things: "health" is the starting health under "stats" but the gain per
        // level under "level_stats".
        var stats = node.TryGetNode("stats");
        var perLevel = node.TryGetNode("level_stats");
        var perRank = node.TryGetNode("rank_stats");

        // Maximum health, resistance and experience sit on the root node rather than under
        // "stats", so moving a key between them changes what is read.
        MaxHealth = node.GetInt("max_health");
        MaxHealthPerLevel = perLevel.GetInt("health");
        // The data gives a factor such as 1.05, while the property holds the share above 1.
        MaxHealthPowLevel = ReadGrowth(stats, "max_health_pow_level");
        InitialHealth = stats.GetInt("health");
        IsInitiallyDead = node.GetBool("is_dead");
        Resistance = node.GetInt("resistance");
        ResistancePerLevel = perLevel.GetInt("resistance");
        ResistancePowLevel = ReadGrowth(stats, "resistance_pow_level");
        WaterPressureResistance = stats.GetFloat("water_pressure_resistance");
        MoveSpeed = stats.GetFloat("move_speed");
        MoveSpeedPerLevel = perLevel.GetFloat("move_speed");
        Experience = node.GetInt("experience");
        MobRelationCost = node.GetInt("mob_relation_cost");
        MobRelationCostPerLevel = node.GetInt("mob_relation_cost_per_level");
        AttackSpeedModifier = stats.GetFloat("attack_speed_modifier");
        ViewRange = stats.GetFloat("view_range");
        ViewAngle = stats.GetFloat("view_angle");
        Strength = stats.GetInt("strength");
        StrengthPerLevel = perLevel.GetInt("strength");
        StrengthPowLevel = ReadGrowth(stats, "strength_pow_level");
        Dexerity = stats.GetInt("dexterity");
        Stamina = stats.GetInt("stamina");
        Wisdom = stats.GetInt("wisdom");
        SkillPoint = stats.GetDouble("skill_point");
        SkillPointPerLevel = perLevel.GetDouble("skill_point");
        SkillPointRecoverSpeed = stats.GetDouble("skill_point_recover_speed");
        SkillPointRecoverSpeedPerLevel = perLevel.GetDouble("skill_point_recover_speed");
        // Rank percentages are read as whole numbers although the properties are floats, so design
        // data can't rely on fractions of a percent here.
        HealthPercentPerRank = perRank.GetInt("health_percent");
        ResistancePercentPerRank = perRank.GetInt("resistance_percent");
        StrengthPercentPerRank = perRank.GetInt("strength_percent");
        CatchResistancePercentPerRank = perRank.GetInt("catch_resistance_percent");
    }

    public int MaxHealth { get; }
    public int MaxHealthPerLevel { get; }

    /// <summary>The share by which it compounds with each level: 0.05 for a factor of 1.05. So are the other two.</summary>
    public float MaxHealthPowLevel { get; }

    /// <summary>
    /// Read independently of MaxHealth and not compared with it here.
    /// </summary>
    public int InitialHealth { get; }
    public bool IsInitiallyDead { get; }
    public int Resistance { get; }
    public int ResistancePerLevel { get; }
    public float ResistancePowLevel { get; }
    public float WaterPressureResistance { get; }

    /// <summary>Metres a second.</summary>
    public float MoveSpeed { get; }

    public float MoveSpeedPerLevel { get; }

    /// <summary>For defeating it.</summary>
    public int Experience { get; }

    public int MobRelationCost { get; }
    public int MobRelationCostPerLevel { get; }
    public float AttackSpeedModifier { get; }
    public float ViewRange { get; }
    public float ViewAngle { get; }
    public int Strength { get; }
    public int StrengthPerLevel { get; }
    public float StrengthPowLevel { get; }
    /// <summary>
    /// The property is spelled differently from its key, "dexterity"; renaming one must not touch
    /// the other, or existing data is no longer read.
    /// </summary>
    public int Dexerity { get; }
    public int Stamina { get; }
    public int Wisdom { get; }
    public double SkillPoint { get; }
    public double SkillPointPerLevel { get; }
    public double SkillPointRecoverSpeed { get; }
    public double SkillPointRecoverSpeedPerLevel { get; }

    /// <summary>Percent of the base for each rank above the first. So are the other three.</summary>
    public float HealthPercentPerRank { get; }

    /// <summary>
    /// With 10 percent, a rank 3 creature gains 20 percent of its base, being two ranks above the
    /// first.
    /// </summary>
    public float ResistancePercentPerRank { get; }
    public float StrengthPercentPerRank { get; }
    public float CatchResistancePercentPerRank { get; }

    /// <summary>
    /// Turns a factor into the share added per level: 1.05 gives 0.05, 1 gives 0 and 0.9 gives
    /// -0.1, a decline. A factor of 0 counts as not set and gives 0; without that case it would
    /// become -1, which wipes the stat out. Negative factors stop at -1, so -0.5 gives -1 instead
    /// of -1.5 and the compounded factor can't fall below 0.
    /// </summary>
    private static float ReadGrowth(RawNode stats, string key) =>
        stats.GetFloat(key) is var factor and not 0 ? Math.Max(-1, factor - 1) : 0;
}
