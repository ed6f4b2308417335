using System.Numerics;
using System.Runtime.InteropServices;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Rendering;
using Murvel.Platform.Textures;

namespace Murvel.Platform.Ui;

/// <summary>The triangles of one graphic, three vertices each, in the units of its rectangle.</summary>
public sealed class UiMesh
{
    private readonly List<UiVertex> _vertices = [];
    private readonly List<Part> _parts = [];

    internal readonly record struct Part(int First, Texture? Texture);

    public int Count => _vertices.Count;

    public Span<UiVertex> Vertices => CollectionsMarshal.AsSpan(_vertices);

    /// <summary>Where its vertices lie.</summary>
    internal Area Bounds { get; private set; }

    internal IReadOnlyList<Part> Parts => _parts;

    /// <summary>Drawn unscaled, this point is moved to a whole pixel, which keeps small letters sharp.</summary>
    internal Vector2? PixelOrigin { get; set; }

    public void Clear()
    {
        _vertices.Clear();
        _parts.Clear();
        PixelOrigin = null;
    }

    /// <summary>Replaces the triangles and keeps the texture.</summary>
    public void Replace(ReadOnlySpan<UiVertex> vertices)
    {
        _vertices.Clear();
        _vertices.AddRange(vertices);
        if (_parts.Count > 1)
            _parts.RemoveRange(1, _parts.Count - 1);
    }

    /// <summary>What follows shows this texture; none for plain colour.</summary>
    public void Use(Texture? texture)
    {
        if (_parts.Count > 0 && _parts[^1].Texture == texture)
            return;
        if (_parts.Count > 0 && _parts[^1].First == _vertices.Count)
            _parts.RemoveAt(_parts.Count - 1);
        _parts.Add(new Part(_vertices.Count, texture));
    }

    public void Add(Vector2 position, Vector2 uv, uint color) => _vertices.Add(new UiVertex(position, uv, color));

    /// <summary>A quad as two triangles, from its lower left corner clockwise to the upper right, then on and back.</summary>
    public void AddQuad(Vector2 min, Vector2 max, Vector2 uvMin, Vector2 uvMax, uint color)
    {
        Add(min, uvMin, color);
        Add(new Vector2(min.X, max.Y), new Vector2(uvMin.X, uvMax.Y), color);
        Add(max, uvMax, color);
        Add(max, uvMax, color);
        Add(new Vector2(max.X, min.Y), new Vector2(uvMax.X, uvMin.Y), color);
        Add(min, uvMin, color);
    }

    /// <summary>Puts copies of all triangles behind them, in one colour, one copy at each offset.</summary>
    internal void Underlay(ReadOnlySpan<Vector2> offsets, Color color)
    {
        var (count, parts) = (_vertices.Count, _parts.Count);
        for (var copy = 1; copy <= offsets.Length; copy++)
        {
            for (var i = 0; i < parts; i++)
            {
                if (parts > 1)
                    _parts.Add(_parts[i] with { First = _parts[i].First + copy * count });
            }
            for (var i = 0; i < count; i++)
                _vertices.Add(_vertices[i]);
        }
        var behind = Vertices[..(offsets.Length * count)];
        for (var i = 0; i < behind.Length; i++)
        {
            behind[i].Position += offsets[i / count];
            behind[i].Color = color.WithAlpha(color.A * Color.FromPacked(behind[i].Color).A).Packed;
        }
    }

    internal void Finish()
    {
        if (_vertices.Count == 0)
        {
            Bounds = default;
            return;
        }
        var (min, max) = (_vertices[0].Position, _vertices[0].Position);
        foreach (var vertex in Vertices)
            (min, max) = (Vector2.Min(min, vertex.Position), Vector2.Max(max, vertex.Position));
        Bounds = Area.Between(min, max);
    }
}
