namespace Murvel.Shared.Formulas;

/// <summary>What skipping a number of seconds changes in a currency: negative amounts are costs.</summary>
public static class TimePriceCalculatorFormulas
{
    private const ulong SecondsPerHour = 3600;

    // From here on (11 hours) waiting gets cheaper by the hour.
    private const ulong LongWaitSeconds = 39600;

    public static int PerHour(ulong seconds, int amount) => unchecked(amount * (int)(seconds / SecondsPerHour));

    public static int Linear(ulong seconds, int amount, int secondsRange) =>
        secondsRange switch
        {
            0 => 0,
            // The one division that would overflow.
            -1 => unchecked(-(amount * (int)seconds)),
            _ => unchecked(amount * (int)seconds) / secondsRange,
        };

    public static int Workbench(ulong seconds) => -Truncate(ShortWaitPrice(seconds));

    public static int Workbench2(ulong seconds, bool useDiscount, double discountMult) =>
        -Truncate((useDiscount ? discountMult : 1) * WaitPrice(seconds));

    /// <summary>Like <see cref="Workbench2"/>, but the discount applies to the whole-number price.</summary>
    public static int Workbench3(ulong seconds, bool useDiscount, double discountMult) =>
        -Truncate((useDiscount ? discountMult : 1) * Truncate(WaitPrice(seconds)));

    private static double WaitPrice(ulong seconds) => seconds <= LongWaitSeconds
        ? ShortWaitPrice(seconds)
        : 0.7874145931482524 * Math.Pow(seconds, 0.504) + 84.5;

    private static double ShortWaitPrice(ulong seconds) => 0.18534394577874694 * Math.Pow(seconds, 0.68);

    private static int Truncate(double price) => double.IsFinite(price) ? (int)price : 0;
}
