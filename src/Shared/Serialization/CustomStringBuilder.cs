using System.Globalization;
using System.Runtime.CompilerServices;
using Murvel.Shared.Diagnostics;

namespace Murvel.Shared.Serialization;

/// <summary>
/// A growing text whose characters stay reachable as an array. Numbers are written without garbage and alike on every
/// device: no exponent, at most five decimal places.
/// </summary>
public sealed class CustomStringBuilder(int capacity)
{
    private const int Precision = 5;
    private const int PrecisionDecimal = 100000;
    private const double PrecisionRound = 0.000005;
    private const int LongestInteger = 20;

    private char[] _data = new char[capacity];
    private int _length;

    public char[] Data => _data;

    public int Count => _length;

    /// <summary>The number of decimal digits of a value that is not negative.</summary>
    public static int Digits(int value) => value switch
    {
        < 10 => 1,
        < 100 => 2,
        < 1000 => 3,
        < 10000 => 4,
        < 100000 => 5,
        < 1000000 => 6,
        < 10000000 => 7,
        < 100000000 => 8,
        < 1000000000 => 9,
        _ => 10,
    };

    /// <summary>Makes room for the given number of characters, and half as many again when it has to move them.</summary>
    public static void Resize(ref char[] data, int acquire)
    {
        if (data.Length < acquire)
            Array.Resize(ref data, checked(acquire + acquire / 2));
    }

    public void Resize(int acquire) => Resize(ref _data, acquire);

    public void Append(char value)
    {
        if (_length == _data.Length)
            Resize(_length + 1);
        _data[_length++] = value;
    }

    public void Append(string value) => Append(value.AsSpan());

    public void Append(char[] value) => Append(value.AsSpan());

    public void Append(string value, int runIndex, int count) => Append(value.AsSpan(runIndex, count));

    public void Append(ReadOnlySpan<char> value)
    {
        value.CopyTo(Reserve(value.Length));
        _length += value.Length;
    }

    public void Append(int value) => AppendInt(value, isDecimalPart: false);

    public void Append(long value)
    {
        value.TryFormat(Reserve(LongestInteger), out var written, default, CultureInfo.InvariantCulture);
        _length += written;
    }

    public void Append(double value)
    {
        if (value > int.MaxValue || value <= int.MinValue)
        {
            GameLog.Error(string.Create(CultureInfo.InvariantCulture, $"CustomStringBuilder can not serialize double value {value}"));
            value = value > 0 ? int.MaxValue : -int.MaxValue;
        }

        value += value > 0 ? PrecisionRound : value < 0 ? -PrecisionRound : 0;
        var whole = (long)value;
        var fraction = (int)((value - whole) * PrecisionDecimal);
        if (whole == 0 && fraction < 0)
            Append('-');
        Append(whole);
        if (fraction == 0)
            return;
        Append('.');
        AppendInt(Math.Abs(fraction), isDecimalPart: true);
    }

    /// <summary>
    /// Writes an integer. As the part behind the point it counts hundred-thousandths (1 to 99999): 5000 gives "05".
    /// </summary>
    public void AppendInt(int value, bool isDecimalPart)
    {
        if (!isDecimalPart)
        {
            value.TryFormat(Reserve(LongestInteger), out var written, default, CultureInfo.InvariantCulture);
            _length += written;
            return;
        }

        Span<char> digits = Reserve(Precision)[..Precision];
        var last = 0;
        for (var i = Precision - 1; i >= 0; i--)
        {
            (value, var digit) = Math.DivRem(value, 10);
            digits[i] = (char)('0' + digit);
            if (digit != 0 && last == 0)
                last = i;
        }

        _length += last + 1;
    }

    public void MovePointer(int offset) => _length += offset;

    /// <summary>Empties the text and keeps its capacity; with <paramref name="resetData"/> nothing of it stays in memory.</summary>
    public void Clear(bool resetData)
    {
        if (resetData)
            _data.AsSpan(0, _length).Fill(' ');
        _length = 0;
    }

    public override string ToString() => new(_data, 0, _length);

    /// <summary>The free end of the buffer, at least this long; written characters count once the pointer is moved.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal Span<char> Reserve(int count)
    {
        if (_data.Length - _length < count)
            Resize(_length + count);
        return _data.AsSpan(_length);
    }
}
