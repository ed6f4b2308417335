/*
 * Says whether food can be added, or what prevents it.
 */
namespace Murvel.Client.Pets;

public enum AddPetFoodReason
{
    CanAdd,
    NoHungerStat,
    FeederIsFull,
    NoItemsToFeed,
    NoRecipe,
    TooFar,
}
