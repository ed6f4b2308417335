using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Pets;

/// <summary>The energy and cooldown of a pet's ability. The scene casts it. Being active is not saved.</summary>
public sealed class MurvelAbilityModel(PetData data, MurvelAbilityDescription description, World world)
{
    private bool _reverting;

    public MurvelAbilityDescription Description { get; } = description;
    public int Level => Math.Max(1, data.AbilityLevel);
    public double Energy => data.AbilityEnergy;
    public double MaxEnergy => Description.MaxEnergy;
    public double EnergyNormalized => MaxEnergy <= 0 ? 0 : Math.Min(1, Energy / MaxEnergy);
    public bool IsOnCooldown => world.TsNow.Now < data.AbilityCooldownEndTs;

    /// <summary>The share of the cooldown that is left.</summary>
    public double CooldownNormalized => Description.GetCooldown() is > 0 and var cooldown
        ? Math.Clamp((data.AbilityCooldownEndTs - world.TsNow.Now) / cooldown, 0, 1)
        : 0;

    /// <summary>Its energy is draining.</summary>
    public bool IsActive { get; private set; }

    /// <summary>Active, or on the way back from it.</summary>
    public bool IsBusy => IsActive || _reverting;

    public bool IsTransitioning { get; private set; }

    public bool IsReady() => Energy >= MaxEnergy && !IsOnCooldown && !IsBusy;

    public double GetDamageModifier() => Description.GetDamageModifier(Level);

    public double GetDamageResistance() => Description.GetDamageResistance(Level);

    public void AddEnergy(double amount)
    {
        if (amount > 0 && !IsBusy)
            data.AbilityEnergy = Math.Min(MaxEnergy, Energy + amount);
    }

    /// <summary>For abilities that spend their energy at once.</summary>
    public void Use()
    {
        if (Description.ChannelsEnergy)
            return;
        data.AbilityEnergy = 0;
        data.AbilityCooldownEndTs = world.TsNow.Now + Description.GetCooldown();
    }

    public void BeginActiveDrain() => IsActive = true;

    public void DrainEnergy(double amount)
    {
        if (amount > 0 && IsActive)
            data.AbilityEnergy = Math.Max(0, Energy - amount);
    }

    public void EndActive()
    {
        if (!IsActive)
            return;
        IsActive = false;
        _reverting = true;
        data.AbilityEnergy = 0;
    }

    public void SetTransitioning(bool value) => IsTransitioning = value;

    public void CompleteRevert() => _reverting = false;
}
