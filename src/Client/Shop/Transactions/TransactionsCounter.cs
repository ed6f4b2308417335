/*
 * Stores the purchase count in the device preferences and tells the shop model when that count
 * first leaves zero.
 */
using Murvel.Client.Core;

namespace Murvel.Client.Shop;

/// <summary>Keeps the number of purchases on the device, where it outlives a progress.</summary>
public sealed class TransactionsCounter(GameManager manager)
{
    private const string Key = "brk_transactions_count";

    public int GetTransactionsCountAtDeviceAccountLevel() => manager.Stage.Preferences.GetInt(Key);

    public bool IsPlayerPayer() => GetTransactionsCountAtDeviceAccountLevel() > 0 || manager.Settings.Development.TestPayer;

    public void StoreTransactionsCountAtDeviceAccountLevel(int count)
    {
        var stored = GetTransactionsCountAtDeviceAccountLevel();
        if (count == stored)
            return;

        manager.Stage.Preferences.Set(Key, count);
        manager.Stage.Preferences.Save();
        // Uses the value read before the write: going from 0 to 2 makes the player a payer, going
        // from 2 to 3 does not.
        if (stored == 0)
            manager.Player?.ShopV2Model.ProcessPlayerBecomePayer();
    }
}
