using System.Globalization;

namespace Murvel.Shared.Extensions;

/// <summary>
/// Date-times as Unix timestamps (seconds since 1970, as a double) and as technical texts. A date-time's clock fields
/// count as they stand: no time zone is ever converted.
/// </summary>
public static class DateTimeExtension
{
    public const int SecondsPerDay = 86400;

    private const long MaxMilliseconds = long.MaxValue / TimeSpan.TicksPerMillisecond;

    public static readonly DateTime UnixEpoch = DateTime.UnixEpoch;

    public static string ToStringTech(this DateTime value) => Format(value, "yyyy-MM-dd HH:mm:ss");

    public static string ToStringTechDate(this DateTime value) => Format(value, "yyyy-MM-dd");

    public static string ToStringTechIso(this DateTime value) => Format(value, "yyyy-MM-ddTHH:mm:ss.FFFZ");

    public static string ToStringTechTicks(this DateTime value) => Format(value, "yyyy-MM-ddTHH:mm:ss.FFFFFFFZ");

    public static string ToStringTechMs(this DateTime value) => Format(value, "yyyy-MM-dd HH:mm:ss.fff");

    public static double ToTimestamp(this DateTime value) => (value.Ticks - UnixEpoch.Ticks) * 1e-7;

    public static long ToTimestampLong(this DateTime value) => (long)value.ToTimestamp();

    public static double ToTimestampMs(this DateTime value) =>
        Math.Clamp((value.Ticks - UnixEpoch.Ticks) * 0.0001, -MaxMilliseconds, MaxMilliseconds);

    public static DateTime AlignToSeconds(this DateTime value) =>
        new(value.Year, value.Month, value.Day, value.Hour, value.Minute, value.Second, DateTimeKind.Utc);

    /// <summary>The UTC date-time of a timestamp, to the nearest millisecond.</summary>
    public static DateTime AsDateTime(this double seconds)
    {
        if (double.IsNaN(seconds))
            throw new ArgumentException("A timestamp must be a number.", nameof(seconds));

        var milliseconds = seconds * 1000 + (seconds >= 0 ? 0.5 : -0.5);
        if (milliseconds is > MaxMilliseconds or < -MaxMilliseconds)
            throw new OverflowException("The timestamp is too large for a date.");

        return UnixEpoch.AddTicks((long)milliseconds * TimeSpan.TicksPerMillisecond);
    }

    public static DateTime AsDateTime(this long seconds) => ((double)seconds).AsDateTime();

    // "Z" and "T" stand for themselves in these patterns.
    private static string Format(DateTime value, string pattern) =>
        value.ToString(pattern, CultureInfo.InvariantCulture);
}
