/*
 * Keeps the latest log lines of the stage and lists those that pass the search and the level
 * filter. Hear adds lines on whichever thread logs, while Draw reads or clears them, so the queue
 * is what the two share.
 */
using System.Collections.Concurrent;
using Murvel.Platform.Diagnostics;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Shared.Diagnostics;

namespace Murvel.Tools.Panels;

/// <summary>What the game logs, while it is played: the last lines first.</summary>
public sealed class LogPanel : IDebugPanel
{
    private const int MostLines = 400;
    private const int ShownLines = 60;

    private static readonly Color Warning = Color.Parse("#f5b04a");
    private static readonly Color Error = Color.Parse("#ff7a5c");

    // Any thread may log.
    private readonly ConcurrentQueue<(LogLevel Level, string Text)> _lines = [];
    private string _search = "";
    private bool _onlyProblems;

    /// <summary>It listens as long as the stage lives.</summary>
    public LogPanel(Stage stage) => stage.Log.Written += Hear;

    public string Name => "log";

    public void Draw(PanelGui gui)
    {
        _search = gui.Field("search", _search, live: true);
        _onlyProblems = gui.Toggle("only warnings and errors", _onlyProblems);
        if (gui.Button("clear"))
            _lines.Clear();
        // The filter runs before the limit, so the 60 lines are counted among matches and an older
        // match isn't crowded out by newer lines.
        var shown = _lines.Reverse().Where(line => (!_onlyProblems || line.Level != LogLevel.Info) && line.Text.Contains(_search, StringComparison.OrdinalIgnoreCase));
        foreach (var (level, text) in shown.Take(ShownLines))
            gui.Label(level == LogLevel.Info ? text : DebugExt.Colorize(text, level == LogLevel.Error ? Error : Warning));
    }

    private void Hear(LogLevel level, string text, Exception? error)
    {
        // The stack trace becomes part of the text, so a search finds method names in it too.
        _lines.Enqueue((level, error is null ? text : $"{text}\n{error.StackTrace}"));
        // Drops from the front, where the oldest lines are, until the limit holds again.
        while (_lines.Count > MostLines)
            _lines.TryDequeue(out _);
    }
}
