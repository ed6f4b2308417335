namespace Murvel.Model.Home;

/// <summary>Whether an item can be fed to a shed's livestock.</summary>
public enum AddShedFoodReason
{
    CanAdd,
    NoHungerStat,
    FeederIsFull,
    NoItemsToFeed,
    NoRecipe,
    TooFar,
}
