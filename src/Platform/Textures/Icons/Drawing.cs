using System.Numerics;
using Murvel.Platform.Rendering;

namespace Murvel.Platform.Textures.Icons;

/// <summary>
/// A small picture made of filled outlines with smooth edges. Coordinates run from 0 to 100 on both axes, y up, whatever the
/// size in pixels.
/// </summary>
internal sealed class Drawing(int size)
{
    private readonly Vector4[] _pixels = new Vector4[size * size];
    private readonly float[] _cover = new float[size * size];
    private readonly float[] _edges = new float[size * size + 1];

    /// <summary>Fills all that the outlines cover together. Without a colour it takes away what was there.</summary>
    public void Fill(Color? color, params ReadOnlySpan<Vector2[]> outlines)
    {
        Array.Clear(_cover);
        foreach (var outline in outlines)
            Cover(outline);
        for (var i = 0; i < _pixels.Length; i++)
        {
            if (_cover[i] <= 0)
                continue;
            if (color is not { } given)
            {
                _pixels[i].W *= 1 - _cover[i];
                continue;
            }
            var below = _pixels[i];
            var alpha = _cover[i] * given.A;
            var sum = alpha + below.W * (1 - alpha);
            var mixed = (given.ToVector() * alpha + below * below.W * (1 - alpha)) / Math.Max(sum, 1e-6f);
            _pixels[i] = mixed with { W = sum };
        }
    }

    /// <summary>Light from above, and a dark rim around everything, so that it reads on any ground.</summary>
    public void Finish(Color rim, float width)
    {
        var reach = width * size / 100;
        var steps = (int)MathF.Ceiling(reach);
        var under = new float[_pixels.Length];
        for (var y = 0; y < size; y++)
        {
            for (var x = 0; x < size; x++)
            {
                var most = 0f;
                for (var dy = Math.Max(-steps, -y); dy <= Math.Min(steps, size - 1 - y); dy++)
                {
                    for (var dx = Math.Max(-steps, -x); dx <= Math.Min(steps, size - 1 - x); dx++)
                    {
                        var alpha = _pixels[(y + dy) * size + x + dx].W;
                        if (alpha > most)
                            most = Math.Max(most, Math.Min(alpha, reach + 0.5f - MathF.Sqrt(dx * dx + dy * dy)));
                    }
                }
                under[y * size + x] = most;
            }
        }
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

    /// <summary>
    /// Each edge adds to the pixels of its rows how much of them lies to its right; summed up along a row this gives the exact
    /// part of every pixel that is inside.
    /// </summary>
    private void Cover(Vector2[] outline)
    {
        Array.Clear(_edges);
        for (var i = 0; i < outline.Length; i++)
            AddEdge(ToPixels(outline[i]), ToPixels(outline[(i + 1) % outline.Length]));
        var sum = 0f;
        for (var i = 0; i < _cover.Length; i++)
        {
            if (i % size == 0)
                sum = 0;
            sum += _edges[i];
            _cover[i] = Math.Max(_cover[i], Math.Min(MathF.Abs(sum), 1));
        }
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
