using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Shop;

/// <summary>Comes after the player has broken a building in a siege.</summary>
[TypeKey<ContextOfferModel>("enemy_base")]
public sealed class EnemyBaseContextOfferModel(
    ContextOfferDescription description, Dictionary<string, ContextOfferData> records, World world)
    : ContextOfferModel(description, records, world)
{
    public bool HasBuildingBroken { get; private set; }

    public void SetHasBuildingBroken(bool isBroken) => HasBuildingBroken = isBroken;
}
