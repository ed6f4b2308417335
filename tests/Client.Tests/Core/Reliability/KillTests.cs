using Murvel.Playing.Endurance;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Core;

/// <summary>The game and its server are killed in the middle of play. MURVEL_KILLS=100 does it as often.</summary>
public sealed class KillTests
{
    /// <summary>One player has materials and room for about so many lives.</summary>
    private const int KillsPerPlayer = 10;

    /// <summary>Seconds of real time, in which a dozen errands are done.</summary>
    private const double LongestLife = 5;

    private static readonly int Kills = int.TryParse(Environment.GetEnvironmentVariable("MURVEL_KILLS"), out var kills) ? kills : 3;

    [Fact]
    public void TheSamePlayerComesBackWithTheLastSaveAndNothingIsDoubled() => Parallel.ForEach(
        Enumerable.Range(0, Kills).Chunk(KillsPerPlayer), new() { MaxDegreeOfParallelism = 2 }, kills => KillAgainAndAgain(kills.Length));

    private static void KillAgainAndAgain(int kills)
    {
        var folder = Directory.CreateTempSubdirectory("murvel-kills").FullName;
        Holdings first;
        using (var play = Busybody.Begin(new() { Folder = folder, Draws = false }))
            first = Holdings.Of(play);

        // The last save that is known to be whole, and any that was begun after it.
        List<ProgressReport> saves = [new(Moment.Saved, 0, first)];
        for (var life = 1; life <= kills + 1; life++)
        {
            using var game = PlayProcess.KeepBusy(folder, life);
            var loaded = game.Read<ProgressReport>()!;
            TestContext.Current.TestOutputHelper?.WriteLine($"{life}: {loaded}");
            var source = saves.Find(save => Owed(save) == loaded.Holdings && save.Revision <= loaded.Revision);
            Assert.True(source is not null, $"{loaded}\nis none of\n{string.Join('\n', saves)}");
            Books.Check(first, loaded.Holdings, loaded.Gold);
            if (life <= kills)
                saves = PlayUntilKilled(game, source);
        }

        Directory.Delete(folder, recursive: true);
    }

    private static Holdings Owed(ProgressReport save) =>
        save.Holdings with { Donuts = save.Holdings.Donuts + (save.HasOpenPayment ? Books.DonutsPerPack : 0) };

    private static List<ProgressReport> PlayUntilKilled(PlayProcess game, ProgressReport loaded)
    {
        List<ProgressReport> saves = [loaded];
        var life = TimeSpan.FromSeconds(Random.Shared.NextDouble() * LongestLife);
        using var kill = TimeProvider.System.CreateTimer(_ => game.Kill(), null, life, Timeout.InfiniteTimeSpan);
        while (game.Read<ProgressReport>() is { } report)
        {
            if (report.Moment == Moment.Saved)
                saves.Clear();
            saves.Add(report);
        }

        return saves;
    }
}
