namespace Murvel.Model.Home;

/// <summary>Whether the pets' feeder takes more of a food.</summary>
public enum AddPetFoodReason
{
    CanAdd,
    NoHungerStat,
    FeederIsFull,
    NoItemsToFeed,
    NoRecipe,
    TooFar,
}
