using System.Diagnostics;
using BenchmarkDotNet.Attributes;
using Murvel.Playing;
using Murvel.Playing.Visits;

namespace Murvel.Benchmarks.Ui;

/// <summary>
/// Opens every window of a game in progress, each with the frame that lays it out, and lists them at the end. One may take three frames
/// of 33 ms the first time and one frame after that.
/// </summary>
[WarmupCount(1), IterationCount(3)]
public class WindowBenchmarks
{
    private readonly Dictionary<string, List<double>> _milliseconds = [];
    private PlaySession _play = null!;
    private List<WindowVisit> _visits = [];

    [GlobalSetup]
    public void Start()
    {
        _play = PlaySession.InMidGame();
        _visits = WindowVisit.All(_play);
    }

    [IterationSetup(Target = nameof(AllForTheFirstTime))]
    public void Restart() => _play.Restart().Pass(1);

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
            var start = Stopwatch.GetTimestamp();
            visit.Show(_play);
            _play.Stage.Frame(PlaySession.FrameTime);
            _milliseconds.TryAdd(visit.Name, []);
            _milliseconds[visit.Name].Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
    }
}
