/*
 * Exercises the benchmark metrics, the table of records and whole scenarios played by a real
 * session. The scenario tests go through Run, which writes a configuration folder and starts a
 * game whose BenchmarkStarter names "scenario"; they then drive the session until it has quit and
 * read the files in OutputFolder. For reports to a chat, Listen opens a local HTTP server and
 * Answer replies from a pool thread, so the requests are shared through a concurrent dictionary.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;
using Murvel.Client.Support;
using Murvel.Platform.Stages;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Tests.Support;

public sealed class BenchmarkTests
{
    /// <summary>
    /// The rate fed in is about 60. A minimum of 30 is kept and 61 is not; a maximum of 61 is kept
    /// and 60 is not. Limits of 30 and 90 are both kept, so one second adds 2, while a limit of 0
    /// adds nothing.
    /// </summary>
    [Theory]
    [InlineData(30, 0, 1)]
    [InlineData(61, 0, 0)]
    [InlineData(0, 61, 1)]
    [InlineData(0, 60, 0)]
    [InlineData(30, 90, 2)]
    [InlineData(0, 0, 0)]
    public void ASecondCountsForEachLimitThatItsFrameRateKeeps(int min, int max, int expected)
    {
        var fps = new FpsBenchmarkMetric(new BenchmarkMetricDescription("fps", []));
        var count = new FpsCountBenchmarkMetric(new("count", new RawNode { ["min_fps"] = min, ["max_fps"] = max }));
        // The count reads its rate from the metric it is bound to here, so this has to come before
        // its Update.
        count.Init(fps);
        // 64 frames of 1/60 s make about 1.07 s, enough for a rate measured over a full second.
        for (var i = 0; i < 64; i++)
            fps.Update(1f / 60);
        // One second passes in a single step, so a limit can add no more than 1.
        count.Update(1);
        Assert.Equal(expected, count.Value);
    }

    [Fact]
    public void ASumThatContainsItselfIsRefused()
    {
        static SumBenchmarkMetric Sum(string id, string part) => new(new(id, new RawNode { ["metric_ids"] = new RawList([part]) }));
        // The two sums name each other: a needs b, and b needs a.
        List<BenchmarkMetric> metrics = [Sum("a", "b"), Sum("b", "a")];
        ((SumBenchmarkMetric)metrics[0]).Init(metrics);
        // Init of "a" has to pass, as the loop is not closed until "b" asks for "a". An exception
        // from the first call would fail the test outside this assertion.
        Assert.Throws<InvalidDataException>(() => ((SumBenchmarkMetric)metrics[1]).Init(metrics));
    }

    [Fact]
    public void TextsOfTheGameDontBreakTheTableOfRecords()
    {
        var recorder = new BenchmarkRecorder(new("run", []), new BenchmarkingMetrics(), new Stage(), verbose: false) { Quality = 2 };
        recorder.Record("started");
        // A tab would start a new column and a line feed a new row, so both must come out as
        // spaces.
        recorder.Record("loaded", "a\tb\nc");
        // The record with the most texts decides how many log columns there are; "started" has one
        // text and leaves log2 empty. No frame has run, hence frame 0, and each line ends with a
        // tab before its line feed.
        Assert.Equal("log\tlog2\tframe\tquality\t\nstarted\t\t0\t2\t\nloaded\ta b c\t0\t2\t\n", BenchmarkRecorderCsvSerializer.SerializeToString(recorder));
    }

    /// <summary>
    /// Each case is a scenario followed by the beginnings of lines that its table must hold. The
    /// last case gives no count and expects a single load.
    /// </summary>
    [Theory]
    [InlineData("""{"type": "load_steps", "include_locations": ["LOCATION"], "location_seed": 1, "recorder": {"metrics_tags": ["load"]}}""", "Scene", "Location")]
    [InlineData("""{"type": "location_chunks", "include_locations": ["LOCATION"], "location_seed": 1, "empty_location": true}""", "Chunk shown")]
    [InlineData("""{"type": "max_bot", "include_locations": ["LOCATION"], "location_seed": 1, "max_duration": 2, "weapons": ["mur_weapon_melee_sword_1_common"]}""", "Bot ")]
    [InlineData("""{"type": "behaviours_reload", "behaviour_id": "mur_elite_behavior", "avatar_id": "mur_avatar_murvel_26_owl_2", "count": 2}""", "Behaviour loaded\t2")]
    [InlineData("""{"type": "behaviours_reload", "behaviour_id": "mur_elite_behavior", "avatar_id": "mur_avatar_murvel_26_owl_2", "dont_use_pool": true, "spawn_immediately": true}""", "Behaviour loaded\t1")]
    public void AScenarioRunsToItsEnd(string scenario, params string[] records)
    {
        scenario = scenario.Replace("LOCATION", "mur_loc_farm_region_1_forest");
        using var play = Run($$"""{"scenario": {{scenario}}}""", new());
        var benchmark = play.Game.BenchmarkingController;
        // Each pass waits only for the number of records to change or for the game to quit, so a
        // long scenario is never waited for as a whole.
        for (var written = 0; !play.HasQuit; written = CountRecords()) // Each of them may take its time on a busy computer.
            play.UntilDone(() => play.HasQuit || CountRecords() != written);
        Assert.Null(benchmark.Failure);
        var table = File.ReadAllText(Path.Combine(benchmark.OutputFolder!, "scenario.csv"));
        // The line feed ties the text to the start of a row; more columns may follow it.
        Assert.All(records, record => Assert.Contains("\n" + record, table));

        // What has run can be run again.
        var saved = JSONUtil.ReadJsonFile(Path.Combine(benchmark.OutputFolder!, "benchmark_scenarios.json")).GetNode("scenario");
        // Only the keys given in the scenario are compared, as minified JSON, so the saved file
        // may hold further keys.
        foreach (var (key, value) in JSONUtil.ReadJsonText(scenario))
            Assert.Equal(JSONUtil.ToJsonText(value, minify: true), JSONUtil.ToJsonText(saved[key], minify: true));

        // There may be no current scenario, which counts as 0 records.
        int CountRecords() => benchmark.CurrentScenario?.Recorder.Records.Count ?? 0;
    }

    [Fact]
    public void TheReportGoesToTheChatWithTheGamesLog()
    {
        using var chat = Listen(out var address);
        var received = new ConcurrentDictionary<string, string>();
        // The loop runs beside the test. The session is declared after the listener and so is
        // disposed first, while the chat can still answer it.
        _ = Task.Run(() => Answer(chat, received));
        using var play = Run("""{"scenario": {"type": "load_game"}}""", new()
        {
            AttachLogFile = true, Receiver = new SlackBot("key", "builds", new Uri(address, "api/")),
        });
        play.UntilDone(() => play.HasQuit);

        var message = JSONUtil.ReadJsonText(received["/api/chat.postMessage Bearer key"]);
        Assert.Equal("builds", message.GetString("channel"));
        Assert.Contains("Scenario: scenario\nReason: finished", message.GetString("text"));
        // The key ends with a space because the upload of the file carries no Authorization
        // header.
        Assert.Contains("#Benchmark# Scenario scenario started", received["/log.txt "]);
        var attached = JSONUtil.ReadJsonText(received["/api/files.completeUploadExternal Bearer key"]);
        // Both values come from Answer's reply, which shows that the file is attached to the
        // thread of the message just posted.
        Assert.Equal(("C1", "17.5"), (attached.GetString("channel_id"), attached.GetString("thread_ts")));
    }

    [Fact]
    public void AChatThatRefusesTheReportIsComplainedAbout()
    {
        using var chat = Listen(out var address);
        // The refusal is sent with an ordinary HTTP success, so the error can only be found by
        // reading the body.
        _ = Task.Run(() => Answer(chat, [], """{"ok": false, "error": "not_in_channel"}"""));
        using var play = Run("""{"scenario": {"type": "load_game"}}""", new() { Receiver = new SlackBot("key", "builds", address) });
        play.ExpectError("Failed to send logs to Slack: chat.postMessage: not_in_channel");
        play.UntilDone(() => play.HasQuit);
    }

    [Fact]
    public void AScenarioThatFailsEndsTheGameAndSaysWhy()
    {
        // "settings" can be opened and "nowhere" cannot, so the failure comes in the middle of a
        // scenario.
        using var play = Run("""{"scenario": {"type": "load_dialogs", "include_dialogs": ["settings", "nowhere"]}}""", new());
        play.ExpectError("There is no window nowhere");
        play.Until(() => play.HasQuit);
        var benchmark = play.Game.BenchmarkingController;
        Assert.Equal("Fatal exception", benchmark.Failure);
        Assert.Contains("There is no window nowhere", File.ReadAllText(Path.Combine(benchmark.OutputFolder!, "report.txt")));
        Assert.Contains("Fatal exception", File.ReadAllText(Path.Combine(benchmark.OutputFolder!, "scenario.csv")));
    }

    /// <summary>On a port that was free a moment ago.</summary>
    private static HttpListener Listen(out Uri address)
    {
        while (true)
        {
            // Port 0 lets the system pick a free port. The probe must let go of it before
            // HttpListener can bind, and in that gap another process may take it; the loop then
            // tries a new port.
            using var probe = new TcpListener(IPAddress.Loopback, 0);
            probe.Start();
            address = new Uri($"http://127.0.0.1:{((IPEndPoint)probe.LocalEndpoint).Port}/");
            probe.Stop();
            var chat = new HttpListener { Prefixes = { address.AbsoluteUri } };
            try
            {
                chat.Start();
                return chat;
            }
            catch (HttpListenerException)
            {
                // Another process was quicker.
            }
        }
    }

    /// <summary>Keeps what comes in by its path and its key. Files are to be put under their names.</summary>
    private static void Answer(HttpListener chat, ConcurrentDictionary<string, string> received, string? refusal = null)
    {
        while (chat.IsListening)
        {
            // Blocks until a request comes; requests are answered one after another.
            var context = chat.GetContext();
            using var reader = new StreamReader(context.Request.InputStream);
            var text = reader.ReadToEnd();
            received[$"{context.Request.Url!.AbsolutePath} {context.Request.Headers["Authorization"]}"] = text;
            // A body such as "filename=log.txt&length=5" gives "log.txt", which ends the upload
            // address, so the file itself arrives under "/log.txt".
            var file = text.StartsWith("filename=") ? text.Split('&')[0]["filename=".Length..] : "";
            // One reply holds the fields that the different calls look for, so the calls need not
            // be told apart.
            var answer = refusal ?? $$"""{"ok": true, "channel": "C1", "ts": "17.5", "file_id": "F1", "upload_url": "{{chat.Prefixes.Single()}}{{file}}"}""";
            context.Response.Close(Encoding.UTF8.GetBytes(answer), willBlock: true);
        }
    }

    private static PlaySession Run(string scenarios, BenchmarkLoggerSettings report)
    {
        // A new folder for each run keeps the output of one test out of another's.
        var folder = Directory.CreateTempSubdirectory().FullName;
        File.WriteAllText(Path.Combine(folder, "benchmark_system.json"), "{}");
        // The tag "load" is the one that the load_steps case asks for in metrics_tags.
        File.WriteAllText(Path.Combine(folder, "benchmark_metrics.json"), """{"step": {"type": "step_time", "tags": ["load"]}}""");
        File.WriteAllText(Path.Combine(folder, "benchmarks.json"), "{}");
        File.WriteAllText(Path.Combine(folder, "benchmark_scenarios.json"), scenarios);
        return PlaySession.AtHome(options: new PlayOptions
        {
            Settings = settings => settings with
            {
                Development = settings.Development with { Benchmark = new BenchmarkStarter(folder, "scenario") { Report = report } },
            },
        });
    }
}
