/*
 * Notes in the model that a building was broken, and enables the offer at the next failed
 * structure use or on leaving.
 */
using Murvel.Model.Home;
using Murvel.Model.Shop;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Comes when a player who has broken a building runs out of tools, or leaves.</summary>
[TypeKey<ContextOfferController>("enemy_base")]
public sealed class EnemyBaseContextOfferController(EnemyBaseContextOfferModel model, ContextOfferEnvironment environment)
    : ContextOfferController(model, environment, isEnabled: false)
{
    private readonly EnemyBaseContextOfferModel _model = model;

    public override void BuildingDestroyed(BuildingModel building)
    {
        // Noted only while the offer could still be enabled.
        if (building.IsBroken && CanBeEnabled)
            _model.SetHasBuildingBroken(true);
    }

    public override void StructureUseFailed(string requiredToolId, string buildingId) => EnableIf(_model.HasBuildingBroken);

    public override void LocationLeave()
    {
        EnableIf(_model.HasBuildingBroken);
        // Cleared after its last use, so the note doesn't outlive the visit.
        _model.SetHasBuildingBroken(false);
    }
}
