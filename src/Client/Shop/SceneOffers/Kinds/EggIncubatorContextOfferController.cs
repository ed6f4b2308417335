/*
 * Passes the egg that the incubator's event reports to the model's check, which runs even if the
 * offer is already enabled; EnableIf then tests that state and the context before it enables
 * anything.
 */
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Model.Shop;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Comes when a pet is taken from the incubator.</summary>
[TypeKey<ContextOfferController>("egg_incubator")]
public sealed class EggIncubatorContextOfferController(EggIncubatorContextOfferModel model, ContextOfferEnvironment environment)
    : ContextOfferController(model, environment, isEnabled: false)
{
    private readonly EggIncubatorContextOfferModel _model = model;

    public override void Init() => Listen(
        Player.Pets.PetIncubator,
        nameof(PetIncubatorModel.OnPetAddedFromIncubatorDialog),
        (PetEggDescription egg) => EnableIf(_model.Check(egg)));
}
