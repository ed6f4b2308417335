namespace Murvel.Shared.Extensions;

/// <summary>Comparisons that leave room for rounding.</summary>
public static class DoubleExtension
{
    private const double DefaultPrecision = 0.0001;

    public static bool GreaterThan(this double value, double target, double precision = DefaultPrecision) =>
        value - target >= precision;

    public static bool LessThen(this double value, double target, double precision = DefaultPrecision) =>
        value - target <= -precision;

    /// <summary>Truncates; what no int can hold, infinity and NaN included, gives the smallest int instead of the nearest.</summary>
    public static int ToIntOrMin(this double value) => value > int.MinValue && value < int.MaxValue + 1.0 ? (int)value : int.MinValue;

    /// <inheritdoc cref="ToIntOrMin(double)"/>
    public static int ToIntOrMin(this float value) => ((double)value).ToIntOrMin();
}
