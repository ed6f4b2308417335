using System.Collections.Concurrent;
using System.Globalization;
using System.Text;
using Murvel.Client.Interface;
using Murvel.Platform.Stages;
using Murvel.Platform.Textures;

namespace Murvel.Client.Support;

/// <summary>
/// Collects what the game logs during a scenario, with pictures of its errors, and writes a report of it. <c>.Sending</c> passes it to a chat.
/// </summary>
/// <param name="readClientLogs">The game's own log files, as they may leave the computer.</param>
public sealed partial class BenchmarkLogger(Stage stage, BenchmarkLoggerSettings settings, Func<IReadOnlyDictionary<string, byte[]>> readClientLogs)
{
    /// <summary>Some errors come again in each frame.</summary>
    private const int MostScreenshots = 10;

    // Any thread may log.
    private readonly ConcurrentQueue<LogRecord> _logs = [];
    private readonly List<(string Name, Texture Picture)> _screenshots = [];
    private volatile bool _isPictureWanted;
    private string _scenarioId = "";
    private bool _isCollecting;

    /// <summary>Names the records and pictures that follow.</summary>
    public string? Context { get; set; }

    /// <summary>Why the report is made.</summary>
    public string? Reason { get; set; }

    public void OnScenarioStart(string scenarioId) => (_scenarioId, _isCollecting) = (scenarioId, true);

    public void OnScenarioStop() => (_isCollecting, Context) = (false, null);

    public void CollectLog(string message, string stackTrace, LogType type)
    {
        var isWanted = type switch
        {
            LogType.Error => settings.LogErrors,
            LogType.Warning => settings.LogWarnings,
            LogType.Log => settings.LogMessages,
            _ => true,
        };
        if (!_isCollecting || !isWanted)
            return;

        _logs.Enqueue(new LogRecord(type, message, stackTrace, Context ?? "", DateTime.Now));
        if (settings.ScreenshotOnError && type is LogType.Error or LogType.Exception)
            _isPictureWanted = true;
    }

    /// <summary>Takes the pictures of what was logged since the last frame.</summary>
    public void Update()
    {
        if (_isPictureWanted && _screenshots.Count < MostScreenshots)
            CreateScreenshot();
        _isPictureWanted = false;
    }

    /// <summary>Of this frame, once it is drawn.</summary>
    public void CreateScreenshot()
    {
        var name = string.IsNullOrEmpty(Context) ? "screenshot" : Context;
        stage.Display?.TakeScreenshot(picture => _screenshots.Add((name, picture)));
    }

    /// <summary>Writes the report and its pictures.</summary>
    public void WriteReport(string folder)
    {
        File.WriteAllText(Path.Combine(folder, "report.txt"), $"{MakeHeaderMessage()}\n\n{MakeLogText()}");
        for (var i = 0; i < _screenshots.Count; i++)
            Png.Save(_screenshots[i].Picture, Path.Combine(folder, $"{i + 1} {ToFileName(_screenshots[i].Name)}.png"));
    }

    public string MakeHeaderMessage()
    {
        var device = ThisDevice.Describe(stage);
        return string.Create(CultureInfo.InvariantCulture, $"""
            ```Scenario: {_scenarioId}
            Reason: {(string.IsNullOrEmpty(Reason) ? "unknown" : Reason)}
            Date: {DateTime.Now:dd-MM-yyyy HH:mm:ss zz}
            Logs count: {_logs.Count}
            Device model: {device.DeviceModel}
            Device name: {Environment.MachineName}
            Device OS: {Environment.OSVersion}
            ```
            """);
    }

    public string MakeLogText()
    {
        var text = new StringBuilder();
        foreach (var log in _logs)
            AppendLogMessage(text, log);
        return text.ToString();
    }

    private static void AppendLogMessage(StringBuilder text, LogRecord log)
    {
        text.Append(CultureInfo.InvariantCulture, $"[{log.LogType}:{log.Time:HH:mm:ss zz}]\n");
        if (log.Context.Length > 0)
            text.Append(log.Context).Append('\n');
        text.Append(log.Message).Append('\n').Append(log.StackTrace).Append('\n');
    }

    private static string ToFileName(string name) => string.Join('_', name.Split(Path.GetInvalidFileNameChars()));

    private sealed record LogRecord(LogType LogType, string Message, string StackTrace, string Context, DateTime Time);
}
