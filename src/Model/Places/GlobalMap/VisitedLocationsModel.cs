using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Places;

/// <summary>Where the player has been, by location id, and the latest layouts of each map location, by its id.</summary>
public sealed class VisitedLocationsModel
{
    public const int SeedCacheCount = 5;

    private readonly Dictionary<string, VisitedLocationData> _data;

    public VisitedLocationsModel(Dictionary<string, VisitedLocationData> data)
    {
        _data = data;
        foreach (var history in data.Values.Select(entry => entry.GenSeedHistory).Where(history => history.Count > SeedCacheCount))
            history.RemoveRange(SeedCacheCount, history.Count - SeedCacheCount);
    }

    public int Count() => _data.Count;

    /// <summary>An id that only has a history of seeds counts as visited too.</summary>
    public bool IsLocationVisited(string key) => _data.ContainsKey(key);

    /// <summary>False also where the player was only expected: making a location's layout leaves its seed here.</summary>
    public bool HasArrivedAt(string key) => _data.GetValueOrDefault(key) is { LastVisited: > 0 };

    public void SetLocationVisited(string key, double ts) => _data.GetOrCreate(key).LastVisited = ts;

    public bool ContainsGeneratedSeed(string key, int variant) =>
        _data.TryGetValue(key, out var entry) && entry.GenSeedHistory.Contains(variant);

    public void AddLocationGeneratedSeed(string key, int variant)
    {
        var history = _data.GetOrCreate(key).GenSeedHistory;
        history.Add(variant);
        if (history.Count > SeedCacheCount)
            history.RemoveAt(0);
    }
}
