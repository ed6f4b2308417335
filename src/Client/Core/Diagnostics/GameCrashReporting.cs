using System.Globalization;
using Murvel.Shared.Network;

namespace Murvel.Client.Core;

/// <summary>
/// Facts about this run that explain a failure. They stay in memory for whoever reports one; some of them name the player, so they
/// don't belong into the log.
/// </summary>
public sealed class GameCrashReporting
{
    private const int MaxCrashHandlerFacts = 63;
    private const int MaxKeyLength = 255;
    private const int MaxValueLength = 1024;

    private readonly IPerformanceTracker _performanceTracker;

    public GameCrashReporting(IPerformanceTracker tracker, int buildNumber, TypeSocial store)
    {
        _performanceTracker = tracker;
        SetUserMetadata("brk_build_number", buildNumber);
        SetUserMetadata("brk_social_type", store);
        SetPlayerModificator(-1);
        SetUserMetadata("brk_session_expired", 0);
        SetUserMetadata("brk_app_crashed", 0);
        SetUserMetadata("brk_low_memory", 0);
        SetUserMetadata("brk_gapi", "OpenGL 3.3");
        tracker.AddMetadata("install_mode", "Unknown");
        tracker.AddMetadata("install_store", store.ToString());
    }

    /// <summary>Every fact.</summary>
    public Dictionary<string, string> UserMetadata { get; } = [];

    /// <summary>Changes with every new fact.</summary>
    public int Version { get; private set; }

    /// <summary>What fits into a crash report, shortened.</summary>
    public Dictionary<string, string> CrashReportHandlerMetadata { get; } = [];

    public bool CapturesExceptions { get; private set; } = true;

    public void SetUserMetadata(string key, object? value)
    {
        var text = Convert.ToString(value, CultureInfo.InvariantCulture) ?? "null";
        if (UserMetadata.GetValueOrDefault(key) != text)
            Version++;
        UserMetadata[key] = text;
        _performanceTracker.AddMetadata(key, text);

        var shortKey = Shorten(key, MaxKeyLength);
        if (CrashReportHandlerMetadata.Count < MaxCrashHandlerFacts || CrashReportHandlerMetadata.ContainsKey(shortKey))
            CrashReportHandlerMetadata[shortKey] = Shorten(text, MaxValueLength);
    }

    public void SetUid(string uid)
    {
        SetUserMetadata("brk_uid", uid);
        _performanceTracker.SetUserId(uid);
    }

    /// <param name="playingTime">In seconds.</param>
    public void SetPlayerInfo(int level, double playingTime)
    {
        SetUserMetadata("brk_player_level", level);
        SetUserMetadata("brk_playing_time", TimeSpan.FromSeconds(playingTime));
    }

    public void SetPlayerModificator(int status) => SetUserMetadata("brk_player_modificator_a", status);

    /// <param name="code">Of the country as the server sees it. In China no crash may be reported.</param>
    public void SetCountry(string? code) => CapturesExceptions = code != "CN";

    public void SetSessionExpired() => SetUserMetadata("brk_session_expired", 1);

    public void SetUserBanned() => SetUserMetadata("brk_user_banned", 1);

    public void SetLowMemory() => SetUserMetadata("brk_low_memory", 1);

    public void SetAppCrashed() => SetUserMetadata("brk_app_crashed", 1);

    private static string Shorten(string text, int length) => text.Length > length ? text[..length] : text;
}
