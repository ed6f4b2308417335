using System.Numerics;
using Murvel.Platform.Rendering;

namespace Murvel.Platform.Textures;

/// <summary>
/// A small picture made of filled outlines with smooth edges. Coordinates run from 0 to 100 on both axes, y up, whatever the
/// size in pixels.
/// </summary>
internal sealed class Drawing(int size)
{
    /// <summary>A difference of alpha that a byte can't hold.</summary>
    private const float Invisible = 1e-4f;

    private readonly Vector4[] _pixels = new Vector4[size * size];
    private readonly float[] _cover = new float[size * size];
    private readonly float[] _edges = new float[size * size + 1];
    private readonly float[] _grown = new float[size * size];

    public void Clear()
    {
        Array.Clear(_pixels);
        Array.Clear(_edges);
        Array.Clear(_grown);
    }

    /// <summary>Fills all that the outlines cover together. Without a colour it takes away what was there.</summary>
    public void Fill(Color? color, params ReadOnlySpan<Vector2[]> outlines)
    {
        var (start, end) = (_pixels.Length, 0);
        foreach (var outline in outlines)
        {
            var (from, to) = Cover(outline);
            (start, end) = (Math.Min(start, from), Math.Max(end, to));
        }
        for (var i = start; i < end; i++)
        {
            if (_cover[i] <= 0)
                continue;
            var (below, cover) = (_pixels[i], _cover[i]);
            _cover[i] = 0;
            if (color is not { } given)
            {
                _pixels[i].W *= 1 - cover;
                continue;
            }
            var alpha = cover * given.A;
            var sum = alpha + below.W * (1 - alpha);
            var mixed = (given.ToVector() * alpha + below * below.W * (1 - alpha)) / Math.Max(sum, 1e-6f);
            _pixels[i] = mixed with { W = sum };
        }
    }

    /// <summary>Light from above, and a dark rim around everything, so that it reads on any ground.</summary>
    public void Finish(Color rim, float width)
    {
        var under = Widen(width * size / 100);
        for (var i = 0; i < _pixels.Length; i++)
        {
            var pixel = _pixels[i];
            var light = 1.07f - 0.17f * (1 - i / size / (float)size);
            var sum = Math.Max(pixel.W, under[i]);
            var share = sum <= 0 ? 0 : pixel.W / sum;
            var color = Vector4.Min(pixel * light, Vector4.One) * share + rim.ToVector() * (1 - share);
            _pixels[i] = color with { W = sum };
        }
    }

    public void CopyTo(Texture texture, int left, int bottom)
    {
        for (var i = 0; i < _pixels.Length; i++)
        {
            var pixel = _pixels[i];
            texture[left + i % size, bottom + i / size] = new Color(pixel.X, pixel.Y, pixel.Z, pixel.W);
        }
    }

    /// <summary>The alpha of the picture when it has grown by so many pixels.</summary>
    private float[] Widen(float reach)
    {
        var (grown, steps) = (_grown, (int)MathF.Ceiling(reach));
        for (var i = 0; i < _pixels.Length; i++)
        {
            var (x, y, alpha) = (i % size, i / size, _pixels[i].W);
            grown[i] = Math.Max(grown[i], alpha);
            if (!StandsOut(x, y, alpha))
                continue;
            for (var dy = Math.Max(-steps, -y); dy <= Math.Min(steps, size - 1 - y); dy++)
            {
                for (var dx = Math.Max(-steps, -x); dx <= Math.Min(steps, size - 1 - x); dx++)
                {
                    ref var most = ref grown[i + dy * size + dx];
                    if (alpha > most)
                        most = Math.Max(most, Math.Min(alpha, reach + 0.5f - MathF.Sqrt(dx * dx + dy * dy)));
                }
            }
        }
        return grown;
    }

    /// <summary>A pixel that is no more opaque than its four neighbours adds nothing to the rim: one of them is always nearer.</summary>
    private bool StandsOut(int x, int y, float alpha)
    {
        var (at, least) = (y * size + x, alpha - Invisible);
        return least > 0 && ((x > 0 && _pixels[at - 1].W < least) || (x < size - 1 && _pixels[at + 1].W < least)
            || (y > 0 && _pixels[at - size].W < least) || (y < size - 1 && _pixels[at + size].W < least));
    }

    /// <summary>
    /// Each edge adds to the pixels of its rows how much of them lies to its right; summed up along a row this gives the exact
    /// part of every pixel that is inside.
    /// </summary>
    /// <returns>The first pixel of the rows that the outline touches, and one past their last.</returns>
    private (int Start, int End) Cover(Vector2[] outline)
    {
        var (low, high) = (new Vector2(size), Vector2.Zero);
        for (var i = 0; i < outline.Length; i++)
        {
            var point = ToPixels(outline[i]);
            (low, high) = (Vector2.Min(low, point), Vector2.Max(high, point));
            AddEdge(point, ToPixels(outline[(i + 1) % outline.Length]));
        }
        var (left, right) = (Math.Clamp((int)low.X - 1, 0, size - 1), Math.Min(size, (int)high.X + 3));
        var (bottom, top) = (Math.Max(0, (int)low.Y), Math.Min(size, (int)high.Y + 1));
        for (var y = bottom; y < top; y++)
        {
            var sum = 0f;
            for (var i = y * size + left; i < y * size + right; i++)
            {
                sum += _edges[i];
                _edges[i] = 0;
                _cover[i] = Math.Max(_cover[i], Math.Min(MathF.Abs(sum), 1));
            }
        }
        return (bottom * size, top * size);
    }

    // Leaves room for the rim.
    private Vector2 ToPixels(Vector2 point) => (point * 0.9f + new Vector2(5)) * (size / 100f);

    private void AddEdge(Vector2 from, Vector2 to)
    {
        if (from.Y == to.Y)
            return;
        var direction = from.Y < to.Y ? 1f : -1f;
        if (direction < 0)
            (from, to) = (to, from);
        var slope = (to.X - from.X) / (to.Y - from.Y);
        for (var row = Math.Max(0, (int)from.Y); row < Math.Min(size, MathF.Ceiling(to.Y)); row++)
        {
            var (low, high) = (Math.Max(from.Y, row), Math.Min(to.Y, row + 1));
            if (high <= low)
                continue;
            var x0 = Math.Clamp(from.X + (low - from.Y) * slope, 0, size - 0.001f);
            var x1 = Math.Clamp(from.X + (high - from.Y) * slope, 0, size - 0.001f);
            AddRow(row, Math.Min(x0, x1), Math.Max(x0, x1), direction * (high - low));
        }
    }

    private void AddRow(int row, float left, float right, float height)
    {
        var (first, last) = ((int)left, (int)right);
        var start = row * size;
        if (first == last)
        {
            var inside = 1 - ((left + right) / 2 - first);
            Add(start, first, height * inside);
            Add(start, first + 1, height * (1 - inside));
            return;
        }
        // The edge crosses several pixels: each gets the area that lies right of it, less what came before.
        var before = 0f;
        for (var x = first; x <= last; x++)
        {
            var (a, b) = (Math.Max(left, x), Math.Min(right, x + 1));
            var passed = (a - left) / (right - left);
            var share = (b - a) / (right - left);
            var area = passed + share * (1 - ((a + b) / 2 - x));
            Add(start, x, height * (area - before));
            before = area;
        }
        Add(start, last + 1, height * (1 - before));
    }

    private void Add(int start, int x, float value)
    {
        if (x < size)
            _edges[start + x] += value;
    }
}
