/*
 * Reports newly added pets to the model, which signals when its delay has elapsed; the pet's state
 * is then checked again before the offer is enabled.
 */
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Model.Shop;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Comes a while after a pet was bought or given.</summary>
[TypeKey<ContextOfferController>("pet_offer")]
public sealed class PetContextOfferController(PetContextOfferModel model, ContextOfferEnvironment environment)
    : ContextOfferController(model, environment, isEnabled: false)
{
    private readonly PetContextOfferModel _model = model;

    public override void Init()
    {
        // With another kind of generator this is null, and so are the three flags below, so no
        // source of pets is followed.
        var sources = _model.Description.Generator as PetOfferGeneratorDescription;
        Follow(sources?.FromShop, nameof(PetsModel.PetAddedFromShop));
        Follow(sources?.FromCompensation, nameof(PetsModel.PetAddedFromCompensation));
        Follow(sources?.FromTopUpOffer, nameof(PetsModel.PetAddedFromTopUpOffer));
        // The elapsed delay and the first empty screen after loading share one handler.
        Listen(_model, nameof(_model.OnTimeDelayElapsed), WhenNothingOnScreenOnLoad);
    }

    public override void WhenNothingOnScreenOnLoad() => EnableOrRetryIf(_model.RecheckPetState());

    private void Follow(bool? isWanted, string eventName)
    {
        // Null counts as not wanted.
        if (isWanted == true)
            Listen(Player.Pets.Pets, eventName, (PetModel pet) => _model.EmitTriggerForAddedPet(pet, useTsFromData: false));
    }
}
