using Murvel.Platform.Mathematics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Objects;

namespace Murvel.Platform.Rendering;

/// <summary>Draws a mesh that follows bones.</summary>
public sealed class SkinnedRenderer : Renderer
{
    public Mesh? Mesh { get; set; }

    /// <summary>In the order of the mesh's bones; missing ones leave their vertices where the renderer is.</summary>
    public Transform?[] Bones { get; set; } = [];

    /// <summary>The mesh's own box with room for limbs that reach out.</summary>
    public override Bounds LocalBounds => Mesh is null ? default : Mesh.Bounds.Grown(Mesh.Bounds.Size.Length() * 0.15f);

    /// <summary>Finds the mesh's bones by name below an object.</summary>
    public void Bind(SceneObject skeleton) =>
        Bones = Mesh?.Skin is { } skin ? skin.BoneNames.Select(name => skeleton.Find(name)?.Transform).ToArray() : [];

    protected internal override void Draw(RenderQueue queue)
    {
        if (Mesh is null)
            return;
        for (var part = 0; part < Mesh.Parts.Length; part++)
        {
            if (Mesh.Skin is null)
                queue.Add(Mesh, part, MaterialOf(part), Transform.World);
            else
                queue.AddSkinned(Mesh, part, MaterialOf(part), this);
        }
    }
}
