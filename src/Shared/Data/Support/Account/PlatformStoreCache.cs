/*
 * Maps transaction ids to order ids for one store, in memory only.
 */
namespace Murvel.Shared.Data;

public sealed class PlatformStoreCache
{
    public Dictionary<string, string> TransactionToOrderId = [];
}
