using System.Diagnostics;
using BenchmarkDotNet.Attributes;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Client.Support;
using Murvel.Playing;
using Murvel.Playing.Visits;
using Murvel.Samples;
using Murvel.Worlds;

namespace Murvel.Benchmarks.Ui;

/// <summary>
/// Opens windows without drawing them, and lists for each the longest frame until it is laid out. One may take three frames of 33 ms
/// the first time and one frame after that. The time of a visit includes what it does to give its window something to show.
/// </summary>
[WarmupCount(1), IterationCount(3)]
public class WindowBenchmarks
{
    private readonly Dictionary<string, List<double>> _milliseconds = [];
    private PlaySession _play = null!;
    private List<WindowVisit> _visits = [];

    public enum Progress
    {
        MidGame,

        /// <summary>The windows of items and crafts, with every recipe learned and all storage full.</summary>
        FullStorage,

        /// <summary>Visits need the buildings of the mid-game, so the player of two years opens what the HUD leads to.</summary>
        AfterTwoYears,
    }

    [ParamsAllValues]
    public Progress Player { get; set; }

    [GlobalSetup]
    public void Start()
    {
        _play = Player == Progress.AfterTwoYears
            ? PlayAfterTwoYears()
            : PlaySession.InMidGame(Player == Progress.FullStorage ? MidGame.LearnAndFillEverything : null);
        _visits = Player == Progress.AfterTwoYears
            ? [.. HudWindows().Select(VisitOf)]
            : WindowVisit.All(_play).FindAll(visit => Player == Progress.MidGame || visit.ShowsStorage);
        Settle();
    }

    [IterationSetup(Target = nameof(AllForTheFirstTime))]
    public void Restart()
    {
        _play.Restart();
        Settle();
    }

    [IterationSetup(Target = nameof(AllAfterJourneys))]
    public void Travel()
    {
        for (var journey = 0; journey < 4; journey++)
        {
            WindowVisit.CloseAll(_play.Frames());
            _play.Game.DialogsManager.TryClearDialogsOnLocationEnter();
            _play.Frames(2).Stage.Assets.Tidy(GC.Collect);
        }
    }

    [GlobalCleanup]
    public void List()
    {
        foreach (var (name, times) in _milliseconds.OrderByDescending(static window => window.Value.Min()))
            Console.WriteLine($"// window {name,-40} at best {times.Min(),6:0.0} ms, the first of all {times[0],6:0.0} ms");
        _play.Dispose();
    }

    [Benchmark]
    public void AllForTheFirstTime() => AllAgain();

    [Benchmark]
    public void AllAgain()
    {
        foreach (var visit in _visits)
        {
            WindowVisit.CloseAll(_play.Frames());
            _milliseconds.TryAdd(visit.Name, []);
            _milliseconds[visit.Name].Add(LongestFrameOf(visit));
        }
    }

    /// <summary>Most windows have left the memory since they were last open.</summary>
    [Benchmark]
    public void AllAfterJourneys() => AllAgain();

    private static PlaySession PlayAfterTwoYears()
    {
        var profile = SampleProfiles.AfterTwoYears();
        var world = new TestWorld(profile: profile, clock: new TestClock { Now = profile.Player.LastSaveTs });
        MidGame.FinishCalendar(world);
        return new(new() { From = world });
    }

    private static WindowVisit VisitOf(DialogContext context) =>
        new(context.DialogId, play => play.Game.DialogsManager.ShowFullscreenDialog(context));

    private IEnumerable<DialogContext> HudWindows() =>
    [
        .. new StatsDialogContext("stats").AllowedDialogIds.Select(static id => new StatsDialogContext(id)),
        new CraftDialogContext(), new BattlepassDialogContext(), new ShopV2DialogContext(null, "", "", preload: false),
        new WorkbenchesDialogContext(isFields: false), new NavigationMapDialogContext(false, false), new LeaderboardDialogContext(),
        new NewsDialogContext(), new WorkshopDialogContext(_play.World.GlobalMap.GetHomeLocation()!, WorkshopTab.Workbenches),
    ];

    /// <summary>A game that draws has painted the ground from above while it loaded; the map shows that picture.</summary>
    private void Settle() => _ = _play.Pass(1).All<MiniMapRenderer>().FirstOrDefault()?.Background;

    private double LongestFrameOf(WindowVisit visit)
    {
        var (watch, longest) = (Stopwatch.StartNew(), 0d);
        _play.FramePlayed += Note;
        visit.Show(_play);
        _play.Frames();
        _play.FramePlayed -= Note;
        return longest;

        void Note()
        {
            longest = Math.Max(longest, watch.Elapsed.TotalMilliseconds);
            watch.Restart();
        }
    }
}
