/*
 * Draws one of three views on each call to Draw: a running scenario with its progress and a stop
 * button, a notice while the game loads, or the list of scenarios to choose from. Clicking a
 * scenario turns it into a JSON node, which the helper's editor changes in place and Start then
 * hands to the factory. The reason, verbosity and quality level live in fields, so they carry over
 * from one run to the next. Errors raised while editing or starting are kept as text and shown by
 * a later Draw.
 */
using System.Globalization;
using Murvel.Client.Core;
using Murvel.Client.Support;
using Murvel.Model.Core;
using Murvel.Platform.Rendering;
using Murvel.Shared.Serialization;
using Murvel.Tools.Playing;

namespace Murvel.Tools.Panels;

/// <summary>Has the game that is played measure itself in any scenario, and sends reports of it.</summary>
public sealed class BenchmarksPanel(GameManager game) : IDebugPanel
{
    private static readonly Color Chosen = Color.Parse("#f5b04a");

    private readonly BenchmarkScenarioGuiHelper _helper = new(game);
    private RawNode? _scenario;
    private string _reason = "tried out";
    private string _error = "";
    private bool _verbose;
    /// <summary>
    /// The numeric value of a QualityType, or -1 while no level is chosen; Start passes it on as it
    /// is.
    /// </summary>
    private int _quality = -1;

    public string Name => "benchmarks";

    private BenchmarkingController Benchmarks => game.BenchmarkingController;

    public void Draw(PanelGui gui)
    {
        if (Benchmarks.CurrentScenario is { } running)
        {
            // ProgressCurrent counts from zero, so 0 of 5 reads "step 1 of 5".
            gui.Label($"{running.Description.Id} is running: step {running.ProgressCurrent + 1} of {running.ProgressMax}.");
            DrawRecords(gui, running.Recorder);
            if (gui.Button("stop"))
                Benchmarks.StopCurrentScenario();
            return;
        }

        if (game.BattleController is not { IsPlaying: true })
        {
            gui.Label("The game is loading.");
            return;
        }

        _reason = gui.Field("reason", _reason);
        // Locked when there is nowhere to send to, and also while an earlier report is still on
        // its way.
        using (new GUIReadonlyScope(gui, readOnly: !Benchmarks.SendsLogs || Benchmarks.IsSendingLogs))
        {
            if (gui.Button(Benchmarks.SendsLogs ? "send a picture and the log" : $"{BenchmarkRun.ChatVariable} names no chat for reports"))
                Benchmarks.SendLogsToSlack(_reason);
        }

        if (Benchmarks.IsFinished)
            gui.Label(Benchmarks.Failure ?? $"The results are in {Benchmarks.OutputFolder}");
        if (_error.Length > 0)
            gui.Label(_error);
        gui.Label("kinds: " + string.Join(", ", BenchmarkScenarioFactory.ScenarioTypes));
        foreach (var scenario in Benchmarks.Scenarios.Values)
        {
            var isOpen = _scenario?.GetString("id") == scenario.Id;
            using (new GUIColorScope(gui, isOpen ? Chosen : Color.White))
            {
                if (gui.Line(scenario.Id))
                    (_scenario, _error) = (isOpen ? null : scenario.ToJson(), "");
            }

            // The click above may just have closed this scenario and set the node to null, hence
            // the second test. One that was just opened gets its editor on the next Draw, since
            // isOpen was read before the click.
            if (isOpen && _scenario is not null)
                DrawScenario(gui, _scenario);
        }
    }

    private static void DrawRecords(PanelGui gui, BenchmarkRecorder recorder)
    {
        gui.Label($"{recorder.Records.Count} records");
        if (recorder.Records.LastOrDefault() is not { } last)
            return;

        gui.Label($"{last.Log} {last.Log2}");
        // Metrics and values are paired by position, and surplus entries on either side are
        // dropped. One decimal at most is written: 16.66 becomes 16.7 and 16 stays 16.
        foreach (var (metric, value) in recorder.Metrics.Zip(last.Values))
            gui.Label(string.Create(CultureInfo.InvariantCulture, $"{metric.Description.ViewId}: {value:0.#}"));
    }

    private void DrawScenario(PanelGui gui, RawNode scenario)
    {
        // Half-typed or unsuitable values can make the editor or the factory throw; these four
        // kinds become a message instead of ending the drawing of the panel.
        try
        {
            _helper.DrawEditor(gui, scenario);
            using (gui.Row())
            {
                foreach (var level in Enum.GetValues<QualityType>())
                {
                    using (new GUIColorScope(gui, (int)level == _quality ? Chosen : Color.White))
                    {
                        // Clicking the chosen level again goes back to -1.
                        if (gui.Button($"{level}"))
                            _quality = (int)level == _quality ? -1 : (int)level;
                    }
                }
            }

            _verbose = gui.Toggle("log each record", _verbose);
            if (gui.Button("start"))
                Start(scenario);
        }
        catch (Exception error) when (error is FormatException or OverflowException or InvalidDataException or InvalidCastException)
        {
            _error = error.Message;
        }
    }

    private void Start(RawNode scenario)
    {
        Benchmarks.ResetCsvSerializer(enable: true);
        var description = BenchmarkScenarioFactory.Create(scenario.GetString("id"), scenario.GetString("type"), scenario);
        Benchmarks.CheatStartScenario(description, _verbose, _reason, _quality);
        // Reached only if creating and starting did not throw, so a failed start keeps its
        // message.
        _error = "";
    }
}
