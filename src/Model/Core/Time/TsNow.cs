using Murvel.Shared.Extensions;

namespace Murvel.Model.Core;

/// <summary>
/// The server-synchronised clock. It never runs back, stands still while the game is paused or not focused, and waits when it
/// has run too far ahead of the last server time.
/// </summary>
public sealed class TsNow(double ts, double maxAberration) : ITsNow
{
    private const int SecondsPerMinute = 60;

    private double _serverTime = ts;
    private bool _nextOnline = true;

    /// <summary>After a resume a server time is awaited, which covers the time away.</summary>
    private bool _resumingServerSync;

    /// <summary>After a resume the first frame step is dropped: it holds the time away, too.</summary>
    private bool _resumingDeltaTime;

    public double StartTs { get; } = ts;

    public double Now { get; private set; } = ts;

    public bool IsOffline { get; private set; }

    /// <summary>Advances by a frame's time.</summary>
    public void Update(double dt)
    {
        if (!IsOffline)
        {
            if (Now <= _serverTime + maxAberration)
                Now += dt;
        }
        else if (_resumingDeltaTime)
        {
            _resumingDeltaTime = false;
            UpdateOnlineStatus();
        }
    }

    /// <summary>Takes over a server time; only a later one moves the clock.</summary>
    public void Sync(double ts)
    {
        _serverTime = ts;
        Now = Math.Max(Now, ts);
        if (!_resumingServerSync)
            return;

        _resumingServerSync = false;
        UpdateOnlineStatus();
    }

    public void UpdateOfflineStatus(bool applicationPause, bool applicationFocus)
    {
        var wasNextOnline = _nextOnline;
        _nextOnline = applicationFocus && !applicationPause;
        IsOffline |= !_nextOnline;
        if (_nextOnline && !wasNextOnline)
            _resumingServerSync = _resumingDeltaTime = true;
    }

    public void UpdateOnlineStatus()
    {
        if (_nextOnline && !_resumingServerSync && !_resumingDeltaTime)
            IsOffline = false;
    }

    /// <summary>Whole days between two calendar dates of the device's time zone; the offset moves the day's boundary.</summary>
    public static int GetDaysSince(double timeNow, double lastTime, double offset) =>
        (int)(LocalDate(timeNow - offset) - LocalDate(lastTime - offset)).TotalDays;

    public static int GetDaysSinceUtc(double timeNow, double lastTime, double offset) =>
        (int)((timeNow - offset).AsDateTime().Date - (lastTime - offset).AsDateTime().Date).TotalDays;

    public static double GetTimeSinceUtc(double timeNow, double lastTime, double offset) =>
        ((timeNow - offset).AsDateTime() - (lastTime - offset).AsDateTime()).TotalSeconds;

    /// <summary>Seconds until the local midnight that ends the day of <paramref name="lastTs"/>.</summary>
    public static double GetTimeToNextDailyUpdate(double tsNow, double lastTs, double offset) =>
        Math.Max(0, (LocalDate(lastTs - offset).AddDays(1) - (tsNow - offset).AsDateTime().ToLocalTime()).TotalSeconds);

    public static int GetMinutesFromSeconds(double seconds) => (int)seconds / SecondsPerMinute;

    private static DateTime LocalDate(double ts) => ts.AsDateTime().ToLocalTime().Date;
}
