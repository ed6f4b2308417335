using System.Globalization;
using Murvel.Platform.Storage;

namespace Murvel.Client.Support;

/// <summary>The id with which the player is asking the messenger's bot for a link. It outlives a restart, for a while.</summary>
public sealed class ConnectionRequestCache
{
    public const double CacheTimeInSeconds = 300;

    private const string GuidKey = "tg_cache_guid";
    private const string TimeKey = "tg_cache_ts";

    private readonly Preferences _preferences;

    public ConnectionRequestCache(Preferences preferences, double now)
    {
        _preferences = preferences;
        TryInvalidate(now);
    }

    public string RequestGuid
    {
        get => _preferences.GetString(GuidKey);
        private set => Set(GuidKey, value);
    }

    public double LastRequestTs
    {
        get => double.TryParse(_preferences.GetString(TimeKey), CultureInfo.InvariantCulture, out var ts) ? ts : 0;
        private set => Set(TimeKey, value.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>True if there is no request that is young enough.</summary>
    public bool TryInvalidate(double now)
    {
        if (now - LastRequestTs <= CacheTimeInSeconds)
            return false;

        Invalidate();
        return true;
    }

    public void Generate(double now)
    {
        LastRequestTs = now;
        RequestGuid = Guid.NewGuid().ToString("N");
    }

    public void Invalidate()
    {
        _preferences.Delete(GuidKey);
        _preferences.Delete(TimeKey);
        _preferences.Save();
    }

    private void Set(string key, string value)
    {
        _preferences.Set(key, value);
        _preferences.Save();
    }
}
