using System.Globalization;
using System.Text.Json;
using Murvel.Server.Core;
using Murvel.Shared.Storage;

namespace Murvel.Server.Support;

/// <summary>
/// Keeps the clients' analytics events, one line of JSON each, in a file for every day. It takes a bounded share of the disk: what
/// comes after a day's file is full is dropped, and old files are deleted.
/// </summary>
public sealed class EventLog(GameServerOptions options)
{
    private const long LargestFile = 16 << 20;
    private const int KeptDays = 7;

    private readonly string _folder = Path.Combine(options.DataFolder, "events");
    private readonly Lock _lock = new();

    public void Append(IEnumerable<Dictionary<string, string>> events)
    {
        var lines = events.Select(fields => JsonSerializer.Serialize(fields, StoredJson.Default.DictionaryStringString)).ToList();
        var file = new FileInfo(Path.Combine(_folder, options.Time.GetUtcNow().ToString("yyyy-MM-dd", CultureInfo.InvariantCulture) + ".jsonl"));
        lock (_lock)
        {
            if (!file.Exists)
                BeginDay();
            if (!file.Exists || file.Length < LargestFile)
                File.AppendAllLines(file.FullName, lines);
        }
    }

    private void BeginDay()
    {
        PrivateFiles.CreateFolder(_folder);
        foreach (var old in new DirectoryInfo(_folder).GetFiles("*.jsonl").OrderBy(day => day.Name).SkipLast(KeptDays - 1))
            old.Delete();
    }
}
