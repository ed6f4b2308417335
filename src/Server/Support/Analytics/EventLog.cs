using System.Net;
using System.Runtime.InteropServices;
using System.Text.Json;
using Murvel.Server.Core;
using Murvel.Shared.Extensions;
using Murvel.Shared.Storage;

namespace Murvel.Server.Support;

/// <summary>
/// Keeps the clients' analytics events, one line of JSON each, in a file for every day. It takes a bounded share of the disk: what
/// comes after a day's file is full is refused, and old files are deleted. One caller can't fill it alone.
/// </summary>
public sealed class EventLog(GameServerOptions options)
{
    private const long LargestFile = 16 << 20;
    private const int KeptDays = 7;

    /// <summary>Characters a day from one caller's address, which is more than a household plays.</summary>
    private const int LargestShare = 1 << 20;

    private readonly string _folder = Path.Combine(options.DataFolder, "events");
    private readonly Lock _lock = new();
    private readonly Dictionary<string, int> _shares = [];

    /// <returns>False if there is no room for them.</returns>
    public bool TryAppend(IEnumerable<Dictionary<string, string>> events, IPAddress? caller)
    {
        var lines = events.Select(fields => JsonSerializer.Serialize(fields, StoredJson.Default.DictionaryStringString)).ToList();
        var file = new FileInfo(Path.Combine(_folder, options.Time.GetUtcNow().UtcDateTime.ToStringTechDate() + ".jsonl"));
        lock (_lock)
        {
            if (!file.Exists)
                BeginDay();
            ref var share = ref CollectionsMarshal.GetValueRefOrAddDefault(_shares, Callers.NetworkOf(caller), out _);
            var length = lines.Sum(line => line.Length);
            if ((options.IsAlone && share + length > LargestShare) || (file.Exists && file.Length >= LargestFile))
                return false;

            File.AppendAllLines(file.FullName, lines);
            share += length;
            return true;
        }
    }

    private void BeginDay()
    {
        _shares.Clear();
        PrivateFiles.CreateFolder(_folder);
        foreach (var old in new DirectoryInfo(_folder).GetFiles("*.jsonl").OrderBy(day => day.Name).SkipLast(KeptDays - 1))
            old.Delete();
    }
}
