using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Challenges;

/// <summary>While it is learned, the scene lays traps.</summary>
[TypeKey<SpiritCaveAbilityModel>("hunter_traps")]
public sealed class HunterTrapsSpiritCaveAbilityModel(SpiritCaveAbilityData data, HunterTrapsSpiritCaveAbilityDescription description)
    : SpiritCaveAbilityModel<HunterTrapsSpiritCaveAbilityDescription>(data, description);
