using System.Runtime.InteropServices;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Rendering;
using Murvel.Platform.Textures;

namespace Murvel.Platform.Ui;

/// <summary>
/// The whole interface of a frame as triangles of three vertices each, in screen pixels from the lower left, back to front.
/// Both windings occur.
/// </summary>
public sealed class DrawList
{
    /// <summary>Room for fewer vertices isn't worth giving back.</summary>
    private const int SmallRoom = 1 << 14;

    private readonly List<UiVertex> _vertices = [];
    private readonly List<DrawCommand> _commands = [];

    public ReadOnlySpan<UiVertex> Vertices => CollectionsMarshal.AsSpan(_vertices);

    public IReadOnlyList<DrawCommand> Commands => _commands;

    internal void Clear()
    {
        var last = _vertices.Count;
        _vertices.Clear();
        if (_vertices.Capacity > Math.Max(8 * last, SmallRoom))
            _vertices.Capacity = 2 * last; // A picture of very many triangles was closed.
        _commands.Clear();
    }

    /// <summary>Room for that many vertices, drawn together with what came before if nothing differs.</summary>
    internal Span<UiVertex> Add(int count, Texture texture, Material? material, Area? clip)
    {
        var first = _vertices.Count;
        CollectionsMarshal.SetCount(_vertices, first + count);
        if (_commands.Count > 0 && _commands[^1] is var last && last.Texture == texture && last.Material == material && last.Clip == clip)
            _commands[^1] = last with { VertexCount = last.VertexCount + count };
        else
            _commands.Add(new DrawCommand(first, count, texture, material, clip));
        return CollectionsMarshal.AsSpan(_vertices)[first..];
    }
}
