/*
 * Maps transactions to order ids; starts empty, not null.
 */
namespace Murvel.Shared.Data.Account;

public sealed class PlatformStoreCache
{
    public Dictionary<string, string> TransactionToOrderId = [];
}
