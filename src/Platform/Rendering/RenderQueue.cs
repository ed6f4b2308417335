using System.Numerics;
using System.Runtime.InteropServices;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Meshes;

namespace Murvel.Platform.Rendering;

/// <summary>
/// What a camera is about to draw: renderers put their meshes in, then they are sorted so that equal things are drawn together
/// and transparent ones from back to front.
/// </summary>
public sealed class RenderQueue
{
    private static readonly Material Plain = new("lit");

    private readonly List<RenderItem> _items = [];
    private readonly List<Vertex> _vertices = [];
    private readonly List<Vertex> _sortedVertices = [];
    private readonly List<ulong> _keys = [];
    private readonly List<int> _order = [];
    private Renderer? _current;
    private Material? _instead;

    /// <summary>The camera's place and axes, for what turns towards it.</summary>
    public Vector3 Eye { get; private set; }

    public Vector3 Right { get; private set; }

    public Vector3 Up { get; private set; }

    public Vector3 Forward { get; private set; }

    /// <summary>What can be seen, or cast a shadow that can.</summary>
    public Frustum View { get; private set; }

    /// <summary>What is added is to cast a shadow, not to be seen.</summary>
    public bool IsForShadows { get; private set; }

    /// <summary>Draws all that is added with this shader, but with the values of its own material: for shadows and masks.</summary>
    public string? Shader { get; set; }

    internal ReadOnlySpan<RenderItem> Items => CollectionsMarshal.AsSpan(_items);

    internal ReadOnlySpan<Vertex> Vertices => CollectionsMarshal.AsSpan(_sortedVertices);

    /// <summary>Numbers of the items in the order of drawing.</summary>
    internal ReadOnlySpan<int> Order => CollectionsMarshal.AsSpan(_order);

    /// <summary>Adds all that a renderer shows, with its own materials or with this one.</summary>
    public void Add(Renderer renderer, Material? instead = null)
    {
        _current = renderer;
        _instead = instead;
        try
        {
            renderer.Draw(this);
        }
        finally
        {
            _current = null;
            _instead = null;
        }
    }

    /// <summary>Adds a part of a mesh.</summary>
    public void Add(Mesh mesh, int part, Material? material, in Matrix place) =>
        Add(new RenderItem { Mesh = mesh, Part = part, Place = place, Material = Choose(material) });

    /// <summary>Adds a part of a mesh many times over.</summary>
    public void Add(Mesh mesh, int part, Material? material, ReadOnlyMemory<Matrix> places) =>
        Add(new RenderItem
        {
            Mesh = mesh,
            Part = part,
            Places = places,
            Place = places.IsEmpty ? Matrix.Identity : places.Span[0],
            Material = Choose(material),
        });

    /// <summary>Room for corners of triangles in the world, three each.</summary>
    public Span<Vertex> AddTriangles(int corners, Material? material, Vector3 center, Textures.Texture? map = null)
    {
        var first = _vertices.Count;
        CollectionsMarshal.SetCount(_vertices, first + corners);
        Add(new RenderItem { First = first, Count = corners, Map = map, Place = Matrix.Move(center), Material = Choose(material) });
        return CollectionsMarshal.AsSpan(_vertices)[first..];
    }

    internal void AddSkinned(Mesh mesh, int part, Material? material, SkinnedRenderer skinned) =>
        Add(new RenderItem { Mesh = mesh, Part = part, Place = skinned.Transform.World, Skinned = skinned, Material = Choose(material) });

    internal void Begin(Vector3 eye, Quaternion rotation, in Frustum view, bool forShadows)
    {
        View = view;
        Eye = eye;
        Right = Vector3.Transform(Vector3.UnitX, rotation);
        Up = Vector3.Transform(Vector3.UnitY, rotation);
        Forward = Vector3.Transform(Vector3.UnitZ, rotation);
        IsForShadows = forShadows;
        Shader = forShadows ? "depth" : null;
        _items.Clear();
        _vertices.Clear();
        _keys.Clear();
        _order.Clear();
    }

    /// <summary>Also lays the loose triangles out in the order of drawing, so that neighbours can share a call.</summary>
    internal void Sort()
    {
        CollectionsMarshal.AsSpan(_keys).Sort(CollectionsMarshal.AsSpan(_order));
        _sortedVertices.Clear();
        foreach (var index in _order)
        {
            ref var item = ref CollectionsMarshal.AsSpan(_items)[index];
            if (item.Mesh is not null)
                continue;
            _sortedVertices.AddRange(CollectionsMarshal.AsSpan(_vertices).Slice(item.First, item.Count));
            item = item with { First = _sortedVertices.Count - item.Count };
        }
    }

    private void Add(in RenderItem item)
    {
        _order.Add(_items.Count);
        _items.Add(item with { Overrides = _current?.Overrides, IsMirrored = item.Place.Transposed.GetDeterminant() < 0 });
        _keys.Add(KeyOf(item));
    }

    private static int GroupOf(in RenderItem item) => item.Mesh?.Number ?? item.Map?.GetHashCode() ?? 0;

    private Material Choose(Material? material) => _instead ?? material ?? Plain;

    // Opaque things by material and mesh, the nearest first; then transparent ones by layer and order, the farthest first.
    private ulong KeyOf(in RenderItem item)
    {
        var material = item.Material;
        var queue = (ulong)Math.Clamp(material.Queue + 64, 0, 127) << 56;
        var distance = Math.Clamp(Vector3.Dot(item.Place.Translation - Eye, Forward), 0, 4000);
        // What shows through others must not show through itself: so it comes between them.
        if (material.OnlyWhereHidden)
            return 126ul << 56;
        if (_current is { IsLastOfSolid: true })
            queue = 127ul << 56;
        if (material.Blending == Blending.Opaque)
        {
            var mesh = (ulong)((item.Mesh?.Number ?? 0) & 0xffff) << 20 | (ulong)(item.Part & 15) << 16;
            return queue | (ulong)(material.Number & 0xfffff) << 36 | mesh | (ulong)(distance * 16);
        }
        var layer = (ulong)SortingLayers.OrderOf(_current?.SortingLayer) << 48;
        var order = (ulong)Math.Clamp((_current?.SortingOrder ?? 0) + 32768, 0, 65535) << 32;
        // What doesn't overlap looks the same in any order, so equal things can stay together.
        if (material.IsUnordered)
            return 1ul << 63 | queue | layer | order | (uint)(material.Number & 0xffff) << 15 | (uint)(GroupOf(item) & 0x7fff);
        return 1ul << 63 | queue | layer | order | uint.MaxValue - (uint)(distance * 1000000);
    }
}
