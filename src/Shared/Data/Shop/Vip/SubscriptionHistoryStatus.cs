/*
 * Statuses that SubscriptionHistoryStateData stores as plain integers, so the numbers must stay
 * fixed.
 */
namespace Murvel.Shared.Data;

public enum SubscriptionHistoryStatus
{
    None = 0,
    Bought = 1,
    Renewed = 2,
    Expired = 3,
    Canceled = 4,
    Upgraded = 5,
}
