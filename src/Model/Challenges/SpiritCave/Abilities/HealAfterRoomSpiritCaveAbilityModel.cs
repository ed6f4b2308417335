using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Challenges;

/// <summary>The share of health that the scene restores after a room.</summary>
[TypeKey<SpiritCaveAbilityModel>("heal_after_room")]
public sealed class HealAfterRoomSpiritCaveAbilityModel(SpiritCaveAbilityData data, HealAfterRoomSpiritCaveAbilityDescription description)
    : SpiritCaveAbilityModel<HealAfterRoomSpiritCaveAbilityDescription>(data, description)
{
    public float GetHealAmount() => Description.GetHealAmount(Level);
}
