/*
 * Tests a caught pet against the description's filters and holds the pet that the offer is about.
 */
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Shop;

/// <summary>Comes after a catch.</summary>
[TypeKey<ContextOfferModel>("catch_offer")]
public sealed class CatchContextOfferModel(
    CatchContextOfferDescription description, Dictionary<string, ContextOfferData> records, World world)
    : ContextOfferModel(description, records, world)
{
    public PetModel? PetModel { get; private set; }

    public void SetPet(PetModel? pet) => PetModel = pet;

    /// <summary>
    /// Judges only its argument and doesn't store it; SetPet must be called as well before a
    /// generator reads PetModel.
    /// </summary>
    public bool Check(PetModel? pet) =>
        pet is not null
        && (description.Shiny is null || description.Shiny == pet.CharacterModel.Customization.Shiny)
        && pet.GetRatingScore() <= description.MaxPetRatingScore;
}
