/*
 * Holds the two long plays that run in a child process, each handing its reports to a callback.
 * KeepBusy does random errands in a saved folder and reports around each save, so that a reader
 * can tell what a save should contain. Wander makes trips and reports memory four times.
 */
using System.Diagnostics;
using Murvel.Playing.Visits;
using Murvel.Worlds;

namespace Murvel.Playing.Endurance;

/// <summary>What a <see cref="PlayProcess"/> does.</summary>
internal static class ReportedPlay
{
    /// <summary>
    /// Life 2, for example, starts 12 hours after the default start, so the clock doesn't run back
    /// between lives.
    /// </summary>
    private const double SecondsBetweenLives = 6 * 3600;

    /// <summary>A process whose test has died mustn't play for ever.</summary>
    private static readonly TimeSpan LongestLife = TimeSpan.FromMinutes(1);

    private static readonly string[] Routes =
    [
        "home_to_field", "field_to_forest", "field_to_arena", "forest_to_lake", "forest_to_foothill", "foothill_to_cave",
        "foothill_to_plateau", "plateau_to_spirit_hub", "foothill_to_canyon", "canyon_to_coastline", "coastline_to_isle", "isle_to_island",
    ];

    public static void KeepBusy(string folder, int life, Action<ProgressReport> tell)
    {
        var start = TestClock.DefaultStart + life * SecondsBetweenLives;
        using var play = new PlaySession(new() { Folder = folder, Packed = true, Draws = false, WaitsForSaves = false, Seed = life, StartTs = start });
        // A purchase left open by an earlier life has to be finished before the first report is
        // made.
        play.Until(() => !HasOpenPayment());
        tell(Report(Moment.Loaded) with { Gold = play.GoldOnServer });

        ProgressReport? saving = null;
        play.Stage.Log.Written += (_, text, _) =>
        {
            if (text.StartsWith("CryptoManager: Save revision", StringComparison.Ordinal))
                tell(saving = Report(Moment.Saving));
        };
        // Saved repeats the holdings noted when the save began, as play goes on during the
        // writing. If another save begins before that, its report replaces the waiting one.
        play.FrameEnded += () =>
        {
            if (saving is null || play.Game.CryptoManager.IsWriting)
                return;
            tell(saving with { Moment = Moment.Saved });
            saving = null;
        };

        var errands = new Busybody(play.Pass(1)).Errands;
        WindowVisit.CloseAll(play);
        play.Pass(0.5);
        // Real time, looked at only between errands, so the last one may run past the limit.
        for (var watch = Stopwatch.StartNew(); watch.Elapsed < LongestLife;)
            errands[Random.Shared.Next(errands.Length)]();

        bool HasOpenPayment() => play.World.ServerWallets.HasOpenPayment("shop_pack/" + Busybody.DonutPack);

        ProgressReport Report(Moment moment) => new(moment, play.Player.DemandingSave.CurrentRevision, Holdings.Of(play), HasOpenPayment());
    }

    public static void Wander(int hours, Action<MemoryReport> tell)
    {
        using var play = PlaySession.InMidGame(options: new() { Draws = false });
        var routes = hours > 0 ? Routes : Routes[..2];
        var wanderer = new Wanderer(play, routes, [.. WindowVisit.All(play).Where((_, index) => hours > 0 || index % 8 == 0)]);

        // Some windows wind the clock forward; only frames count.
        var seconds = 0.0;
        play.FrameEnded += () => seconds += PlaySession.FrameTime;
        // The target is cumulative: with 2 hours, the first quarter ends after 1800 seconds and
        // the second after 3600. With 0 hours, each quarter is one round of both routes; testing
        // after the trip lets the next round start.
        for (var quarter = 1; quarter <= 4; quarter++)
        {
            do
                wanderer.MakeTrip(stops: hours > 0 ? 8 : 1);
            while (hours > 0 ? seconds < quarter * hours * 900 : wanderer.Journeys % routes.Length != 0);

            play.Pass(2);
            var managed = GC.GetTotalMemory(forceFullCollection: true);
            tell(new(seconds / 60, managed, Environment.WorkingSet, wanderer.Journeys, wanderer.Windows, wanderer.Kills));
        }
    }
}
