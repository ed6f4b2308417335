using System.Globalization;
using Murvel.Platform.Assets;
using Murvel.Platform.Templates;

namespace Murvel.Platform.Mathematics;

/// <summary>
/// A value over time: cubic Hermite pieces between keys. Templates write it as "time value, time value" with two slopes behind
/// a value where it isn't level there.
/// </summary>
[Authored]
public sealed class Curve
{
    private CurveKey[] _keys;

    public Curve()
        : this([])
    {
    }

    /// <summary>The keys may come in any order.</summary>
    public Curve(params CurveKey[] keys)
    {
        _keys = [];
        Keys = keys;
    }

    /// <summary>Sorted by time. Setting them sorts a copy.</summary>
    public CurveKey[] Keys
    {
        get => _keys;
        set => _keys = [.. value.OrderBy(static key => key.Time)];
    }

    public CurveWrap Before { get; set; }

    public CurveWrap After { get; set; }

    /// <summary>From 0 to 1 in one second, slow at both ends.</summary>
    public static Curve Smooth() => new(new CurveKey(0, 0), new CurveKey(1, 1));

    /// <summary>A straight line from one point to another.</summary>
    public static Curve Line(float fromTime, float fromValue, float toTime, float toValue)
    {
        var slope = toTime == fromTime ? 0 : (toValue - fromValue) / (toTime - fromTime);
        return new Curve(new CurveKey(fromTime, fromValue, slope, slope), new CurveKey(toTime, toValue, slope, slope));
    }

    /// <summary>0 without keys.</summary>
    public float At(float time)
    {
        if (_keys.Length == 0)
            return 0;
        time = Wrap(time);
        if (time <= _keys[0].Time)
            return _keys[0].Value;
        if (time >= _keys[^1].Time)
            return _keys[^1].Value;
        var next = 1;
        while (_keys[next].Time <= time)
            next++;
        return Between(_keys[next - 1], _keys[next], time);
    }

    /// <summary>As templates write it.</summary>
    public override string ToString() => string.Join(", ", _keys.Select(static key => key.SlopeIn == 0 && key.SlopeOut == 0
        ? string.Create(CultureInfo.InvariantCulture, $"{key.Time} {key.Value}")
        : string.Create(CultureInfo.InvariantCulture, $"{key.Time} {key.Value} {key.SlopeIn} {key.SlopeOut}")));

    [ValueParser]
    internal static Curve Read(string text)
    {
        var keys = new List<CurveKey>();
        foreach (var part in text.Split(','))
        {
            var numbers = new List<float>();
            foreach (var word in part.Split(' ', StringSplitOptions.RemoveEmptyEntries))
                numbers.Add(float.TryParse(word, CultureInfo.InvariantCulture, out var number) ? number : float.NaN);
            keys.Add(numbers switch
            {
                _ when numbers.Exists(float.IsNaN) => throw new FormatException($"'{part.Trim()}' is no key of a curve"),
                [var time, var value] => new CurveKey(time, value),
                [var time, var value, var slopeIn, var slopeOut] => new CurveKey(time, value, slopeIn, slopeOut),
                _ => throw new FormatException($"'{part.Trim()}' is no key of a curve"),
            });
        }
        return new Curve([.. keys]);
    }

    private static float Between(in CurveKey from, in CurveKey to, float time)
    {
        // An endless slope marks a step: the value holds until the next key.
        if (float.IsInfinity(from.SlopeOut) || float.IsInfinity(to.SlopeIn))
            return from.Value;
        var length = to.Time - from.Time;
        var t = (time - from.Time) / length;
        var (t2, t3) = (t * t, t * t * t);
        return ((2 * t3) - (3 * t2) + 1) * from.Value + (t3 - (2 * t2) + t) * length * from.SlopeOut
            + ((3 * t2) - (2 * t3)) * to.Value + (t3 - t2) * length * to.SlopeIn;
    }

    private float Wrap(float time)
    {
        var (start, end) = (_keys[0].Time, _keys[^1].Time);
        var mode = time < start ? Before : time > end ? After : CurveWrap.Clamp;
        var length = end - start;
        if (mode == CurveWrap.Clamp || length <= 0)
            return time;
        var passed = (time - start) / length;
        var round = MathF.Floor(passed);
        var within = (passed - round) * length;
        return mode == CurveWrap.PingPong && (int)round % 2 != 0 ? end - within : start + within;
    }
}
