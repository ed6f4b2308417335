/*
 * Gathers the stat models of a character and passes design values, level and rank on to them. The
 * constructor wraps the saved data and registers the stats that have an id in two dictionaries,
 * which serve lookup by id and the diagnostic line. SetupMobOrPetConfig and SetupMobConfig then
 * supply base values and growth rates from the avatar, and SetLevel and SetRank supply the numbers
 * those rates are applied to. SetupMobConfig should come before SetLevel, because it may create
 * the drop power that SetLevel has to reach.
 */
using System.Text;
using Murvel.Model.Pets;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Characters;

/// <summary>All numeric attributes of one character. Few are saved; the rest are rebuilt from the design and their sources.</summary>
public sealed class StatsModel
{
    /// <summary>
    /// Kept after construction because SetupMobConfig may still have to attach a drop power record
    /// to it.
    /// </summary>
    private readonly StatsData _data;

    // A world holds thousands of characters, so these are never grown.
    private readonly OrderedDictionary<string, HardPointStatModel> _hardpointStats = new(4);
    /// <summary>
    /// The constructor registers 26 dynamic stats, so a stat added there needs this number raised
    /// too, or the dictionary has to grow for each character.
    /// </summary>
    private readonly OrderedDictionary<string, DynamicStatModel> _dynamicStats = new(26);

    /// <summary>
    /// The models for saved stats receive parts of the data, while those made by property
    /// initialisers, such as MoveSpeed and SkillPoint, take nothing from it.
    /// </summary>
    public StatsModel(StatsData data)
    {
        _data = data;
        Health = new HealthStatModel(data.Health);
        Strength = Add(new HardPointStatModel("strength", data.Strength.HardPoints));
        // The saved strength is a record of which the hard points are one part, so the model is
        // given the whole record as well.
        Strength.SetStrengthData(data.Strength);
        Stamina = Add(new HardPointStatModel("stamina", data.Stamina));
        Dexterity = Add(new HardPointStatModel("dexterity", data.Dexterity));
        Wisdom = Add(new HardPointStatModel("wisdom", data.Wisdom));
        Mosquito = new LimitedStatModel(data.Mosquito);
        PetHunger = new PetHungerStatModel(data.PetHunger);
        // No model is made without a saved record. SetupMobConfig can still create both later.
        DropPower = data.DropPower == null ? null : new DropPowerStatModel(data.DropPower);

        // The id is the key for GetDynamicStat and the label in GetStatsStr. It must be unique
        // among the dynamic stats, since a repeated one makes Add throw and the character cannot
        // be built.
        GatheringSpeedModifier = Add(new DynamicStatModel("gathering_speed_modifier", 1));
        WarmModifier = Add(new DynamicStatModel("warm_modifier"));
        CoolModifier = Add(new DynamicStatModel("cool_modifier"));
        Armor = Add(new DynamicStatModel("armor"));
        Resistance = Add(new DynamicStatModel("resistance"));
        SecondQuickCellEnabled = Add(new DynamicStatModel("second_quick_cell_enabled"));
        FirearmResistance = Add(new DynamicStatModel("firearm_resistance"));
        SteelarmResistance = Add(new DynamicStatModel("steelarm_resistance"));
        AnimalResistance = Add(new DynamicStatModel("animal_resistance"));
        WaterPressureResistance = Add(new DynamicStatModel("water_pressure_resistance"));
        DefModifier = Add(new DynamicStatModel("def_modifier"));
        DmgModifier = Add(new DynamicStatModel("dmg_modifier"));
        ChanceOfMiss = Add(new DynamicStatModel("chance_of_miss"));
        ViewRange = Add(new DynamicStatModel("view_range"));
        ViewRangeModifier = Add(new DynamicStatModel("view_range_modifier"));
        ViewRangeNightModifier = Add(new DynamicStatModel("view_range_night_modifier"));
        AttackRangeModifier = Add(new DynamicStatModel("attack_range_modifier"));
        AttackRangeNightModifier = Add(new DynamicStatModel("attack_range_night_modifier"));
        DefenceRangeNightModifier = Add(new DynamicStatModel("defence_range_night_modifier"));
        ViewAngle = Add(new DynamicStatModel("view_angle"));
        ReducedDetectionRadius = Add(new DynamicStatModel("reduced_detection_radius"));
        MosquitoReduction = Add(new DynamicStatModel("mosquito_reduction", 1));
        PenetratingDamage = Add(new DynamicStatModel("penetrating_damage"));
        DeathPenaltyReduction = Add(new DynamicStatModel("death_penalty_reduction"));
        PetBonusDamage = Add(new DynamicStatModel("pet_bonus_damage"));
        ExperienceModifier = Add(new DynamicStatModel("experience_modifier"));
    }

    public HealthStatModel Health { get; }
    public HardPointStatModel Strength { get; }
    public HardPointStatModel Stamina { get; }
    public HardPointStatModel Dexterity { get; }
    public HardPointStatModel Wisdom { get; }
    /// <summary>
    /// This stat has no entry in the dictionaries, so it can be reached by property but not by id,
    /// and it is missing from the diagnostic line.
    /// </summary>
    public MoveSpeedStatModel MoveSpeed { get; } = new();
    public AttackSpeedModifierStatModel AttackSpeedModifier { get; } = new();
    public DynamicStatModel GatheringSpeedModifier { get; }
    public DynamicStatModel WarmModifier { get; }
    public DynamicStatModel CoolModifier { get; }
    public DynamicStatModel Armor { get; }
    public DynamicStatModel DefModifier { get; }
    public DynamicStatModel DmgModifier { get; }
    public DynamicStatModel Resistance { get; }
    public DynamicStatModel SecondQuickCellEnabled { get; }
    public DynamicStatModel FirearmResistance { get; }
    public DynamicStatModel SteelarmResistance { get; }
    public DynamicStatModel AnimalResistance { get; }
    public DynamicStatModel WaterPressureResistance { get; }
    public DynamicStatModel ChanceOfMiss { get; }
    public DynamicStatModel ViewRange { get; }
    public DynamicStatModel ViewRangeModifier { get; }
    public DynamicStatModel ViewRangeNightModifier { get; }
    public DynamicStatModel AttackRangeModifier { get; }
    public DynamicStatModel AttackRangeNightModifier { get; }
    public DynamicStatModel DefenceRangeNightModifier { get; }
    public DynamicStatModel ViewAngle { get; }
    public DynamicStatModel ReducedDetectionRadius { get; }
    public DynamicStatModel PenetratingDamage { get; }
    public DynamicStatModel DeathPenaltyReduction { get; }
    public DynamicStatModel PetBonusDamage { get; }
    public LimitedStatModel Mosquito { get; }
    public DynamicStatModel MosquitoReduction { get; }
    public SkillPointStatModel SkillPoint { get; } = new();
    public PetHungerStatModel PetHunger { get; }
    public DynamicStatModel ExperienceModifier { get; }
    public CatchPowerStatModel CatchPower { get; } = new(0);
    public CatchResistanceStatModel CatchResistance { get; } = new();

    /// <summary>Null for a character that drops nothing at random.</summary>
    public DropPowerStatModel? DropPower { get; private set; }

    public WorkSpeedModifierStatModel WorkSpeedModifier { get; } = new();
    public DamageAbsorbStatModel DamageAbsorb { get; } = new();
    public DamageStatModel Damage { get; } = new();
    public VulnerabilityStatModel Vulnerability { get; } = new();
    public CriticalChanceStatModel CriticalChance { get; } = new();
    public CriticalDamageStatModel CriticalDamage { get; } = new();
    public EvasionStatModel Evasion { get; } = new();
    public DamageReflectionStatModel DamageReflection { get; } = new();
    public ElementEffectivenessStatModel ElementEffectiveness { get; } = new();
    public ElementResistanceStatModel ElementResistance { get; } = new();
    public LocationTierDamageAbsorbStatModel LocationTierDamageAbsorb { get; } = new();

    /// <summary>
    /// An unknown id gives null, and so does the id of a hard-point stat, because the two kinds are
    /// kept apart.
    /// </summary>
    public DynamicStatModel? GetDynamicStat(string id) => _dynamicStats.GetValueOrDefault(id);
    public HardPointStatModel? GetHardPointStat(string id) => _hardpointStats.GetValueOrDefault(id);

    /// <summary>Takes the design values of the creature type.</summary>
    public void SetupMobOrPetConfig(AvatarDescription avatar)
    {
        var design = avatar.Stats;
        // These two do not come from the design: each creature starts at 1, whatever its type.
        DmgModifier.SetDefaultAmount(1);
        DefModifier.SetDefaultAmount(1);

        // Only the base and the rates of growth are set here. The level and the rank they work on
        // arrive through SetLevel and SetRank.
        Resistance.SetDefaultAmount(design.Resistance);
        Resistance.SetPerLevel(design.ResistancePerLevel);
        Resistance.SetPowLevel(design.ResistancePowLevel);
        Resistance.SetBonusPerRank((float)design.ResistancePercentPerRank);
        WaterPressureResistance.SetDefaultAmount(design.WaterPressureResistance);

        Health.SetMaximumDefault(design.MaxHealth);
        Health.SetMaxHealthPerLevel(design.MaxHealthPerLevel);
        Health.SetMaxHealthPowLevel(design.MaxHealthPowLevel);
        Health.SetBonusPerRank((float)design.HealthPercentPerRank);

        ViewRange.SetDefaultAmount(design.ViewRange);
        ViewAngle.SetDefaultAmount(design.ViewAngle);
        // The growth of speed per level is not set here but passed along with the level in
        // SetLevel.
        MoveSpeed.SetDefaultAmount(design.MoveSpeed);
        AttackSpeedModifier.SetDefaultAmount(design.AttackSpeedModifier);

        Strength.SetDefaultAmount(design.Strength);
        Strength.SetPerLevel(design.StrengthPerLevel);
        Strength.SetPowLevel(design.StrengthPowLevel);
        Strength.SetBonusPerRank((float)design.StrengthPercentPerRank);
        // These three get a base value only. SetLevel and SetRank do not touch them, so neither
        // changes them.
        Stamina.SetDefaultAmount(design.Stamina);
        Dexterity.SetDefaultAmount(design.Dexerity);
        Wisdom.SetDefaultAmount(design.Wisdom);

        // Sets the maximum and the recovery, not the charge itself, which stays at 0 until combat
        // or SetAmount raises it.
        SkillPoint.SetupDefaults(design.SkillPoint, design.SkillPointRecoverSpeed);
        // The base value belongs to the avatar itself, while the bonus per rank comes from its
        // stats.
        CatchResistance.SetDefaultAmount(avatar.CatchResistance);
        CatchResistance.SetBonusPerRank((float)design.CatchResistancePercentPerRank);
        // A creature without an element keeps the effectiveness it had.
        if (avatar.Element != null)
            ElementEffectiveness.SetElementEffectiveness(avatar.Element.EffectiveAttackMod);
    }

    /// <summary>Prepares the drop power of a character that is not a pet.</summary>
    public void SetupMobConfig(AvatarDescription avatar)
    {
        // Matches both an avatar without a drop and a drop without a stack collection. DropPower
        // then stays as the constructor left it, which is null unless a record was saved.
        if (avatar.Drop is not { StackCollection: not null } drop)
            return;

        // Reuses what exists at both levels. A model made from saved data is kept; otherwise a new
        // record is stored in the saved data and the model is built around that same record.
        // Calling this twice therefore does not replace the model.
        DropPower ??= new DropPowerStatModel(_data.DropPower ??= new DropPowerStatData());
        DropPower.SetupDefaults(drop.DropPower, drop.DropPowerPerLevel);
    }

    public void SetLevel(AvatarDescription avatar, int level)
    {
        var design = avatar.Stats;
        Strength.SetLevel(level);
        // Designs without growth in speed skip the call, so MoveSpeed keeps its level of 0 and the
        // base speed alone counts.
        if (design.MoveSpeedPerLevel > 0)
            MoveSpeed.SetLevel(level, design.MoveSpeedPerLevel);
        Resistance.SetLevel(level);
        SkillPoint.SetLevel(level, design.SkillPointPerLevel, design.SkillPointRecoverSpeedPerLevel);
        Health.SetLevel(level);
        // Null for characters without drop power. One created after this call has not been told
        // the level, so SetLevel must be called again.
        DropPower?.SetLevel(level);
    }

    public void SetPartialSumLevel(int level) => Health.SetPartialSumLevel(level);

    /// <summary>
    /// Reaches the same four stats that SetupMobOrPetConfig gives a bonus per rank. A further stat
    /// with such a bonus has to be added in both places.
    /// </summary>
    public void SetRank(int rank)
    {
        Strength.SetRank(rank);
        Resistance.SetRank(rank);
        Health.SetRank(rank);
        CatchResistance.SetRank(rank);
    }

    /// <summary>Appends every stat that has an id to a diagnostic line.</summary>
    public string GetStatsStr(StringBuilder builder)
    {
        // Hard-point stats come first, then the dynamic ones, each group in the order of
        // registration.
        foreach (var (id, stat) in _hardpointStats)
            Begin(id).AppendLookup(stat.Amount);
        foreach (var (id, stat) in _dynamicStats)
            Begin(id).AppendLookup(stat.Amount, 2);
        // Returns the full content of the builder, including any text the caller had put in
        // before.
        return builder.ToString();

        // Puts the separator before an entry and not after it, so the line has no trailing comma.
        // An empty builder starts with "strength "; one that holds "id 7" goes on as "id 7,
        // strength ".
        StringBuilder Begin(string id) => builder.Append(builder.Length > 0 ? ", " : "").Append(id).Append(' ');
    }

    /// <summary>
    /// Hands the stat back so that the constructor can register it and assign the property in one
    /// expression. A second stat with the same id throws.
    /// </summary>
    public HardPointStatModel Add(HardPointStatModel stat)
    {
        _hardpointStats.Add(stat.Id, stat);
        return stat;
    }

    public DynamicStatModel Add(DynamicStatModel stat)
    {
        _dynamicStats.Add(stat.Id, stat);
        return stat;
    }
}
