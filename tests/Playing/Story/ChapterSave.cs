using Murvel.Worlds.Story;

namespace Murvel.Playing.Story;

/// <summary>Turns what the model's player has reached into a data folder, from which <c>./play --data</c> goes on.</summary>
public static class ChapterSave
{
    /// <summary>The real game loads the progress and saves it, and its server books the player's gold entry by entry.</summary>
    /// <exception cref="PlayException">The server refuses an entry, or comes to another sum.</exception>
    public static void Write(ModelStoryPlayer player, string folder)
    {
        if (Directory.Exists(folder) && Directory.EnumerateFileSystemEntries(folder).Any())
            throw new IOException($"{folder} isn't empty, and may hold somebody's progress.");

        player.ClaimAll();
        player.Refresh();
        using var play = new PlaySession(new PlayOptions { From = player.Test, Folder = folder, Tutorial = true, Draws = false });
        play.World.BattlepassSystem.PinnedTask.PinStory();
        var expected = 0;
        foreach (var entry in player.Ledger)
        {
            Book(play, entry);
            expected += entry.Gold;
            if (play.GoldOnServer != expected)
                throw new PlayException($"After {entry} the server has {play.GoldOnServer} gold, not {expected}.");
        }
    }

    private static void Book(PlaySession play, GoldEntry entry)
    {
        var (wallets, isAnswered) = (play.Game.GoldShopManager.ServerWallets, false);
        Action answered = () => isAnswered = true;
        if (entry is GoldEntry.Claim claim)
            wallets.RequestGetBattlepassLevelReward(claim.Rewards, answered, answered);
        else if (entry is GoldEntry.Payment payment)
        {
            wallets.RequestWalletWithdrawal(
                new(payment.EntityType, payment.TransactionId, payment.EntityType, payment.Request, null), answered, answered);
        }
        play.UntilDone(() => isAnswered);
    }
}
