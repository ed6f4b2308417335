/*
 * Chains the follow-up requests of a transaction round: wallets first, then VIP state, then
 * OnPostTransactionsUseStateSynced. SyncWallets and SyncVip skip their request when the matching
 * SyncStateRequired flag is unset, so a round without purchases goes straight to the event. Gifts
 * run beside this chain, after a VIP sync or when a free VIP is applied.
 */
using Murvel.Client.Core;
using Murvel.Client.Places;

namespace Murvel.Client.Shop;

/// <summary>After a purchase, gets the gold and the VIP time that came with it, and only then says that it is complete.</summary>
public sealed class TransactionSyncStateListener
{
    private readonly GameManager _manager;
    private readonly CompensationRequester _compensationRequester;

    public TransactionSyncStateListener(ServerLine line, TransactionManager transactions, VipsManager vips)
    {
        (_manager, _compensationRequester) = (line.Manager, new CompensationRequester(line, transactions));
        transactions.OnTransactionsUse += SyncWallets;
        vips.OnFreeVipApplied += RequestVipGifts;
        _compensationRequester.OnFailure += () => line.Log.Info("OnPostTransactionsUseStateSynced HandleCompensationFailed");
        _compensationRequester.OnSuccess += _ =>
        {
            line.Log.Info(" OnPostTransactionsUseStateSynced HandleCompensationSuccess");
            _manager.BattleController?.BattleDialogsPresenter.Add(new GiftsPresenter(_manager, server: true));
            // Passes no callback, so this refresh after gifts doesn't go through SyncVip or raise
            // the completion event again.
            _manager.ResetAndRequireGetWallets(null);
        };
    }

    public event Action? OnPostTransactionsUseStateSynced;

    /// <summary>Fetches what the shop has marked as changed on the server.</summary>
    public void SyncWallets()
    {
        var wallets = _manager.World!.ServerWallets;
        if (!wallets.SyncStateRequired)
        {
            SyncVip();
            return;
        }

        _manager.ResetAndRequireGetWallets(() =>
        {
            // Cleared only when the wallets request calls back, so that until then another round
            // still sees the sync as due.
            wallets.ResetSyncStateRequired();
            SyncVip();
        });
    }

    private void SyncVip()
    {
        var vips = _manager.Player!.Vips;
        if (!vips.SyncStateRequired)
        {
            OnPostTransactionsUseStateSynced?.Invoke();
            return;
        }

        _manager.ResetAndRequireSyncVip(() =>
        {
            vips.ResetSyncStateRequired();
            OnPostTransactionsUseStateSynced?.Invoke();
            // Comes after the event, so listeners hear that the purchase is complete without
            // waiting for the gifts.
            RequestVipGifts();
        });
    }

    private void RequestVipGifts() =>
        _compensationRequester.RequestResult(CompensationRequester.GetOwnGifts(_manager.ServerLine), null, null, null);
}
