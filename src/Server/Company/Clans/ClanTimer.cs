namespace Murvel.Server.Company;

/// <summary>
/// Lets the gold of the mines arrive, raids end and the chat tell of them before the eyes of those who are connected. For all others
/// it is reckoned when they come.
/// </summary>
public sealed class ClanTimer(ClanStore clans, GameServerOptions options)
{
    private static readonly TimeSpan Period = TimeSpan.FromMinutes(1);

    /// <summary>Ends without an error when the server stops.</summary>
    public async Task RunAsync(CancellationToken stopping)
    {
        using var timer = new PeriodicTimer(Period, options.Time);
        while (!stopping.IsCancellationRequested)
        {
            try
            {
                await timer.WaitForNextTickAsync(stopping);
            }
            catch (OperationCanceledException)
            {
                return;
            }

            await WorkAsync();
        }
    }

    /// <summary>What fails for one clan doesn't hold up the others.</summary>
    private async Task WorkAsync()
    {
        var clanIds = new HashSet<string>();
        foreach (var visitor in clans.Connections.Visitors)
        {
            try
            {
                await clans.RunAsync(visitor.Account.Uid, work => Work(work, clanIds));
            }
            catch (Exception e)
            {
                options.Log($"clans: the timer failed, {e.GetType().Name}\n{e.StackTrace}");
            }
        }
    }

    private static bool Work(ClanWork work, HashSet<string> doneIds)
    {
        if (work.Self is not { } self || !doneIds.Add(self.ClanId))
            return false;

        var clan = work.FindClan(self.ClanId)!;
        ClanGrounds.Find(work, clan)?.Store();
        ClanRaids.Open(work, clan);
        new RaidNews(work).TellOverdue();
        return true;
    }
}
