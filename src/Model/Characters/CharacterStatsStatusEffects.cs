namespace Murvel.Model.Characters;

/// <summary>When the player last shared a twin perk with a pet, and how many seconds must pass before the next time.</summary>
public sealed class CharacterStatsStatusEffects
{
    public double TwinPerkStatusEffectCooldown { get; private set; }
    public double TwinPerkStatusEffectStartTs { get; private set; }

    public void SetTwinPerkStatusEffectCooldown(double seconds) => TwinPerkStatusEffectCooldown = seconds;
    public void SetTwinPerkStatusEffectStartTs(double ts) => TwinPerkStatusEffectStartTs = ts;
}
