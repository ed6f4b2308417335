/*
 * Follows the home builder's upgrade event from Init on, and enables the offer when the model
 * accepts the id of the upgraded building.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Shop;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Comes when a building at home is upgraded.</summary>
[TypeKey<ContextOfferController>("building_upgrade_offer")]
public sealed class BuildingUpgradeContextOfferController(BuildingUpgradeContextOfferModel model, ContextOfferEnvironment environment)
    : ContextOfferController(model, environment, isEnabled: false)
{
    private readonly BuildingUpgradeContextOfferModel _model = model;

    /// <summary>
    /// Only the second building of the event is checked; the first is ignored.
    /// </summary>
    public override void Init() => Listen(
        World.GlobalMap.HomeBuilder,
        nameof(IBuilderModel.OnBuildingUpgrade),
        (BuildingModel _, BuildingModel upgraded) => EnableIf(_model.Check(upgraded.Description.Id)));
}
