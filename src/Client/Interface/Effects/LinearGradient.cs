/*
 * Recolours the vertices of a graphic's mesh by their place within the mesh's bounds. New corner
 * colours show once the mesh is built again, which SetColors asks for.
 */
using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Colours a graphic from its four corners, in place of its own colour.</summary>
public sealed class LinearGradient : Component, IMeshEffect
{
    [Authored] private Color _blColor = Color.White;
    [Authored] private Color _tlColor = Color.White;
    [Authored] private Color _trColor = Color.White;
    [Authored] private Color _brColor = Color.White;

    public void SetColors(Color bl, Color tl, Color tr, Color br)
    {
        (_blColor, _tlColor, _trColor, _brColor) = (bl, tl, tr, br);
        Get<Graphic>()?.MarkMesh();
    }

    public void Modify(UiMesh mesh)
    {
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var vertex in mesh.Vertices)
            (min, max) = (Vector2.Min(min, vertex.Position), Vector2.Max(max, vertex.Position));
        // The lower limit keeps a mesh without width or height from dividing by zero.
        var size = Vector2.Max(max - min, new Vector2(1e-6f));
        foreach (ref var vertex in mesh.Vertices)
        {
            var at = (vertex.Position - min) / size;
            // At (0.5, 0) this gives the colour halfway between bottom left and bottom right; the
            // vertex's former colour is lost.
            vertex.Color = Color.Lerp(Color.Lerp(_blColor, _brColor, at.X), Color.Lerp(_tlColor, _trColor, at.X), at.Y).Packed;
        }
    }
}
