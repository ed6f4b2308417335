namespace Murvel.Model.Shop;

/// <summary>
/// Receipts for what the server has handed over: purchases, gifts, the rewards of ladders. A receipt is saved together with the
/// goods, and the server offers them again until it has a save with the receipt. So a crash neither loses nor doubles them.
/// </summary>
public sealed class DeliveriesModel(List<string> receipts)
{
    /// <summary>The server has long seen older ones.</summary>
    private const int MostReceipts = 200;

    public bool Contains(string deliveryId) => receipts.Contains(deliveryId);

    /// <summary>False if it was received before. Else the caller applies it before the frame ends.</summary>
    public bool TryAdd(string deliveryId)
    {
        if (Contains(deliveryId))
            return false;

        receipts.Add(deliveryId);
        receipts.RemoveRange(0, Math.Max(0, receipts.Count - MostReceipts));
        return true;
    }
}
