using Murvel.Model.Interface;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Challenges;

/// <summary>While it is learned, the scene shows the player in the other shape.</summary>
[TypeKey<SpiritCaveAbilityModel>("shape_shift")]
public sealed class ShapeShiftSpiritCaveAbilityModel(SpiritCaveAbilityData data, ShapeShiftSpiritCaveAbilityDescription description)
    : SpiritCaveAbilityModel<ShapeShiftSpiritCaveAbilityDescription>(data, description)
{
    public FxView? TryGetShotAdditionalEffect() => IsLearned ? Description.AttackEffect : null;
}
