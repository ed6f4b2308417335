/*
 * Marks a permanent food bonus notification as none, the default, or gathered.
 */
namespace Murvel.Shared.Data.Cooking;

public enum FoodPermanentBonusNotification
{
    None = 0,
    Gathered = 1,
}
