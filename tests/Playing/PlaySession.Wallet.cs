using Murvel.Model.Core;

namespace Murvel.Playing;

public sealed partial class PlaySession
{
    /// <summary>What the server's ledger says; the game may not know it yet.</summary>
    public int GoldOnServer => Task.Run(() => Server.Economy.RunAsync(Game.PlayerUid, static account => account.Wallet.Gold)).Result;

    public PlaySession GiveDonuts(int amount)
    {
        for (var i = 0; i < amount; i++)
            Player.ApplyTransactionReceipt(References.CoinDefinitions["earn_coin_soft_1"]);
        return this;
    }

    /// <summary>Books it on the server, and lets the game learn of it.</summary>
    public PlaySession GiveGold(int amount)
    {
        var (uid, wallets) = (Game.PlayerUid, Game.GoldShopManager.ServerWallets);
        Task.Run(() => Server.Economy.RunAsync(uid, account => account.Wallet.Book("test", $"{Guid.NewGuid()}", amount))).Wait();
        var isKnown = false;
        wallets.RequestWalletsState(() => isKnown = true);
        return Until(() => isKnown);
    }

    /// <summary>The server keeps its offer for a new workbench, which comes when no window is open and would cover the next one.</summary>
    public PlaySession WithoutPersonalOffer()
    {
        var (uid, never) = (Game.PlayerUid, _clock.Now + (100 * 365 * 24 * 60 * 60d));
        Task.Run(() => Server.Economy.RunAsync(uid, account =>
        {
            account.Wallet.StartTimer("offers", "workbench_upgrade", never);
            return true;
        })).Wait();
        return this;
    }
}
