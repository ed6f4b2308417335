/*
 * Enables the offer at the catch itself, and again whenever a fight ends while the caught pet is
 * still owned.
 */
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Model.Shop;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Comes after a catch, once the fight is over.</summary>
[TypeKey<ContextOfferController>("catch_offer")]
public sealed class CatchContextOfferController(CatchContextOfferModel model, ContextOfferEnvironment environment)
    : ContextOfferController(model, environment, isEnabled: false)
{
    private readonly CatchContextOfferModel _model = model;

    public override void Init()
    {
        Listen(Player.Pets.Pets, nameof(PetsModel.PetAddedFromCatch), OnPetCaught);
        Listen(Player, nameof(Player.OnCombatStateChanged), (bool isFighting) => EnableOrRetryIf(!isFighting));
    }

    /// <summary>
    /// False until a pet is set, and false again once that pet has left the player's pets.
    /// </summary>
    protected override bool IsAvailableInContext() =>
        _model.PetModel is { } pet && Player.Pets.Pets.AllPets.Contains(pet) && base.IsAvailableInContext();

    private void OnPetCaught(PetModel pet)
    {
        if (IsEnabled || !_model.Check(pet))
            return;
        // Set before enabling, because listeners of the status event may ask for availability,
        // which needs the pet.
        _model.SetPet(pet);
        SetEnabled();
    }
}
