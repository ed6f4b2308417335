/*
 * Passes the missing tool's id and the building's id of a failed use to the model, and enables the
 * offer on a match, unless it is already enabled or unavailable here.
 */
using Murvel.Model.Shop;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Comes when the player lacks the tool for a structure.</summary>
[TypeKey<ContextOfferController>("use_structure")]
public sealed class UseBuildingContextOfferController(UseBuildingContextOfferModel model, ContextOfferEnvironment environment)
    : ContextOfferController(model, environment, isEnabled: false)
{
    private readonly UseBuildingContextOfferModel _model = model;

    public override void StructureUseFailed(string requiredToolId, string buildingId) => EnableIf(_model.Check(requiredToolId, buildingId));
}
