/*
 * Says that food can be added, or what prevents it.
 */
namespace Murvel.Client.Ui.PetCare;

public enum AddPetFoodReason
{
    CanAdd,
    NoHungerStat,
    FeederIsFull,
    NoItemsToFeed,
    NoRecipe,
    TooFar,
}
