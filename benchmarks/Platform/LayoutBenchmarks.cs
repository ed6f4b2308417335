/*
 * Builds one window of nested columns and rows, then measures what a small change in it costs.
 * AllNodes lays out the tree from the canvas down with no change made, while the other two first
 * give one label a new number through ChangeLabel.
 */
using BenchmarkDotNet.Attributes;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Ui;

namespace Murvel.Benchmarks.Platform;

/// <summary>One label changes in a window of 2,000 nodes: what the next frame costs, against a layout of them all.</summary>
[MemoryDiagnoser]
public class LayoutBenchmarks
{
    private readonly Stage _stage = new();
    private Canvas _canvas = null!;
    private Text _label = null!;
    private int _number;

    [GlobalSetup]
    public void Build()
    {
        _canvas = Canvas.Create(_stage, "canvas");
        _canvas.Owner.Add<ColumnLayout>();
        // 20 panels of 25 rows make 500 rows, and a row with its icon, name and amount is 4 nodes:
        // 2,000, plus the panels and the canvas.
        for (var panel = 0; panel < 20; panel++)
        {
            var column = new SceneObject(_stage, "panel", _canvas.Owner);
            column.Add<ColumnLayout>();
            for (var line = 0; line < 25; line++)
            {
                var row = new SceneObject(_stage, "row", column);
                row.Add<RowLayout>();
                row.Add<Image>();
                new SceneObject(_stage, "icon", row).Add<Image>();
                new SceneObject(_stage, "name", row).Add<Text>().Value = "Wooden plank";
                // Overwritten on each pass, so the benchmarks change the last row of the last
                // panel.
                _label = new SceneObject(_stage, "amount", row).Add<Text>();
                _label.Value = "1000";
            }
        }
        _stage.Ui.RebuildAll();
    }

    [Benchmark(Baseline = true)]
    public void AllNodes() => _stage.Ui.RebuildNow((Rect)_canvas.Transform);

    [Benchmark]
    public void OneLabel()
    {
        ChangeLabel();
        _stage.Ui.RebuildAll();
    }

    [Benchmark]
    public void OneLabelAndDrawing()
    {
        ChangeLabel();
        _stage.Ui.Draw();
    }

    private void ChangeLabel()
    {
        // Counts 1000, 1001 up to 1999, then 1000 again, so the text keeps its four digits.
        Span<char> digits = stackalloc char[8];
        (1000 + _number++ % 1000).TryFormat(digits, out var length);
        _label.SetText(digits[..length]);
    }
}
