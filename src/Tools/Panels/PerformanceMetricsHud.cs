/*
 * Draws a table of benchmark metrics, one row each, with a present value and an average that two
 * toggles show or hide. Draw calls Read once the game clock has moved on by UpdatePeriod; in
 * between it draws the texts kept in _lines. Those rows run parallel to _metrics, index by index,
 * so Read replaces both lists together.
 */
using Murvel.Client.Core;
using Murvel.Client.Support;
using Murvel.Shared.Extensions;

namespace Murvel.Tools.Panels;

/// <summary>The benchmark's metrics while somebody plays: each with its value now and its average.</summary>
public sealed class PerformanceMetricsHud(GameManager game) : IDebugPanel
{
    /// <summary>Seconds between two readings, by the game's clock: a paused game is not read.</summary>
    private const double UpdatePeriod = 1;

    private List<BenchmarkMetric> _metrics = [];
    private List<PerformanceMetricsHudLine> _lines = [];
    private double _lastTs;
    private bool _showValue = true;
    private bool _showAverage = true;

    public string Name => "metrics";

    public void Draw(PanelGui gui)
    {
        // Without a clock nothing is read and the old rows stay. After a reading at 12.4 the next
        // comes with the first Draw at 13.4 or later.
        if (game.Clock is { Now: var now } && now - _lastTs >= UpdatePeriod)
        {
            _lastTs = now;
            Read();
        }

        using (gui.Row())
        {
            _showValue = gui.Toggle("now", _showValue);
            _showAverage = gui.Toggle("average", _showAverage);
        }

        foreach (var line in _lines)
        {
            line.SetColumns(_showValue, _showAverage);
            gui.Cells(line.Name, line.Value, line.Average);
        }
    }

    private void Read()
    {
        // Compares references, not contents: rows are rebuilt when the controller hands out
        // another list, so a list must keep its count while it is in use here.
        if (_metrics != game.BenchmarkingController.Metrics.Metrics)
        {
            _metrics = game.BenchmarkingController.Metrics.Metrics;
            _lines = _metrics.ConvertAll(static metric => new PerformanceMetricsHudLine(metric.Description.ViewId));
        }

        // The casts drop any fraction, so a value going from 59.9 to 59.2 stays 59 and leaves the
        // row's texts alone.
        for (var i = 0; i < _metrics.Count; i++)
            _lines[i].SetValue((int)_metrics[i].Value, (int)_metrics[i].GetAverage());
    }

    /// <summary>Its texts change with the value only.</summary>
    private sealed class PerformanceMetricsHudLine(string name)
    {
        private int _oldValue;
        private string _value = "0";
        private string _average = "";
        private bool _showValue;
        private bool _showAverage;

        public string Name => name;

        public string Value => _showValue ? _value : "";

        public string Average => _showAverage ? _average : "";

        public void SetColumns(bool showValue, bool showAverage) => (_showValue, _showAverage) = (showValue, showAverage);

        public void SetValue(int value, int average)
        {
            if (value == _oldValue)
                return;
            _oldValue = value;
            (_value, _average) = (value.ToStringLookup(), average.ToStringLookup());
        }
    }
}
