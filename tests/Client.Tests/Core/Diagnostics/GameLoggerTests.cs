/*
 * Checks what GameLogger leaves on disk, how MemoryCounters shortens sizes and how much
 * GameCrashReporting takes in. The log test starts a logger eight times on one folder and reads
 * the files afterwards. Each test has its own temporary folder, which Dispose deletes.
 */
using Murvel.Client.Core;
using Murvel.Platform.Diagnostics;
using Murvel.Shared.Network;

namespace Murvel.Client.Tests.Core;

public sealed class GameLoggerTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("murvel-log").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void EachStartHasItsOwnFileAndErrorsHaveOneMore()
    {
        for (var start = 1; start <= 8; start++)
        {
            var log = new Log();
            // It is disposed at the end of each round, before the next start uses the folder and
            // before the files are read.
            using var logger = new GameLogger(log, _folder, new GameCrashReporting(new StubPerformanceTracker(), 1, TypeSocial.GPGS), new LogSettings());
            log.Info($"start {start}");
            log.Exception(new IOException($"broken {start}"));
        }

        var main = File.ReadAllText(Path.Combine(_folder, "output_log4net.txt"));
        Assert.Contains("INFO  Murvel - start 8", main);
        Assert.Contains("FATAL Murvel - broken 8", main);
        // The main file holds the latest start alone, while the one for errors goes on from start
        // to start and takes no plain messages.
        Assert.DoesNotContain("start 7", main);
        Assert.Equal(5, Directory.GetFiles(_folder).Count(file => !file.EndsWith(".txt", StringComparison.Ordinal)));

        var errors = File.ReadAllText(Path.Combine(_folder, "output_log4net_e.txt"));
        Assert.Contains("broken 1", errors);
        Assert.Contains("broken 8", errors);
        Assert.DoesNotContain("start", errors);
    }

    /// <summary>
    /// Up to 1024 the plain number stays; 2048 / 1024 gives 2.00Kb. The unit goes by the size
    /// without its sign, and isDelta puts a plus before growth.
    /// </summary>
    [Theory]
    [InlineData(512, false, "512")]
    [InlineData(1024, false, "1024")]
    [InlineData(2048, false, "2.00Kb")]
    [InlineData(10 * 1048576, false, "10.0Mb")]
    [InlineData(-2048, true, "-2.00Kb")]
    [InlineData(2048, true, "+2.00Kb")]
    [InlineData(-5, true, "-5")]
    public void SizesAreShort(long bytes, bool isDelta, string text) => Assert.Equal(text, MemoryCounters.ToSizeText(bytes, isDelta));

    [Fact]
    public void ACrashReportTakesOnlySoManyFacts()
    {
        var facts = new GameCrashReporting(new StubPerformanceTracker(), 1, TypeSocial.GPGS);
        for (var i = 0; i < 100; i++)
            facts.SetUserMetadata($"fact {i}", new string('x', 2000));
        // Set after a hundred other facts, the crash mark must still find room in the limited
        // list. UserMetadata keeps even those that the list has no room for.
        facts.SetAppCrashed();
        Assert.Equal(63, facts.CrashReportHandlerMetadata.Count);
        Assert.Equal(1024, facts.CrashReportHandlerMetadata["fact 0"].Length);
        Assert.Equal("1", facts.CrashReportHandlerMetadata["brk_app_crashed"]);
        Assert.Contains("fact 99", facts.UserMetadata.Keys);
    }
}
