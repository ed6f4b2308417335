/*
 * Shows one address in a window, for a caller that calls Step again and again until IsClosing. The
 * file watcher reports on threads of its own and therefore only sets a flag; the next Step sees it
 * and reloads between two frames, on the caller's thread. What the stage logs goes to the console,
 * and warnings and errors also into a text above everything else.
 */
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Ui;
using Murvel.Shared.Diagnostics;
using Murvel.Tools.Panels;

namespace Murvel.Tools.Browsing;

/// <summary>Shows a template in a window, and anew whenever a file of the content changes. Errors stand over it.</summary>
public sealed class Browser : IDisposable
{
    private const int ErrorCount = 12;

    private readonly Stage _stage = new(GameContent.Open());
    private readonly Viewer _viewer;
    private readonly Text _errors;
    private readonly List<string> _lines = [];
    private readonly string _address;
    private readonly GameWindow _window;
    private readonly FileSystemWatcher _watcher;
    /// <summary>
    /// Written by the watcher's threads and read by Step.
    /// </summary>
    private volatile bool _changed;

    public Browser(string address)
    {
        _address = address;
        _viewer = new Viewer(_stage);
        _errors = MakeErrorText();
        // Comes after the error text is made, since Report writes into it, and before the first
        // Show, whose errors would otherwise be missed.
        _stage.Log.Written += Report;
        _window = new GameWindow(_stage, new WindowOptions { Title = _address });
        _watcher = Watch(_stage.Assets.Content.Folder!);
        _viewer.Show(_address);
        // The search for panels below comes after a first frame, so it also finds those that are
        // made during it.
        _window.Step();

        // Some scenes bring panels of their own.
        if (_stage.Ui.Canvases.All(static canvas => canvas.Owner.Down<RuntimeCheatsHost>().Count == 0))
            RuntimeCheatsHost.Create(_stage, [new ObjectsPanel(_stage)], open: null);
    }

    public bool IsClosing => _window.IsClosing;

    /// <summary>Draws a frame.</summary>
    public void Step()
    {
        if (_changed)
            Reload();
        _window.Step();
    }

    public void Dispose()
    {
        _watcher.Dispose();
        _window.Dispose();
    }

    private FileSystemWatcher Watch(string folder)
    {
        var watcher = new FileSystemWatcher(folder) { IncludeSubdirectories = true };
        watcher.Changed += (_, _) => _changed = true;
        watcher.Created += (_, _) => _changed = true;
        watcher.Deleted += (_, _) => _changed = true;
        watcher.Renamed += (_, _) => _changed = true;
        // Switched on last, when the handlers are in place.
        watcher.EnableRaisingEvents = true;
        return watcher;
    }

    private void Reload()
    {
        // Cleared before anything is loaded: a file that changes meanwhile sets it again, and the
        // next Step reloads once more. Cleared at the end, that change would be lost.
        _changed = false;
        _lines.Clear();
        _errors.Value = "";
        _stage.Assets.Forget();
        _viewer.Show(_address);
    }

    private void Report(LogLevel level, string text, Exception? error)
    {
        Console.Error.WriteLine(error is null ? text : $"{text}\n{error}");
        // Keeps the first messages, not the latest; further ones and the details of exceptions are
        // only on the console. Reload makes room again.
        if (level != LogLevel.Info && _lines.Count < ErrorCount)
            _lines.Add(text);
        _errors.Value = string.Join('\n', _lines);
    }

    private Text MakeErrorText()
    {
        var canvas = Canvas.Create(_stage, "Errors", sortOrder: int.MaxValue);
        var rect = new Rect();
        var text = new SceneObject(_stage, "text", rect);
        text.Attach(canvas.Owner);
        rect.Stretch(20, 20, 20, 20);
        // No raycast target, as the text is stretched over the window and would catch the clicks
        // meant for what lies below.
        return text.Add<Text>(made => (made.Size, made.Color, made.Align, made.RaycastTarget) =
            (20, Color.Parse("#ff9a7a"), Alignment.LowerLeft, false));
    }
}
