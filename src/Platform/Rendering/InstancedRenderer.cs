using Murvel.Platform.Mathematics;
using Murvel.Platform.Meshes;

namespace Murvel.Platform.Rendering;

/// <summary>Draws one mesh in many places, such as grass, with few calls.</summary>
public sealed class InstancedRenderer : Renderer
{
    private Matrix[] _places = [];
    private Bounds _bounds;

    public Mesh? Mesh { get; set; }

    /// <summary>In the world, whatever this object's own place.</summary>
    public Matrix[] Places
    {
        get => _places;
        set
        {
            _places = value;
            _bounds = default;
        }
    }

    public override Bounds LocalBounds => Mesh?.Bounds ?? default;

    public override Bounds Bounds
    {
        get
        {
            if (_bounds.IsEmpty && Mesh is not null)
            {
                foreach (ref readonly var place in _places.AsSpan())
                    _bounds = _bounds.With(Mesh.Bounds.Moved(place));
            }
            return _bounds;
        }
    }

    protected internal override void Draw(RenderQueue queue)
    {
        if (Mesh is null || _places.Length == 0)
            return;
        for (var part = 0; part < Mesh.Parts.Length; part++)
            queue.Add(Mesh, part, MaterialOf(part), _places);
    }
}
