/*
 * Gives the values that FoodPermanetntBonusData.Notification stores as plain integers, so
 * renumbering them changes the meaning of saved data.
 */
namespace Murvel.Shared.Data;

public enum FoodPermanentBonusNotification
{
    None = 0,
    Gathered = 1,
}
