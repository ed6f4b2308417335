using System.Globalization;
using Murvel.Client.Core;
using Murvel.Client.Support;

namespace Murvel.Tools.Panels;

/// <summary>The benchmark's metrics while somebody plays: each with its value now and its average.</summary>
public sealed class PerformanceMetricsHud(GameManager game) : IDebugPanel
{
    /// <summary>Seconds between two readings.</summary>
    private const double UpdatePeriod = 1;

    private readonly List<(string Name, string Value, string Average)> _lines = [];
    private double _lastTs = double.MinValue;

    public string Name => "metrics";

    public void Draw(PanelGui gui)
    {
        if (gui.Button("reset"))
            game.BenchmarkingController.Metrics.Reset();
        if (game.Stage.Time.RealNow - _lastTs >= UpdatePeriod)
            Read();
        gui.Cells("", "now", "average");
        foreach (var (name, value, average) in _lines)
            gui.Cells(name, value, average);
    }

    private void Read()
    {
        _lastTs = game.Stage.Time.RealNow;
        _lines.Clear();
        foreach (var metric in game.BenchmarkingController.Metrics.Metrics)
            _lines.Add((metric.Description.ViewId, Write(metric.Value), Write(metric.GetAverage())));
    }

    private static string Write(float value) => ((int)value).ToString(CultureInfo.InvariantCulture);
}
