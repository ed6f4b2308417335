using System.Text.Json;
using Murvel.Client.Core;
using Murvel.Platform.Diagnostics;
using Murvel.Shared.Network.Analytics;
using Murvel.Shared.Storage;

namespace Murvel.Client.Support;

/// <summary>
/// Keeps the facts about a run in a file for as long as it lasts. A run that finds such a file knows that the last one came to a bad end,
/// however that happened.
/// </summary>
public sealed class CrashJournal
{
    private const string FileName = "run.json";

    private readonly string _path;
    private readonly Log _log;
    private int _written;

    public CrashJournal(string folder, Log log)
    {
        (_path, _log) = (Path.Combine(folder, FileName), log);
        LastCrash = Read();
    }

    /// <summary>The facts of the last run if it crashed.</summary>
    public IReadOnlyDictionary<string, string>? LastCrash { get; private set; }

    /// <summary>The player was asked about it.</summary>
    public void ForgetLastCrash() => LastCrash = null;

    /// <summary>Ends when the facts that were noted last are in the file.</summary>
    public Task Writing { get; private set; } = Task.CompletedTask;

    /// <summary>Writes the facts on another core if there are new ones. Those that come meanwhile wait for a later call.</summary>
    /// <param name="version">Changes with them.</param>
    public void Note(IReadOnlyDictionary<string, string> facts, int version)
    {
        if (version == _written || !Writing.IsCompleted)
            return;
        _written = version;
        var copy = new Dictionary<string, string>(facts);
        Writing = Task.Run(() => Write(JsonSerializer.Serialize(copy, StoredJson.Default.IReadOnlyDictionaryStringString)));
    }

    /// <summary>The run ends as it should.</summary>
    public void End()
    {
        Writing.Wait();
        try
        {
            File.Delete(_path);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            _log.Warning($"the run's facts can't be deleted: {e.Message}");
        }
    }

    private void Write(string text)
    {
        try
        {
            AtomicFile.Write(_path, text);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            _log.Warning($"the run's facts can't be noted: {e.Message}");
        }
    }

    private Dictionary<string, string>? Read()
    {
        try
        {
            return File.Exists(_path) ? JsonSerializer.Deserialize(File.ReadAllText(_path), StoredJson.Default.DictionaryStringString) : null;
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            return []; // It did crash, perhaps while it wrote this.
        }
    }
}
