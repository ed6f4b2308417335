using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>A power of a kind of pet, which the player sets off once its energy is full.</summary>
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
public abstract class MurvelAbilityDescription(string id, RawNode node, References references) : TypedDescription(id, node)
{
    public const string TypeHeal = "heal";
    public const string TypeChargeAttack = "charge_attack";
    public const string TypeTransform = "transform";

    public string Name { get; } = node.GetTerm("name");
    public string Icon { get; } = node.GetAddress("icon");
    public double MaxEnergy { get; } = node.GetDouble("max_energy", 100);
    public double DurationSeconds { get; } = node.GetDouble("duration_seconds");
    public double Cooldown { get; } = node.GetDouble("cooldown");
    public string? SummonFxPrefab { get; } = references.FxViews.GetOptional(node, "summon_fx")?.Prefab;

    /// <summary>It spends its energy over time instead of at once.</summary>
    public virtual bool ChannelsEnergy => false;

    public static double ScaleByLevel(double baseValue, double perLevel, int level) => baseValue + perLevel * (level - 1);

    public virtual double GetDamageModifier(int level) => 1;

    public virtual double GetDamageResistance(int level) => 0;

    public double GetCooldown() => Cooldown > 0 ? Cooldown : DurationSeconds;
}
