using System.Numerics;

namespace Murvel.Platform.Animation;

/// <summary>
/// A vector that is known at some moments. In between it runs smoothly and never beyond the values of its neighbours, so a pose
/// is reached, held and left as it was written.
/// </summary>
internal sealed class KeyedValue
{
    private readonly List<(float At, Vector3 Value)> _keys = [];

    public void Add(float at, Vector3 value)
    {
        var index = _keys.FindIndex(key => key.At > at);
        _keys.Insert(index < 0 ? _keys.Count : index, (at, value));
    }

    /// <param name="length">Of the round, when the movement repeats; 0 when it doesn't.</param>
    public Vector3 At(float time, float length)
    {
        if (_keys.Count == 1)
            return _keys[0].Value;
        var next = _keys.FindIndex(key => key.At > time);
        if (length == 0 && (next <= 0 || _keys.Count == 0))
            return next == 0 ? _keys[0].Value : _keys[^1].Value;
        if (next < 0)
            next = _keys.Count;
        var (from, to) = (Key(next - 1, length), Key(next, length));
        var span = to.At - from.At;
        if (span <= 0)
            return to.Value;
        var t = (time - from.At) / span;
        var (slopeOut, slopeIn) = (Slope(next - 1, length) * span, Slope(next, length) * span);
        var (t2, t3) = (t * t, t * t * t);
        return ((2 * t3) - (3 * t2) + 1) * from.Value + (t3 - (2 * t2) + t) * slopeOut + ((3 * t2) - (2 * t3)) * to.Value + (t3 - t2) * slopeIn;
    }

    private (float At, Vector3 Value) Key(int index, float length)
    {
        var round = (int)MathF.Floor((float)index / _keys.Count);
        if (length == 0)
            return _keys[Math.Clamp(index, 0, _keys.Count - 1)];
        var (at, value) = _keys[index - round * _keys.Count];
        return (at + round * length, value);
    }

    /// <summary>Level at turning points, else between the slopes on both sides, nearer to the gentler one.</summary>
    private Vector3 Slope(int index, float length)
    {
        var (before, here, after) = (Key(index - 1, length), Key(index, length), Key(index + 1, length));
        if (here.At <= before.At || after.At <= here.At)
            return Vector3.Zero;
        var into = (here.Value - before.Value) / (here.At - before.At);
        var on = (after.Value - here.Value) / (after.At - here.At);
        return new Vector3(Between(into.X, on.X), Between(into.Y, on.Y), Between(into.Z, on.Z));

        static float Between(float a, float b) => a * b <= 0 ? 0 : 2 * a * b / (a + b);
    }
}
