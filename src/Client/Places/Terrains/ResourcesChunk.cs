/*
 * Merges the meshes below one scene object into fewer, larger ones. CombineMesh gathers the
 * renderers by material and shadow mode, switches off those it takes over, and moves their
 * vertices into the space of the chunk's object. It then destroys the results of the last pass and
 * hangs the new ones under the same object, remembering them in _combined for the next pass.
 */
using Murvel.Platform.Mathematics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Places;

/// <summary>The resource objects of one type on one chunk, which can be drawn as one mesh for each material and kind of shadow.</summary>
public sealed class ResourcesChunk(SceneObject obj)
{
    private readonly List<SceneObject> _combined = [];

    public SceneObject Obj => obj;

    /// <summary>Replaces what was combined before. The objects' own renderers stay switched off.</summary>
    public void CombineMesh(bool includeInactive)
    {
        var toChunk = obj.Transform.World.Inverse();
        var groups = new OrderedDictionary<(Material, ShadowMode), List<Mesh>>();
        foreach (var renderer in obj.Down<MeshRenderer>(includeInactive))
        {
            // The results of the last pass are still children at this point, as they are destroyed
            // only after the loop. Without the first test their triangles would be merged a second
            // time.
            if (_combined.Contains(renderer.Owner) || renderer.Get<IgnoreMeshCombine>() is not null
                || renderer.Mesh is not { } mesh || renderer.Material is not { } material)
                continue;
            // This leaves before the renderer is switched off, so an object with several materials
            // goes on being drawn by itself.
            if (renderer.Materials.Count > 1)
            {
                obj.Stage.Log.Warning($"can't combine renderer with multiple materials: {renderer.Owner.Path}");
                continue;
            }

            renderer.Enabled = false;
            if (mesh.VertexCount == 0)
                continue;
            if (!groups.TryGetValue((material, renderer.Shadows), out var meshes))
                groups.Add((material, renderer.Shadows), meshes = []);
            meshes.Add(Moved(mesh, toChunk * renderer.Transform.World));
        }

        _combined.ForEach(static made => made.Destroy());
        _combined.Clear();
        foreach (var ((material, shadows), meshes) in groups)
        {
            var made = new SceneObject(obj.Stage, $"combined_resources {material.Name}", obj) { Layer = Layers.Find("ShadowCasterDynamic") };
            var whole = Mesh.Combine(meshes);
            made.Add<MeshRenderer>(renderer =>
                (renderer.Mesh, renderer.Material, renderer.Shadows) = (new Mesh(whole.Vertices, whole.Indices), material, shadows));
            _combined.Add(made);
        }
    }

    /// <summary>
    /// ConvertAll fills a new array, so a source mesh that several objects share keeps its own
    /// vertices. Their number and order stay the same, which is why the indices can be passed on
    /// unchanged.
    /// </summary>
    private static Mesh Moved(Mesh mesh, Matrix way) => new(
        Array.ConvertAll(mesh.Vertices, vertex => vertex with
        {
            Position = way.Point(vertex.Position),
            Normal = way.Direction(vertex.Normal),
        }),
        mesh.Indices);
}
