using Murvel.Client.Core;
using Murvel.Platform.Diagnostics;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Tests.Core;

public sealed class SaveKillTests
{
    private const int Kills = 200;
    private const int Devices = 5;

    /// <summary>Milliseconds; longer than a save takes, so that the kills hit every moment of one.</summary>
    private const int LongestLife = 40;

    [Fact]
    public void AGameKilledAtAnyMomentOfSavingFindsItsNewestSave() =>
        Parallel.For(0, Devices, new ParallelOptions { MaxDegreeOfParallelism = Devices }, _ => KillAgainAndAgain());

    private static void KillAgainAndAgain()
    {
        var folder = Directory.CreateTempSubdirectory("murvel").FullName;
        for (var kill = 0; kill < Kills / Devices; kill++)
        {
            using var process = new SavingProcess(folder);
            var reported = process.KillAfter(TimeSpan.FromMilliseconds(Random.Shared.NextDouble() * LongestLife));

            // The one after the last reported may have been complete, too; nothing older will do.
            Assert.InRange(Newest(folder), reported, reported + 1);
        }

        Directory.Delete(folder, recursive: true);
    }

    private static long Newest(string folder)
    {
        var log = new Log();
        log.Written += (_, _, _) => { };
        using var saves = new LocalSaveSystem(new SaveFolder(folder), log);
        saves.Init();
        return JsonToData.Deserealize<ProfileData>(saves.SearchLastSaveData(out _)).Player.LastSaveRevision;
    }
}
