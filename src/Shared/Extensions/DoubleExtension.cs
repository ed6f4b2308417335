namespace Murvel.Shared.Extensions;

/// <summary>Comparisons that leave room for rounding.</summary>
public static class DoubleExtension
{
    private const double DefaultPrecision = 0.0001;

    public static bool GreaterThan(this double value, double target, double precision = DefaultPrecision) =>
        value - target >= precision;

    public static bool LessThen(this double value, double target, double precision = DefaultPrecision) =>
        value - target <= -precision;
}
