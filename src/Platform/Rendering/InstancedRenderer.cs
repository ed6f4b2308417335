/*
 * Keeps the places that the queue's view touches and queues each mesh part once with all of them.
 * A ball per place and the bounds around all are worked out on first use and kept until other
 * places are assigned.
 */
using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Meshes;

namespace Murvel.Platform.Rendering;

/// <summary>Draws one mesh in many places, such as grass, with few calls.</summary>
public sealed class InstancedRenderer : Renderer
{
    private Matrix[] _places = [];
    /// <summary>
    /// As long as the places, so it has room even when all are in view.
    /// </summary>
    private Matrix[] _inView = [];
    private Vector4[] _balls = [];
    private Bounds _bounds;

    public Mesh? Mesh { get; set; }

    /// <summary>In the world, whatever this object's own place.</summary>
    public Matrix[] Places
    {
        get => _places;
        set
        {
            _places = value;
            _inView = new Matrix[value.Length];
            _balls = [];
            _bounds = default;
        }
    }

    public override Bounds LocalBounds => Mesh?.Bounds ?? default;

    public override Bounds Bounds
    {
        get
        {
            // Empty bounds stand for not worked out yet.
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
        if (_balls.Length == 0)
            _balls = Array.ConvertAll(_places, BallAround);
        var count = 0;
        for (var i = 0; i < _places.Length; i++)
        {
            // Packs hits to the front: if places 0 and 2 touch, they fill slots 0 and 1.
            if (queue.View.Touches(_balls[i]))
                _inView[count++] = _places[i];
        }
        // All parts share this stretch of the array, which the next call overwrites.
        for (var part = 0; part < Mesh.Parts.Length && count > 0; part++)
            queue.Add(Mesh, part, MaterialOf(part), _inView.AsMemory(0, count));
    }

    /// <summary>Centre and radius of the mesh at a place.</summary>
    private Vector4 BallAround(Matrix place)
    {
        var box = Mesh!.Bounds.Moved(place);
        // Half the box's diagonal reaches its corners: size (2, 2, 1) gives 3 / 2 = 1.5.
        return new Vector4(box.Center, box.Size.Length() / 2);
    }
}
