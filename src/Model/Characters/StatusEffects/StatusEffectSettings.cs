using Murvel.Model.Company;
using Murvel.Model.Items;

namespace Murvel.Model.Characters;

/// <summary>The parameters of one application of a status effect. Each kind reads only those it needs. Times are seconds.</summary>
public sealed class StatusEffectSettings
{
    public required StatusEffectTypeDescription TypeDescription { get; set; }

    /// <summary>The character that the effect lies on. If it is left out, it is set when the effect is applied.</summary>
    public CharacterModel? Character { get; set; }

    /// <summary>Negative for an effect that lasts until it is removed.</summary>
    public double Duration { get; set; }

    public double Cooldown { get; set; }
    public double TickPeriod { get; set; }
    public float Modifier { get; set; }
    public float SecondaryModifier { get; set; }
    public float ThirdModifier { get; set; }
    public float FourthModifier { get; set; }

    /// <summary>The damage or healing of a periodic effect.</summary>
    public int Amount { get; set; }

    public CharacterModel? Attacker { get; set; }

    /// <summary>The weapon that caused the effect, or the one that it lends.</summary>
    public WeaponDescription? WeaponDescription { get; set; }

    public ElementDescription? ElementDescription { get; set; }
    public double SecondaryTickPeriod { get; set; }
    public int SecondaryAmount { get; set; }
    public bool IsSuccessCatching { get; set; }
    public bool ZeroChance { get; set; }
    public BuildingDefenceSlotDescription? BuildingDefenceSlotDescription { get; set; }
    public StatsBuildingGlobalDefenceBonusDescription? StatsBuildingGlobalDefenceBonusDescription { get; set; }
    public PerkDescription? Perk { get; set; }
    public bool MuteSound { get; set; }

    /// <summary>A copy without the cooldown and the perk.</summary>
    public StatusEffectSettings Clone()
    {
        var copy = (StatusEffectSettings)MemberwiseClone();
        copy.Cooldown = 0;
        copy.Perk = null;
        return copy;
    }
}
