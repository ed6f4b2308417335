namespace Murvel.Model.Core;

/// <summary>Weeks from Monday 00:00 UTC, and periods of any length counted from there.</summary>
public static class WeekTime
{
    /// <summary>Three days: the Unix epoch fell on a Thursday.</summary>
    public const int UnixEpochTimeOfWeek = 259200;

    private const int SecondsPerHour = 3600;
    private const int SecondsPerDay = 86400;
    private const int HoursPerWeek = 168;
    private const int DaysPerWeek = 7;

    /// <summary>Seconds since the start of the week.</summary>
    public static double GetTimeOfWeek(double ts) => Rest(ts + UnixEpochTimeOfWeek, SecondsPerDay * DaysPerWeek);

    public static double GetHourOfWeek(double ts) => Rest((ts + UnixEpochTimeOfWeek) / SecondsPerHour, HoursPerWeek);

    /// <summary>Monday is 0; fractions count the day's time.</summary>
    public static double GetDayOfWeek(double ts) => Rest((ts + UnixEpochTimeOfWeek) / SecondsPerDay, DaysPerWeek);

    public static int PeriodNumber(double ts, int period, int offset) => PeriodNumber(ts, period, offset, out _);

    /// <summary>Which period a time lies in, and how many seconds of it have passed.</summary>
    public static int PeriodNumber(double ts, int period, int offset, out int periodValue) =>
        Math.DivRem((int)(ts + UnixEpochTimeOfWeek - offset), period, out periodValue);

    /// <summary>When a period starts.</summary>
    public static double PeriodTime(int periodNumber, int period, int offset) =>
        unchecked(offset + (periodNumber * period) - UnixEpochTimeOfWeek);

    private static double Rest(double value, int whole) => value - ((int)(value / whole) * (double)whole);
}
