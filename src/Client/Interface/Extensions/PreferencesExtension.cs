/*
 * Splits a 64-bit value over two keys and joins it again; doubles travel as their raw bits, not
 * rounded. Reading needs the two keys in the same order as writing.
 */
using Murvel.Platform.Storage;

namespace Murvel.Client.Interface;

/// <summary>Keeps 64 bits in two whole numbers of 32, as preferences have no larger ones.</summary>
public static class PreferencesExtension
{
    public static void SetDouble(this Preferences preferences, string keyHigh, string keyLow, double value) =>
        preferences.SetLong(keyHigh, keyLow, BitConverter.DoubleToInt64Bits(value));

    /// <summary>0 when nothing was stored.</summary>
    public static double GetDouble(this Preferences preferences, string keyHigh, string keyLow) =>
        BitConverter.Int64BitsToDouble(preferences.GetLong(keyHigh, keyLow));

    public static void SetLong(this Preferences preferences, string keyHigh, string keyLow, long value)
    {
        var (high, low) = LongToInt2(value);
        preferences.Set(keyHigh, high);
        preferences.Set(keyLow, low);
    }

    public static long GetLong(this Preferences preferences, string keyHigh, string keyLow) =>
        Int2ToLong(preferences.GetInt(keyHigh), preferences.GetInt(keyLow));

    public static (int High, int Low) LongToInt2(long value) => ((int)(value >> 32), unchecked((int)value));

    /// <summary>
    /// The cast to uint keeps a negative low half from filling the upper bits with ones: 4294967295
    /// is split into (0, -1) and would otherwise come back as -1.
    /// </summary>
    public static long Int2ToLong(int high, int low) => (long)high << 32 | (uint)low;
}
